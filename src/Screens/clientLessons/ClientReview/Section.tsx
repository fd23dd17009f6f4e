import type { ReactNode, Ref } from 'react';
import type { View } from 'react-native';
import { AnimatedView } from '../../../ui';

const from = (translateY: number) => ({
  from: { opacity: 0, transform: [{ translateY }] },
  to: { opacity: 1, transform: [{ translateY: 0 }] },
});
const SLIDES = { up: from(30), down: from(-30) };

type SectionProps = {
  children: ReactNode;
  direction?: keyof typeof SLIDES;
  /** Before it comes into sight, in milliseconds. */
  delay?: number;
  marginBottom?: number;
  ref?: Ref<View>;
};

const motion = { animationDuration: 400, animationTimingFunction: 'ease' } as const;

/** A part of the page, which slides into its place when the page opens. */
export const Section = ({ children, direction = 'up', delay = 0, marginBottom = 15, ref }: SectionProps) => (
  <AnimatedView
    ref={ref}
    style={[
      motion,
      { animationName: SLIDES[direction], animationDelay: delay },
      { marginBottom, paddingHorizontal: 20, paddingVertical: 10 },
    ]}
  >
    {children}
  </AnimatedView>
);
