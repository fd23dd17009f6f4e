import { useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type { AnimatedStyle } from '../../../ui/motion';

/** Between the floating bar and the end of the window. */
const MARGIN = 15;

const hidden: AnimatedStyle = { opacity: 0 };

const floating: AnimatedStyle = {
  bottom: MARGIN,
  left: 0,
  position: 'absolute',
  right: 0,
  transitionDuration: 300,
  transitionProperty: ['opacity', 'transform'],
  transitionTimingFunction: 'ease-out',
};
const shown: AnimatedStyle = { ...floating, opacity: 1, transform: [{ translateY: 0 }] };
const waiting: AnimatedStyle = { ...floating, opacity: 0, transform: [{ translateY: 100 }] };

/**
 * The average has its place among the questions, below the last grade. While that place is still below the window, a
 * second bar floats at the window's end, from the moment when there is an average. They change over where they coincide,
 * so that it looks like one that comes to rest.
 */
export const useAverageGradeAnimatedStyle = (averageGrade: number) => {
  const place = useRef({ scrolled: 0, visible: 0, end: 0 });
  const [isBelow, setIsBelow] = useState(false);

  const look = (now: Partial<typeof place.current>) => {
    place.current = { ...place.current, ...now };
    const { scrolled, visible, end } = place.current;
    setIsBelow(end - scrolled > visible - MARGIN);
  };

  const hasAverage = averageGrade > 0;
  return [
    {
      /** None while the bar rests in its place. */
      averageGradeAnimatedStyle: isBelow ? (hasAverage ? shown : waiting) : undefined,
      averageGradeUnderlayAnimatedStyle: isBelow && hasAverage ? hidden : undefined,
    },
    {
      handleScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
        look({ scrolled: nativeEvent.contentOffset.y }),
      handleScrollViewLayout: ({ nativeEvent }: LayoutChangeEvent) => look({ visible: nativeEvent.layout.height }),
      handleAverageGradeUnderlayLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
        look({ end: layout.y + layout.height }),
    },
  ] as const;
};
