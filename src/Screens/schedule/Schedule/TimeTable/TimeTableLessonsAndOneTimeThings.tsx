import { StyleSheet, View } from 'react-native';
import { mediaQueries } from '../../../../app/theme';
import type { SchedulePage } from '../../../../features/schedule/schedule';
import { useMediaQuery } from '../../../../ui';
import { AnimatedEvent } from './AnimatedEvent';
import { HOURS_COLUMN } from './geometry';
import { getEventsLayout } from './getEventsLayout';
import { useInSteps } from './useInSteps';

type LayerProps = { page: SchedulePage; cellHeight: number; isInSight: boolean };

/** The blocks over the grid. Between them presses reach its hours. */
export const TimeTableLessonsAndOneTimeThings = ({ page, cellHeight, isInSight }: LayerProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  const days = useInSteps(page.days, isInSight);
  let count = 0;
  return (
    <View style={[styles.layer, desktop && { left: HOURS_COLUMN }]}>
      {days.map(({ date, events }) => (
        <View key={date} style={styles.day}>
          {getEventsLayout(events, { startTime: 0, endTime: 23, cellHeight }).map(({ event, layout }) => {
            count += 1;
            return (
              <AnimatedEvent
                // A lesson and an affair can have the same id.
                key={`${event.eventType} ${event.eventObject.id}`}
                event={event}
                layoutContainerStyle={layout}
                eventIndex={count}
                isAnimated={isInSight}
              />
            );
          })}
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, flexDirection: 'row', pointerEvents: 'box-none' },
  day: { flex: 1, pointerEvents: 'box-none' },
});
