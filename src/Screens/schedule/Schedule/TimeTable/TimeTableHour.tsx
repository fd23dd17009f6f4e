/*
 * Draws a tinted rectangle over one hour of a column, with a tip that has the hour and the date.
 * DayColumn shows it for the mouse and HourForKeyboard for the focus; both mount it anew for
 * another hour, so the tip fades in again each time.
 */
import { StyleSheet, View } from 'react-native';
import { Palette } from '../../../../app/theme';
import type { ScheduleDay } from '../../../../features/schedule/schedule';
import { AnimatedView, Text } from '../../../../ui';

export type TimeTableHourProps = {
  /** From 0 to 23. */
  index: number;
  isLastColumn: boolean;
  day: ScheduleDay;
  cellHeight: number;
};

const appear = { from: { opacity: 0 }, to: { opacity: 1 } };

/** The hour that the mouse or the keyboard is at, with a tip that names it. */
export const TimeTableHour = ({ index, isLastColumn, day, cellHeight }: TimeTableHourProps) => (
  <View style={[styles.cell, { top: index * cellHeight, height: cellHeight }]}>
    <AnimatedView
      style={[styles.tip, isLastColumn ? { right: 4 } : { left: 4 }, { animationName: appear, animationDuration: 200 }]}
    >
      <Text fontSize={12} fontStyle="medium" numberOfLines={1}>
        {`${index}:00`}
      </Text>
      <Text fontSize={11} appearance="secondary" numberOfLines={1}>
        {day.dayOfMonthAanMonthName}
      </Text>
    </AnimatedView>
  </View>
);

/**
 * The cell lies over the surface that the mouse moves on. With pointer events of its own it would
 * take the presses and become what the pointer's height is measured from.
 */
const styles = StyleSheet.create({
  cell: { position: 'absolute', left: 0, right: 0, backgroundColor: Palette.PrimaryLight(0.1), pointerEvents: 'none' },
  tip: {
    position: 'absolute',
    top: 4,
    paddingVertical: 3,
    paddingHorizontal: 7,
    borderRadius: 6,
    backgroundColor: Palette.White(0.9),
  },
});
