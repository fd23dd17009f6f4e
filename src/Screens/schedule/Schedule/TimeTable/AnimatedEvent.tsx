import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { deepEqual } from '../../../../app/store/deepEqual';
import type { ScheduleEvent } from '../../../../features/schedule/schedule';
import { AnimatedView } from '../../../../ui';
import { Event } from './Event';
import type { EventLayout } from './getEventsLayout';

type AnimatedEventProps = {
  event: ScheduleEvent;
  layoutContainerStyle: EventLayout;
  /** Its number on the page: odd ones come from above, even ones from below. */
  eventIndex: number;
  /** Out of sight nobody would see how it comes, and the page must be whole when it is swiped to. */
  isAnimated: boolean;
  isNarrow: boolean;
};

const comeFrom = (translateY: number) =>
  ({
    animationName: {
      from: { opacity: 0, transform: [{ translateY }] },
      to: { opacity: 1, transform: [{ translateY: 0 }] },
    },
    animationDuration: 300,
    animationTimingFunction: 'ease-out',
    // An animation that keeps its last step would make each block a layer of its own, which a moving page pays for.
    animationFillMode: 'backwards',
  }) as const;
const fromAbove = comeFrom(-10);
const fromBelow = comeFrom(10);

/** A block in its place. It is drawn again when its record or its place changes, not when others join it. */
export const AnimatedEvent = memo(
  ({ event, layoutContainerStyle, eventIndex, isAnimated, isNarrow }: AnimatedEventProps) => (
    <AnimatedView style={[styles.place, layoutContainerStyle, isAnimated && (eventIndex % 2 ? fromAbove : fromBelow)]}>
      <Event event={event} isNarrow={isNarrow} />
    </AnimatedView>
  ),
  (before, after) =>
    before.isNarrow === after.isNarrow &&
    deepEqual(before.event, after.event) &&
    deepEqual(before.layoutContainerStyle, after.layoutContainerStyle),
);

const styles = StyleSheet.create({ place: { position: 'absolute', padding: 1 } });
