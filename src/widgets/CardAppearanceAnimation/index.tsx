/*
 * Fades a card in over 400 ms while it rises by 20 to its place.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { AnimatedView } from '../../ui';

const RISE = {
  from: { opacity: 0, transform: [{ translateY: 20 }] },
  to: { opacity: 1, transform: [{ translateY: 0 }] },
};

/**
 * The caller's style follows this in the array, so it can override a field, for instance with a
 * longer duration.
 */
const motion = { animationName: RISE, animationDuration: 400, animationTimingFunction: 'ease-out' } as const;

type CardAppearanceAnimationProps = { children: ReactNode; style?: StyleProp<ViewStyle> };

/** How a card of a list comes into sight. */
export const CardAppearanceAnimation = ({ children, style }: CardAppearanceAnimationProps) => (
  <AnimatedView style={[motion, style]}>{children}</AnimatedView>
);
