/*
 * Turns the colour props into a background style for a plain view; the caller's `style` comes
 * later and wins.
 */
import { View, type ViewProps } from 'react-native';
import { type GradientShape, gradientStyle } from './gradientStyle';

export type GradientProps = ViewProps & GradientShape;

export const Gradient = ({ colors, locations, useAngle, angle, angleCenter, style, ...props }: GradientProps) => (
  <View {...props} style={[gradientStyle({ colors, locations, useAngle, angle, angleCenter }), style]} />
);
