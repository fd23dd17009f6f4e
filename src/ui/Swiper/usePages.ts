import { useEffect, useEffectEvent, useState } from 'react';
import type { SwiperProps } from './types';

/** The current page, which stays the same when others are added in front of the first one. Reports it to the owner. */
export const usePages = <Item>({
  items,
  initialIndex = 0,
  onIndexChange,
  onStartReached,
  onEndReached,
}: SwiperProps<Item>) => {
  const count = items.length;
  const [shown, setShown] = useState({ index: initialIndex, count });
  const added = count - shown.count;
  const isPushedBack = shown.index === 0 && shown.count > 0 && added > 0;
  const index = isPushedBack ? added : count > 0 ? Math.min(shown.index, count - 1) : shown.index;
  // The first page asked for may lie beyond the end.
  if (added !== 0 || index !== shown.index) setShown({ index, count });

  const report = useEffectEvent(() => {
    onIndexChange?.(index);
    if (index === 0) onStartReached?.();
    if (index === count - 1) onEndReached?.();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: every page shown is reported
  useEffect(() => report(), [index]);

  /** Takes steps and not the page's index, which changes when pages are added in front while the pager slides. */
  const turn = (step: number) => setShown((now) => ({ ...now, index: now.index + step }));
  return { index, count, turn };
};
