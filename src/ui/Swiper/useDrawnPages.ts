import { useDeferredValue } from 'react';

type Pages = {
  index: number;
  count: number;
  /** How many can be seen on either side of the current one. */
  inSight: number;
  /** How many more are drawn there. */
  prerenderCount: number;
};

/**
 * Which pages are drawn: those in sight at once, the ones beyond them in small steps between all else, so that a full page
 * holds up neither the first sight nor the next drag.
 */
export const useDrawnPages = ({ index, count, inSight, prerenderCount }: Pages) => {
  const ready = useDeferredValue(index, -1);
  const pages = new Set<number>();
  const add = (middle: number, besides: number) => {
    for (let page = Math.max(0, middle - besides); page <= Math.min(count - 1, middle + besides); page++)
      pages.add(page);
  };
  add(index, inSight);
  if (ready >= 0) add(ready, inSight + prerenderCount);
  return [...pages].sort((one, other) => one - other);
};
