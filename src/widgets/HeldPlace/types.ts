import type { RefObject } from 'react';

export type HeldPlaceProps = {
  /** What scrolls: a list or a scroll view. */
  list: RefObject<{ getScrollableNode: () => unknown } | null>;
  /** What it shows. Nothing else that changes is followed. */
  items: readonly unknown[];
};
