import type { Dayjs } from 'dayjs';

export type Period = { from: Dayjs; to: Dayjs };

/** A week's part of a month, and how many places of the week lie before it. */
type Week = { days: Dayjs[]; before: number };

/** The days of a month by weeks, which begin on Monday. */
export const getWeeks = (month: Dayjs) => {
  const weeks: Week[] = [];
  for (let date = 1; date <= month.daysInMonth(); date += 1) {
    const day = month.date(date);
    const before = (day.day() + 6) % 7;
    if (date === 1 || before === 0) weeks.push({ days: [], before });
    weeks.at(-1)?.days.push(day);
  }
  return weeks;
};

export const isInPeriod = (day: Dayjs, { from, to }: Period) => !day.isBefore(from, 'day') && !day.isAfter(to, 'day');

/** Where the period runs through a week, in places, and whether it begins or ends there. */
export const getRun = ({ days, before }: Week, period: Period) => {
  const chosen = days.filter((day) => isInPeriod(day, period));
  const [first] = chosen;
  if (!first) return undefined;
  return {
    start: before + days.indexOf(first),
    length: chosen.length,
    begins: first.isSame(period.from, 'day'),
    ends: !!chosen.at(-1)?.isSame(period.to, 'day'),
  };
};
