/*
 * Wraps its children in a view that zooms and fades in, by default from 150 to 450 milliseconds
 * after it is first drawn.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Animations } from '../../app/theme';
import { AnimatedView } from '../motion';

/**
 * The animation's settings follow `style`, so a style cannot change the delay or the duration;
 * only these props can.
 */
type AnimateIconProps = { children?: ReactNode; style?: StyleProp<ViewStyle>; delay?: number; duration?: number };

/** Lets an icon grow in once, when it is first drawn. */
export const AnimateIcon = ({ children, style, delay = 150, duration = 300 }: AnimateIconProps) => (
  <AnimatedView
    style={[
      style,
      {
        animationName: Animations.zoomAndFadeIn,
        animationDelay: delay,
        animationDuration: duration,
        animationTimingFunction: 'ease-in-out',
      },
    ]}
  >
    {children}
  </AnimatedView>
);
