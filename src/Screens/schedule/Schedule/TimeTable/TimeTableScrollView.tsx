import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { useSharedScroll } from './sharedScroll';

type TimeTableScrollViewProps = Omit<ScrollViewProps, 'onScroll'> & { children: ReactNode };

/** Scrolls up and down only; what goes sideways is the pager's. */
export const TimeTableScrollView = (props: TimeTableScrollViewProps) => {
  const view = useRef<ScrollView>(null);
  const { getTop, note, follow } = useSharedScroll();
  // A browser knows no offset to begin with.
  useLayoutEffect(() => view.current?.scrollTo({ y: getTop(), animated: false }), [getTop]);
  useEffect(() => follow((y) => view.current?.scrollTo({ y, animated: false })), [follow]);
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
