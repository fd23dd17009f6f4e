import type { RefObject } from 'react';

export type HeldPlaceProps = {
  /** What scrolls: a list or a scroll view. */
  list: RefObject<{ getScrollableNode: () => unknown } | null>;
  /** What it shows. Nothing else that changes is followed. */
  items: readonly unknown[];
  /** It has been emptied for other items, which are yet to come: they will be shown from their top. */
  beginsAnew?: boolean;
};
