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
};

const comeFrom = (translateY: number) => ({
  from: { opacity: 0, transform: [{ translateY }] },
  to: { opacity: 1, transform: [{ translateY: 0 }] },
});
const fromAbove = comeFrom(-10);
const fromBelow = comeFrom(10);

/** A block in its place. It is drawn again when its record or its place changes, not when others join it. */
export const AnimatedEvent = memo(
  ({ event, layoutContainerStyle, eventIndex }: AnimatedEventProps) => (
    <AnimatedView
      style={[
        styles.place,
        layoutContainerStyle,
        {
          animationName: eventIndex % 2 ? fromAbove : fromBelow,
          animationDuration: 300,
          animationTimingFunction: 'ease-out',
        },
      ]}
    >
      <Event event={event} />
    </AnimatedView>
  ),
  (before, after) =>
    deepEqual(before.event, after.event) && deepEqual(before.layoutContainerStyle, after.layoutContainerStyle),
);

const styles = StyleSheet.create({ place: { position: 'absolute', padding: 1 } });
