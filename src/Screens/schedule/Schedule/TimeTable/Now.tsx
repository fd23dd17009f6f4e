/*
 * Draws a line with the time across the page, at the height of the present moment, if one of the
 * page's days is today. The clock is read inside Line, so a page without today mounts no clock,
 * and a change of time redraws the line alone.
 */
import { StyleSheet, View } from 'react-native';
import { Palette } from '../../../../app/theme';
import { useClock } from '../../../../app/useClock';
import type { SchedulePage } from '../../../../features/schedule/schedule';
import { Text } from '../../../../ui';

type NowProps = { page: SchedulePage; cellHeight: number };

const Line = ({ cellHeight }: Pick<NowProps, 'cellHeight'>) => {
  const time = useClock((now) => now.format('H:mm'));
  // The label's own text gives the position, so the two can't disagree. "9:30" becomes 9 and 30,
  // and with cells 60 high the line stands at (9 + 30 / 60) * 60 = 570.
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  return (
    <View style={[styles.line, { top: (hour + minute / 60) * cellHeight }]}>
      <Text fontSize={11} lineHeight={16} color={Palette.White()} style={styles.time}>
        {time}
      </Text>
    </View>
  );
};

/** The line at the present moment, on the page that has it. */
export const Now = ({ page, cellHeight }: NowProps) =>
  page.days.some(({ isToday }) => isToday) && <Line cellHeight={cellHeight} />;

const styles = StyleSheet.create({
  line: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: StyleSheet.hairlineWidth,
    backgroundColor: Palette.Primary(0.6),
    pointerEvents: 'none',
  },
  time: {
    position: 'absolute',
    left: 0,
    top: -8,
    paddingHorizontal: 4,
    borderRadius: 4,
    backgroundColor: Palette.Primary(),
  },
});
