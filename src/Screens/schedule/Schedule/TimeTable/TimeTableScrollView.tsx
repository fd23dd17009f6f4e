import { type ReactNode, useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { useSharedScroll } from './sharedScroll';

type TimeTableScrollViewProps = Omit<ScrollViewProps, 'onScroll'> & {
  /** Before it is seen, a page has time: to scroll it at once makes the browser lay it out while it is being drawn. */
  isInSight: boolean;
  children: ReactNode;
};

const MOMENT = 50;

/** Scrolls up and down only; what goes sideways is the pager's. */
export const TimeTableScrollView = ({ isInSight, ...props }: TimeTableScrollViewProps) => {
  const view = useRef<ScrollView>(null);
  const { getTop, note, follow } = useSharedScroll();
  const scrollTo = useCallback((y: number) => view.current?.scrollTo({ y, animated: false }), []);
  const [isSeenAtOnce] = useState(isInSight);
  // A browser knows no offset to begin with.
  useLayoutEffect(() => {
    if (isSeenAtOnce) return scrollTo(getTop());
    const timer = setTimeout(() => scrollTo(getTop()), MOMENT);
    return () => clearTimeout(timer);
  }, [isSeenAtOnce, scrollTo, getTop]);
  useEffect(() => follow(scrollTo), [follow, scrollTo]);
  return (
    <ScrollView
      ref={view}
      contentOffset={{ x: 0, y: getTop() }}
      scrollEventThrottle={50}
      {...props}
      onScroll={({ nativeEvent }) => note(nativeEvent.contentOffset.y)}
    />
  );
};
