import { useEffect } from 'react';
import Animated, { Easing, useAnimatedProps, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { Path, Svg } from 'react-native-svg';
import type { DrawingProps, StrokeProps } from './drawing.types';

const AnimatedPath = Animated.createAnimatedComponent(Path);

const easings = { ease: Easing.ease, 'ease-out': Easing.out(Easing.ease) };

export const Drawing = ({ grid, side, opacity, children }: DrawingProps) => (
  <Svg width={side} height={side} viewBox={`0 0 ${grid} ${grid}`} fill="none" opacity={opacity}>
    {children}
  </Svg>
);

/** A line that is drawn from its start on; the interface thread runs the motion, the component is not drawn again. */
export const Stroke = (props: StrokeProps) => {
  const { path, length, width, color, linecap = 'round', share, duration = 0, delay = 0, easing = 'ease' } = props;
  const drawn = useSharedValue(0);
  useEffect(() => {
    drawn.value = withDelay(delay, withTiming(share, { duration, easing: easings[easing] }));
  }, [drawn, share, duration, delay, easing]);
  const animatedProps = useAnimatedProps(() => ({
    strokeDashoffset: length * (1 - drawn.value),
    // A round end is seen even where there is no line yet.
    strokeOpacity: drawn.value > 0 ? 1 : 0,
  }));
  return (
    <AnimatedPath
      animatedProps={animatedProps}
      d={path}
      stroke={color}
      strokeWidth={width}
      strokeLinecap={linecap}
      strokeDasharray={[length, length]}
    />
  );
};
