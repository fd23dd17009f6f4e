import type { Dayjs } from 'dayjs';
import { useSyncExternalStore } from 'react';
import { dayjs } from './dates';
import { MINUTE } from './utils/days';

const followers = new Set<() => void>();
let timer: ReturnType<typeof setInterval> | undefined;
let minute = 0;

const tell = () => {
  const present = Math.floor(Date.now() / MINUTE);
  if (present === minute) return;
  minute = present;
  for (const follower of followers) follower();
};

/** One timer for all. One to the next minute would oversleep with the device. */
const follow = (follower: () => void) => {
  followers.add(follower);
  timer ??= setInterval(tell, 1000);
  return () => {
    followers.delete(follower);
    if (followers.size) return;
    clearInterval(timer);
    timer = undefined;
  };
};

/**
 * What the present makes of something, to the minute; drawn anew only when that changes. Whatever names a day by its
 * distance from today, or depends on the hour, gets the present from here.
 *
 *   const ordered = useClock((now) => getTodayRelativeDate(order.orderDate, now));
 */
export const useClock = <Result extends string | number | boolean>(read: (now: Dayjs) => Result) =>
  useSyncExternalStore(follow, () => read(dayjs()));
