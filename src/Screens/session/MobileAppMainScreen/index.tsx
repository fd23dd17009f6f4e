import { mdiMagnify } from '@mdi/js';
import { Image, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getAppInfo } from '../../../app/config';
import { Screens, useNavigation } from '../../../app/navigation';
import { Palette } from '../../../app/theme';
import { Box, Button, Icon, Text, Touchable } from '../../../ui';
import { Logo } from '../../../widgets/Logo';
import picture from './pict.png';
import { withAcceptedTerms } from './terms';

/** The first screen of a phone without a user. */
const MobileAppMainScreen = () => {
  const { navigate } = useNavigation();
  const openWizard = () => navigate(Screens.CreateOrder, { screen: Screens.CreateOrderQuiz });
  const findTeacher = () => {
    withAcceptedTerms(openWizard).catch((error) => console.error(error));
  };

  return (
    <Box
      flex={1}
      alignItems="center"
      justifyContent="space-evenly"
      paddingTop={40}
      // Android's navigation buttons lie over the app.
      paddingBottom={useSafeAreaInsets().bottom}
      backgroundColor={Palette.White()}
    >
      <Logo fontSize={27} />
      <Image source={picture} style={styles.picture} accessible={false} />
      <Box width="80%" marginBottom={10}>
        <Touchable onPress={findTeacher} style={styles.find}>
          <Icon path={mdiMagnify} color={Palette.Lime()} style={styles.magnifier} />
          <Text fontSize={19} fontStyle="medium" color={Palette.White()}>
            Найти репетитора
          </Text>
        </Touchable>
        <Button appearance="transparent" onPress={() => navigate(Screens.LoginWithShortCode)}>
          <Text fontSize={17} fontStyle="medium">
            Уже есть аккаунт
          </Text>
        </Button>
      </Box>
      <Text fontSize={11} appearance="secondary">
        {getAppInfo()}
      </Text>
    </Box>
  );
};

export default MobileAppMainScreen;

const styles = StyleSheet.create({
  // Gives way on small phones, where the buttons would not fit.
  picture: { flexShrink: 1, height: 400, resizeMode: 'contain', width: 340 },
  find: {
    alignItems: 'center',
    backgroundColor: Palette.Primary(),
    borderRadius: 32,
    flexDirection: 'row',
    height: 64,
    justifyContent: 'center',
    marginBottom: 15,
  },
  magnifier: { marginBottom: -3, marginRight: 5 },
});
