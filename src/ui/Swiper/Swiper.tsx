/*
 * Slides a row of pages under a fixed window, with gestures and animation on the UI thread and the
 * current page in React state. A drag moves `left` directly; on release `stepAfter` chooses
 * between a slide and a spring back. A slide ends by calling `turn` on the React Native thread,
 * and the layout effect then sets the row to rest at the new page and admits the next gesture. The
 * owner's buttons take the same path through `swipe`.
 */
import { useImperativeHandle, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { AnimatedView } from '../motion';
import { DRAG_START, SLIDE_DURATION, stepAfter, VERTICAL_LEAD } from './rules';
import type { SwiperProps } from './types';
import { useDrawnPages } from './useDrawnPages';
import { usePages } from './usePages';

const appear = { from: { opacity: 0 }, to: { opacity: 1 } };
/**
 * The damping is half the critical value of 20 for this mass and stiffness, so the page swings a
 * little past its place before it rests.
 */
const spring = { mass: 1, damping: 10, stiffness: 100 };

/** Pages side by side with one in the middle; a drag or the owner's buttons bring the next. */
export const Swiper = <Item,>(props: SwiperProps<Item>) => {
  const { items, renderItem, keyExtractor, prerenderCount = 1 } = props;
  const { index, count, turn } = usePages(props);
  const [pagerWidth, setPagerWidth] = useState(0);
  const pageWidth = props.itemWidth ?? pagerWidth;
  // Pages seen on either side, even in part: 300 for the pager and 120 for a page give 0.75,
  // rounded up to 1. Before layout the width is 0, which skips the division.
  const inSight = pageWidth && Math.max(0, Math.ceil((pagerWidth / pageWidth - 1) / 2));
  const drawn = useDrawnPages({ index, count, inSight, prerenderCount });

  // The row's offset that brings the current page to the middle: with 300, 120 and index 2 it is
  // 90 - 240 = -150.
  const rest = (pagerWidth - pageWidth) / 2 - pageWidth * index;
  const left = useSharedValue(rest);
  const isSliding = useSharedValue(false);
  const isVertical = useSharedValue(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a slide is over when its page has become the current one
  useLayoutEffect(() => {
    // After a slide the row is already here, so nothing jumps. When pages are added in front, this
    // shift keeps the same page in sight.
    left.value = rest;
    isSliding.value = false;
  }, [rest, index]);

  const slide = (step: number) => {
    'worklet';
    // Stays true until the layout effect has run, so no drag or button starts from the old index
    // between the end of the animation and the new render.
    isSliding.value = true;
    left.value = withTiming(rest - step * pageWidth, { duration: SLIDE_DURATION }, () => scheduleOnRN(turn, step));
  };
  const swipe = (step: number) => {
    const page = index + step;
    if (!isSliding.value && page >= 0 && page < count) slide(step);
  };
  // Without a dependency list the handle is renewed with each render, so `swipe` sees the current
  // index and width.
  useImperativeHandle(props.ref, () => ({ swipeToNext: () => swipe(1), swipeToPrev: () => swipe(-1) }));

  const pan = Gesture.Pan()
    .activeOffsetX([-DRAG_START, DRAG_START])
    .onUpdate(({ translationX, translationY }) => {
      const verticalLead = Math.abs(translationY) - Math.abs(translationX);
      if (isSliding.value) return;
      // With 30 sideways and 42 down the lead is 12, and the drag stops moving the pages until it
      // ends. A lead between 0 and 10 just holds them where they are.
      if (verticalLead >= VERTICAL_LEAD) isVertical.value = true;
      else if (verticalLead < 0 && !isVertical.value) left.value = rest + translationX;
    })
    .onEnd(({ translationX, velocityX }) => {
      isVertical.value = false;
      if (isSliding.value) return;
      // The ends of the list are respected here, so `slide` needs no check of its own.
      const step = stepAfter({ travel: translationX, velocity: velocityX }, { index, count, pageWidth });
      if (step) slide(step);
      else left.value = withSpring(rest, spring);
    });
  const rowPlace = useAnimatedStyle(() => ({ transform: [{ translateX: left.value }] }));

  return (
    <View
      aria-label={props['aria-label']}
      style={[StyleSheet.absoluteFill, styles.pager, props.style]}
      onLayout={({ nativeEvent }) => setPagerWidth(nativeEvent.layout.width)}
    >
      {pagerWidth > 0 && (
        <GestureDetector gesture={pan}>
          <AnimatedView style={[StyleSheet.absoluteFill, { animationName: appear, animationDuration: 200 }]}>
            <Animated.View style={[styles.row, { width: pageWidth * count }, rowPlace]}>
              {drawn.map((page) => {
                const item = items[page];
                return (
                  item !== undefined && (
                    <View
                      key={keyExtractor?.(item, page) ?? page}
                      aria-hidden={Math.abs(page - index) > inSight}
                      style={[styles.page, { width: pageWidth, left: pageWidth * page }]}
                    >
                      {renderItem(item, page)}
                    </View>
                  )
                );
              })}
            </Animated.View>
          </AnimatedView>
        </GestureDetector>
      )}
    </View>
  );
};

/**
 * Pages are placed by their index, so those not drawn leave their room empty and the others do not
 * shift.
 */
const styles = StyleSheet.create({
  pager: { overflow: 'hidden' },
  row: { height: '100%' },
  page: { position: 'absolute', top: 0, bottom: 0 },
});
