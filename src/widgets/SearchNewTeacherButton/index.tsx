import { StyleSheet } from 'react-native';
import { AppEvents, emit } from '../../app/events';
import { Screens, useNavigation } from '../../app/navigation';
import { mediaQueries, Palette } from '../../app/theme';
import { CreateOrderEvent } from '../../services';
import { Fab, Text, Touchable, useMediaQuery } from '../../ui';

type SearchNewTeacherButtonProps = { appearance: 'light' | 'bottom-positioned-fab'; text: string };
type ButtonProps = { text: string; onPress: () => void };

const LightButton = ({ text, onPress }: ButtonProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  return (
    <Touchable onPress={onPress} style={[styles.light, desktop && { marginHorizontal: 25 }]}>
      <Text color={Palette.Primary()}>{text}</Text>
    </Touchable>
  );
};

const BottomPositionedFabButton = ({ text, onPress }: ButtonProps) => (
  <Fab onPress={onPress} position={styles.centred} style={styles.fab}>
    <Text numberOfLines={1} adjustsFontSizeToFit color={Palette.White()}>
      {text}
    </Text>
  </Fab>
);

/** Takes a client to the first question of a new search. */
export const SearchNewTeacherButton = ({ appearance, text }: SearchNewTeacherButtonProps) => {
  const { navigate } = useNavigation();
  const search = () => {
    navigate(Screens.CreateOrder, { screen: Screens.CreateOrderQuiz });
    emit(AppEvents.LOG_ANALYTIC_EVENT, CreateOrderEvent.CO_NavigationFromLK);
  };
  const Button = appearance === 'light' ? LightButton : BottomPositionedFabButton;
  return <Button text={text} onPress={search} />;
};

const FAB_WIDTH = 220;

const styles = StyleSheet.create({
  light: { height: 40, justifyContent: 'center' },
  centred: { bottom: 25, left: '50%', marginLeft: -FAB_WIDTH / 2 },
  fab: { width: FAB_WIDTH, height: 45, paddingHorizontal: 10 },
});
