import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { AnimatedView } from '../../../../ui';

const HERE = { opacity: 1, transform: [{ translateY: 0 }] };

const MOTIONS = {
  down: { from: { opacity: 0, transform: [{ translateY: -20 }] }, to: HERE },
  up: { from: { opacity: 0, transform: [{ translateY: 20 }] }, to: HERE },
  still: { from: { opacity: 0 }, to: { opacity: 1 } },
};

type AppearingProps = {
  children: ReactNode;
  /** Where it moves while it fades in. */
  moving?: keyof typeof MOTIONS;
  delay?: number;
  duration?: number;
  style?: StyleProp<ViewStyle>;
};

/** How the parts of a dialog come into sight, one after another. */
export const Appearing = ({ children, moving = 'up', delay = 0, duration = 400, style }: AppearingProps) => (
  <AnimatedView
    style={[
      {
        animationName: MOTIONS[moving],
        animationDelay: delay,
        animationDuration: duration,
        animationTimingFunction: 'ease-in-out',
      },
      style,
    ]}
  >
    {children}
  </AnimatedView>
);
