import { Roboto_100Thin } from '@expo-google-fonts/roboto/100Thin';
import { Roboto_300Light } from '@expo-google-fonts/roboto/300Light';
import { Roboto_400Regular } from '@expo-google-fonts/roboto/400Regular';
import { Roboto_500Medium } from '@expo-google-fonts/roboto/500Medium';
import { Roboto_700Bold } from '@expo-google-fonts/roboto/700Bold';
import { Roboto_900Black } from '@expo-google-fonts/roboto/900Black';
import { RobotoCondensed_300Light } from '@expo-google-fonts/roboto-condensed/300Light';
import { RobotoCondensed_400Regular } from '@expo-google-fonts/roboto-condensed/400Regular';
import { RobotoCondensed_700Bold } from '@expo-google-fonts/roboto-condensed/700Bold';
import { useFonts as useFontFiles } from 'expo-font';

/** Under the names that the theme uses. */
const files = {
  'Roboto-Thin': Roboto_100Thin,
  'Roboto-Light': Roboto_300Light,
  Roboto: Roboto_400Regular,
  'Roboto-Medium': Roboto_500Medium,
  'Roboto-Bold': Roboto_700Bold,
  'Roboto-Black': Roboto_900Black,
  'RobotoCondensed-Regular': RobotoCondensed_400Regular,
  'RobotoCondensed-Light': RobotoCondensed_300Light,
  'RobotoCondensed-Bold': RobotoCondensed_700Bold,
};

/** Tells when text may be drawn: before, it would stay in the system's font. Without the files it has to. */
export const useFonts = () => {
  const [areLoaded, error] = useFontFiles(files);
  return areLoaded || error !== null;
};
