import { createContext, use } from 'react';
import { dayjs } from '../../../../app/dates';

/** How long a page must have stood still before the others follow it: they are out of sight. */
const REST = 100;

/** How many hours before the present can be seen at the start. */
const HOURS_BEFORE = 2;

/** All pages show the same hours, so that a swipe leads from one afternoon to the next. The first shows the present. */
export const createSharedScroll = (hourHeight: number) => {
  let top = Math.max(0, dayjs().hour() - HOURS_BEFORE) * hourHeight;
  let rest: ReturnType<typeof setTimeout> | undefined;
  const pages = new Set<(top: number) => void>();
  return {
    getTop: () => top,
    note: (next: number) => {
      if (Math.abs(next - top) < 1) return;
      top = next;
      clearTimeout(rest);
      rest = setTimeout(() => {
        for (const scrollTo of pages) scrollTo(top);
      }, REST);
    },
    follow: (scrollTo: (top: number) => void) => {
      pages.add(scrollTo);
      return () => void pages.delete(scrollTo);
    },
  };
};

export const SharedScroll = createContext(createSharedScroll(0));

export const useSharedScroll = () => use(SharedScroll);
