import { memo } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { deepEqual } from '../../../../app/store';
import { mediaQueries } from '../../../../app/theme';
import type { ScheduleEvent } from '../../../../features/schedule/schedule';
import { useMediaQuery } from '../../../../ui';
import { AnimatedEvent } from './AnimatedEvent';
import { type EventLayout, getEventsLayout } from './getEventsLayout';

type DayBlocksProps = {
  events: readonly ScheduleEvent[];
  cellHeight: number;
  /** How many blocks the page has in the days before. */
  countBefore: number;
  isInSight: boolean;
  isWeek: boolean;
};

/**
 * Three at once share a day of the week, on a phone two: words would stand there letter below letter. In the app, whose
 * one line runs across, two still read better in several.
 */
const isNarrow = ({ width }: EventLayout, isPhone: boolean) =>
  Number.parseFloat(width) < (isPhone && Platform.OS === 'web' ? 60 : 50);

/** The blocks of one day. They are placed again only when one of them changes, not with each step of the page. */
export const DayBlocks = memo(
  ({ events, cellHeight, countBefore, isInSight, isWeek }: DayBlocksProps) => {
    const { sm } = useMediaQuery(mediaQueries);
    return (
      <View style={styles.day}>
        {getEventsLayout(events, { startTime: 0, endTime: 23, cellHeight }).map(({ event, layout }, position) => (
          <AnimatedEvent
            // A lesson and an affair can have the same id.
            key={`${event.eventType} ${event.eventObject.id}`}
            event={event}
            layoutContainerStyle={layout}
            eventIndex={countBefore + position + 1}
            isAnimated={isInSight}
            isNarrow={isWeek && isNarrow(layout, sm)}
          />
        ))}
      </View>
    );
  },
  (before, after) => before.cellHeight === after.cellHeight && deepEqual(before.events, after.events),
);

const styles = StyleSheet.create({ day: { flex: 1, pointerEvents: 'box-none' } });
