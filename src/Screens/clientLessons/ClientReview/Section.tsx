import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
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
};

/** A part of the page, which slides into its place when the page opens. */
export const Section = ({ children, direction = 'up', delay = 0, marginBottom = 15 }: SectionProps) => (
  <AnimatedView style={[styles.section, { animationName: SLIDES[direction], animationDelay: delay, marginBottom }]}>
    {children}
  </AnimatedView>
);

const styles = StyleSheet.create({
  section: {
    animationDuration: 400,
    animationTimingFunction: 'ease',
    paddingHorizontal: 20,
    paddingVertical: 10,
  } as object,
});
