import type { Ref } from 'react';
import type { StyleProp, View, ViewProps, ViewStyle } from 'react-native';

type Timing = 'linear' | 'ease' | 'ease-in' | 'ease-out' | 'ease-in-out';
type Step = 'from' | 'to' | `${number}%`;

export type Keyframes = { readonly [At in Step]?: Pick<ViewStyle, 'opacity' | 'transform' | 'backgroundColor'> };

/** How changes and appearances run, in the words of CSS; times in milliseconds. */
export type Motion = {
  /** Style keys whose changes run smoothly. */
  transitionProperty?: (keyof ViewStyle)[];
  transitionDuration?: number;
  transitionDelay?: number;
  transitionTimingFunction?: Timing;
  /** Runs once drawn, and again when replaced by other keyframes. Keep the record outside of the component. */
  animationName?: Keyframes;
  animationDuration?: number;
  animationDelay?: number;
  animationTimingFunction?: Timing;
  animationIterationCount?: number | 'infinite';
  animationDirection?: 'normal' | 'reverse' | 'alternate' | 'alternate-reverse';
  /** "both" unless said otherwise: the view keeps the first step while it waits and the last when done. */
  animationFillMode?: 'none' | 'forwards' | 'backwards' | 'both';
};

export type AnimatedStyle = ViewStyle & Motion;

export type AnimatedViewProps = Omit<ViewProps, 'style'> & {
  style?: StyleProp<AnimatedStyle>;
  ref?: Ref<View>;
};
