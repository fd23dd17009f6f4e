/*
 * Draws a view in the browser by turning the motion part of its style into CSS values. On each
 * render the style is flattened, times and property names become strings, and the keyframes record
 * is replaced by a style registered for it. When less motion is wanted, given times become `0ms`,
 * so the end state comes without movement.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { motionIsReduced } from './reducedMotion';
import type { AnimatedViewProps, Keyframes, Motion } from './types';

type Transform = Readonly<Record<string, number | string>>;

/**
 * Only bare numbers of translations get a unit: `[{ translateY: 10 }, { scale: 1 }]` becomes
 * `translateY(10px) scale(1)`.
 */
const transformText = (transforms: readonly Transform[]) =>
  transforms
    .flatMap((transform) => Object.entries(transform))
    .map(
      ([name, value]) => `${name}(${typeof value === 'number' && name.startsWith('translate') ? `${value}px` : value})`,
    )
    .join(' ');

/**
 * Keyed by the record's identity: equal keyframes built anew in each render would be registered
 * each time.
 */
const registered = new WeakMap<Keyframes, object>();

/** Keyframes reach the page's style sheet through `StyleSheet.create`, once for each record. */
const keyframesStyle = (keyframes: Keyframes): object => {
  const known = registered.get(keyframes);
  if (known) return known;
  const steps = Object.entries(keyframes).map(([at, step]) => {
    const transform = step?.transform;
    return [at, { ...step, transform: Array.isArray(transform) ? transformText(transform) : transform }];
  });
  const { style } = StyleSheet.create({ style: { animationKeyframes: Object.fromEntries(steps) } as ViewStyle });
  registered.set(keyframes, style);
  return style;
};

const playBothEnds: object = { animationFillMode: 'both' };

const hyphenated = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

/**
 * Clears `animationName`, since a record is no CSS name; the registered style, later in the list,
 * supplies the animation.
 */
const motionStyle = (motion: Motion): object => {
  const time = (milliseconds: number | undefined) =>
    milliseconds === undefined ? undefined : `${motionIsReduced() ? 0 : milliseconds}ms`;
  return {
    ...motion,
    animationName: undefined,
    transitionProperty: motion.transitionProperty?.map(hyphenated).join(),
    transitionDuration: time(motion.transitionDuration),
    transitionDelay: time(motion.transitionDelay),
    animationDuration: time(motion.animationDuration),
    animationDelay: time(motion.animationDelay),
  };
};

/** A view whose style may carry CSS-like transitions and keyframe animations. */
export const AnimatedView = ({ style, ...props }: AnimatedViewProps) => {
  const flat = StyleSheet.flatten(style) ?? {};
  const { animationName } = flat;
  // Later entries win, so a fill mode in the caller's style replaces `both`.
  return (
    <View
      {...props}
      style={[
        animationName && playBothEnds,
        { ...flat, ...motionStyle(flat) },
        animationName && keyframesStyle(animationName),
      ]}
    />
  );
};
