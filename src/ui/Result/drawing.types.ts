import type { ReactNode } from 'react';

export type DrawingProps = {
  /** The side of the square that the strokes are laid out in, and the side at which it is shown. */
  grid: number;
  side: number;
  /** Of the whole drawing: strokes of a translucent colour would show where they cross. */
  opacity?: number;
  children: ReactNode;
};

export type StrokeProps = {
  path: string;
  length: number;
  width: number;
  color: string;
  linecap?: 'round' | 'butt' | 'square';
  /** How much of the stroke is seen, from 0 to 1. */
  share: number;
  /** The stroke gets there from where it is; the first time from nothing. */
  duration?: number;
  delay?: number;
  easing?: 'ease' | 'ease-out';
};
