import type { Dayjs } from 'dayjs';

/** The sample world has no chance in it: the same position always gives the same thing. */
export const pick = <Item>(items: readonly Item[], position: number): Item => {
  const item = items[position % items.length];
  if (item === undefined) throw new Error('Nothing to pick from');
  return item;
};

export const repeat = <Item>(count: number, make: (position: number) => Item): Item[] =>
  Array.from({ length: count }, (_, position) => make(position));

export const toMoment = (moment: Dayjs) => moment.format('YYYY-MM-DD[T]HH:mm:ss');
export const toDay = (moment: Dayjs) => moment.format('YYYY-MM-DD');

export const HOUR = 60 * 60 * 1000;
export const MINUTE = 60 * 1000;
export const MIDNIGHT = 24 * HOUR;
