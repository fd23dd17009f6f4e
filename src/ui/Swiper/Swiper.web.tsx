import {
  type CSSProperties,
  type FocusEvent,
  type KeyboardEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
} from 'react';
import { StyleSheet } from 'react-native';
import { Palette } from '../../app/theme';
import { AnimatedView } from '../motion';
import { motionIsReduced } from '../motion/reducedMotion';
import { notSelectable } from '../Touchable';
import { SLIDE_DURATION, stepAfter } from './rules';
import type { SwiperProps } from './types';
import { useDrag } from './useDrag';
import { useDrawnPages } from './useDrawnPages';
import { usePages } from './usePages';
import { usePagesInSight } from './usePagesInSight';
import { usePreviousPage } from './usePreviousPage';

const pagerStyle: CSSProperties = {
  position: 'absolute',
  inset: 0,
  // Clipped, not hidden: a browser scrolls what is hidden when something in it gets the focus.
  overflow: 'clip',
  ...notSelectable,
};
const rowStyle: CSSProperties = { width: '100%', height: '100%', willChange: 'transform' };
const pageStyle: CSSProperties = { position: 'absolute', top: 0, bottom: 0, display: 'flex', flexDirection: 'column' };

/**
 * Sideways a finger moves the pages, even where a page scrolls up and down by itself. The ring of the keyboard's focus
 * lies over the pages: an outline would disappear under their backgrounds.
 */
const pagerRules = `
[data-pager], [data-pager] * { touch-action: pan-y pinch-zoom }
[data-pager] { outline: none }
[data-pager]:focus-visible::after {
  content: '';
  position: absolute;
  inset: 0;
  border: 2px solid ${Palette.Primary()};
  pointer-events: none;
}
`;

const appear = { from: { opacity: 0 }, to: { opacity: 1 } };
const springBack = { duration: 300, easing: 'cubic-bezier(0.3, 1.4, 0.5, 1)' };
const slide = { duration: SLIDE_DURATION, easing: 'ease-in-out' };

/** Pages side by side with one in the middle; a drag, the arrow keys or the owner's buttons bring the next. */
export const Swiper = <Item,>(props: SwiperProps<Item>) => {
  const { items, renderItem, keyExtractor, itemWidth, prerenderCount = 1, 'aria-label': label = 'Страницы' } = props;
  const { index, count, turn } = usePages(props);
  const pager = useRef<HTMLDivElement>(null);
  const row = useRef<HTMLDivElement>(null);
  const sliding = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isFollowing = useRef(false);
  const inSight = usePagesInSight(pager, itemWidth);
  const drawn = useDrawnPages({ index, count, inSight, prerenderCount });
  const previous = usePreviousPage(index);
  const isReachable = (page: number) => [index, previous].some((middle) => Math.abs(page - middle) <= inSight);
  const pageWidth = itemWidth === undefined ? '100%' : `${itemWidth}px`;

  const move = (page: number, dragged = 0, motion?: typeof slide) => {
    if (!row.current) return;
    row.current.style.transition =
      motion && !motionIsReduced() ? `transform ${motion.duration}ms ${motion.easing}` : 'none';
    row.current.style.transform = `translateX(calc((100% - ${pageWidth}) / 2 - ${pageWidth} * ${page} + ${dragged}px))`;
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: nothing else moves a pager at rest
  useLayoutEffect(() => {
    move(index, 0, isFollowing.current ? slide : undefined);
    isFollowing.current = false;
  }, [index, pageWidth]);

  const slideTo = (page: number) => {
    if (sliding.current || page < 0 || page >= count) return;
    move(page, 0, slide);
    sliding.current = setTimeout(() => {
      sliding.current = undefined;
      turn(page - index);
    }, slide.duration);
  };
  useImperativeHandle(props.ref, () => ({
    swipeToNext: () => slideTo(index + 1),
    swipeToPrev: () => slideTo(index - 1),
  }));

  const drag = useDrag({
    onMove: (travel) => {
      if (!sliding.current) move(index, travel);
    },
    onRelease: (release) => {
      if (sliding.current) return;
      const step = stepAfter(release, { index, count, pageWidth: itemWidth ?? pager.current?.clientWidth ?? 0 });
      if (step) slideTo(index + step);
      else move(index, 0, springBack);
    },
  });

  const handleKey = (event: KeyboardEvent) => {
    const step = { ArrowLeft: -1, ArrowRight: 1 }[event.key];
    const isTyping = event.target instanceof Element && event.target.closest('input, textarea, [role=slider]');
    if (!step || isTyping || event.defaultPrevented) return;
    event.preventDefault();
    // What had the focus may go out of sight.
    pager.current?.focus();
    slideTo(index + step);
  };

  /** Who goes through the pages by the Tab key sees where he is. A press by pointer must not move what it presses. */
  const followFocus = ({ target }: FocusEvent) => {
    const place = [...(row.current?.children ?? [])].findIndex((element) => element.contains(target));
    const page = drawn[place];
    if (page === undefined || page === index || !target.matches(':focus-visible')) return;
    clearTimeout(sliding.current);
    sliding.current = undefined;
    isFollowing.current = true;
    turn(page - index);
  };

  return (
    <AnimatedView style={[StyleSheet.absoluteFill, { animationName: appear, animationDuration: 200 }, props.style]}>
      <style href="pager" precedence="default">
        {pagerRules}
      </style>
      {/* biome-ignore lint/a11y/useSemanticElements: a group of pages is no group of form fields */}
      <div
        ref={pager}
        role="group"
        aria-label={label}
        // biome-ignore lint/a11y/noNoninteractiveTabindex: the arrow keys turn the pages
        tabIndex={0}
        data-pager=""
        style={pagerStyle}
        onKeyDown={handleKey}
        onFocus={followFocus}
        {...drag}
      >
        <div ref={row} style={rowStyle}>
          {drawn.map((page) => {
            const item = items[page];
            return (
              item !== undefined && (
                <div
                  key={keyExtractor?.(item, page) ?? page}
                  inert={!isReachable(page)}
                  style={{ ...pageStyle, width: pageWidth, left: `calc(${pageWidth} * ${page})` }}
                >
                  {renderItem(item, page)}
                </div>
              )
            );
          })}
        </div>
      </div>
    </AnimatedView>
  );
};
