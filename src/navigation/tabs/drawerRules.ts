import type { ReactNode } from 'react';
import { useState } from 'react';
import { usePresence } from '../../ui';

export type Side = 'left' | 'right';

export type DrawersProps = {
  /** The drawer that is out. */
  open?: Side;
  drawers: Record<Side, { title: string; content: ReactNode }>;
  onClose: () => void;
  /** The main view, which moves aside. */
  children: ReactNode;
};

/** A drawer's position runs from 0, closed, to 100 on the left or -100 on the right. */
export const OPEN = { left: 100, right: -100 };
export const CLOSING_TIME = 100;

/** Parts of the frame's width. */
export const DRAWER_WIDTH = 0.88;
const SHIFT = DRAWER_WIDTH * 1.02;

/** The drawer to draw: the open one, and for the time of its closing the one that was. */
export const useDrawnSide = (open?: Side) => {
  const isPresent = usePresence(open !== undefined, CLOSING_TIME);
  const [last, setLast] = useState(open);
  if (open && open !== last) setLast(open);
  return isPresent ? (open ?? last) : undefined;
};

/** Where the main view is for a drawer's position; `shift` in parts of its width. */
export const getMainPlace = (position: number) => {
  'worklet';
  const out = Math.min(Math.abs(position), 100) / 100;
  return { shift: (position / 100) * SHIFT, scale: 1 - 0.05 * out, radius: 20 * Math.min(out * 2, 1) };
};

/** A finger closes a drawer within 100 points and cannot pull it further out. */
export const getDragged = (start: number, travel: number) => {
  'worklet';
  const position = start + travel;
  return start >= 0 ? Math.max(0, Math.min(100, position)) : Math.max(-100, Math.min(0, position));
};

/** A tap closes, and so does a real drag; after a short pull the drawer springs back. */
export const isClosedBy = (start: number, travel: number) => {
  'worklet';
  return Math.abs(travel) >= 25 || Math.abs(getDragged(start, travel)) >= 95;
};
