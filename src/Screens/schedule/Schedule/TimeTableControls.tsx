import { mdiCalendarSearchOutline, mdiChevronLeft, mdiChevronRight } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import { mediaQueries, Palette } from '../../../app/theme';
import { Icon, Touchable, useMediaQuery } from '../../../ui';

type TimeTableControlsProps = { onPressPrev: () => void; onPressNext: () => void; onPressSearch: () => void };

/** Beside the month. Fingers turn the pages by a swipe and need no arrows. */
export const TimeTableControls = ({ onPressPrev, onPressNext, onPressSearch }: TimeTableControlsProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  const button = (icon: string, label: string, onPress: () => void) => (
    <Touchable aria-label={label} onPress={onPress} style={desktop ? styles.round : styles.plain}>
      <Icon path={icon} color={Palette.Primary()} />
    </Touchable>
  );
  return (
    <View style={[styles.row, desktop && styles.tall]}>
      {desktop && button(mdiChevronLeft, 'Предыдущая страница', onPressPrev)}
      {button(mdiCalendarSearchOutline, 'Перейти к дате', onPressSearch)}
      {desktop && button(mdiChevronRight, 'Следующая страница', onPressNext)}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    // The pages come later, so that the keyboard reaches the arrows before the lessons.
    zIndex: 1,
    top: 0,
    right: 0,
    height: 30,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
  },
  tall: { height: 60 },
  plain: { paddingHorizontal: 12, height: 30, justifyContent: 'center' },
  round: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Palette.Gray240(),
  },
});
