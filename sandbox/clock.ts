import type { Dayjs } from 'dayjs';
import { dayjs } from '../src/app/dates';

export type Moment = string | number | Date | Dayjs;

/** The world's time: it stands still at the moment it was set to, and runs while it has never been set. */
export const createClock = (start?: Moment) => {
  let moment = start === undefined ? undefined : dayjs(start);
  return {
    now: () => moment ?? dayjs(),
    set: (next: Moment) => {
      moment = dayjs(next);
    },
  };
};

export type Clock = ReturnType<typeof createClock>;
