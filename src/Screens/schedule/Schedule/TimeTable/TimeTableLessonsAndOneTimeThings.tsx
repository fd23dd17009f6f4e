/*
 * Lays the days' blocks over the hour grid, with the same left offset on wide windows as the grid
 * has, so that blocks and hours line up. The days come through useInSteps and not straight from
 * the page.
 */
import { StyleSheet, View } from 'react-native';
import { mediaQueries } from '../../../../app/theme';
import type { SchedulePage } from '../../../../features/schedule/schedule';
import { useMediaQuery } from '../../../../ui';
import { DayBlocks } from './DayBlocks';
import { HOURS_COLUMN } from './geometry';
import { useInSteps } from './useInSteps';

type LayerProps = { page: SchedulePage; cellHeight: number; isInSight: boolean };

/** The blocks over the grid. Between them presses reach its hours. */
export const TimeTableLessonsAndOneTimeThings = ({ page, cellHeight, isInSight }: LayerProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  const days = useInSteps(page.days, isInSight);
  // Started anew on each render and raised in the order of the days: with 3, 0 and 2 events the
  // columns get 0, 3 and 3 as countBefore.
  let count = 0;
  return (
    <View style={[styles.layer, desktop && { left: HOURS_COLUMN }]}>
      {days.map(({ date, events }) => {
        const countBefore = count;
        count += events.length;
        return <DayBlocks key={date} isWeek={days.length > 1} {...{ events, cellHeight, countBefore, isInSight }} />;
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, flexDirection: 'row', pointerEvents: 'box-none' },
});
