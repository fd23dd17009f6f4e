import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import type { AnimatedViewProps } from './types';

/** A view whose style may carry CSS-like transitions and keyframe animations. */
export const AnimatedView = ({ style, ...props }: AnimatedViewProps) => {
  const flat = StyleSheet.flatten(style) ?? {};
  return <Animated.View {...props} style={flat.animationName ? { animationFillMode: 'both', ...flat } : flat} />;
};
