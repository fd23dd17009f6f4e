import { useEffect, useEffectEvent, useRef } from 'react';
import type { BidirectionalListProps } from './types';

/** Where the reader is in the list, in logical pixels. */
export type Place = { offset: number; visible: number; content: number };

/** How near an edge counts as reached, in heights of the list. */
const NEAR = 0.7;

/** The scrolling that opens the list must not be taken for the reader's. */
const OPENING = 300;

/** Tells the owner when the reader comes near the first or the last row. */
export const useEdges = (
  opened: boolean,
  { onStartReached, onEndReached }: Pick<BidirectionalListProps<unknown>, 'onStartReached' | 'onEndReached'>,
) => {
  const awake = useRef(false);
  const place = useRef<Place>({ offset: 0, visible: 0, content: 0 });
  const isNearStart = useRef(false);
  const endReportedFor = useRef(0);

  const checkStart = () => {
    if (awake.current && isNearStart.current) onStartReached?.();
  };

  const checkEnd = () => {
    const { offset, visible, content } = place.current;
    const distanceFromEnd = content - offset - visible;
    if (distanceFromEnd > NEAR * visible) endReportedFor.current = 0;
    else if (awake.current && endReportedFor.current !== content) {
      endReportedFor.current = content;
      onEndReached?.({ distanceFromEnd });
    }
  };

  const wake = useEffectEvent(() => {
    awake.current = true;
    // Who is at the very top by then can't scroll any further up to ask for more.
    checkStart();
    checkEnd();
  });
  useEffect(() => {
    if (!opened) return;
    const timer = setTimeout(wake, OPENING);
    return () => {
      clearTimeout(timer);
      awake.current = false;
      isNearStart.current = false;
      endReportedFor.current = 0;
    };
  }, [opened]);

  return {
    areAsleep: () => !awake.current,
    scrolled: (now: Place) => {
      place.current = now;
      isNearStart.current = now.offset <= NEAR * now.visible;
      checkStart();
      checkEnd();
    },
    resized: (now: Partial<Place>) => {
      place.current = { ...place.current, ...now };
      checkEnd();
    },
  };
};
