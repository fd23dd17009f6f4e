/*
 * Checks how a month is split into weeks and how a period is cut into one run per week, using
 * months of 2026 whose first days fall on opposite ends of the week.
 */
import { expect, it } from 'vitest';
import { dayjs } from '../../app/dates';
import { getRun, getWeeks } from './weeks';

const runs = (month: string, from: string, to: string) =>
  getWeeks(dayjs(month)).map((week) => {
    const run = getRun(week, { from: dayjs(from), to: dayjs(to) });
    // Writes a run as its first and last place, 0 for Monday: a round bracket marks a real end of
    // the period, a square one a run that goes on in another week.
    return run && `${run.begins ? '(' : '['}${run.start}-${run.start + run.length - 1}${run.ends ? ')' : ']'}`;
  });

it.each([
  // March 2026 begins on a Sunday, June on a Monday.
  [
    '2026-03-01',
    [
      [6, 1],
      [0, 7],
      [0, 7],
      [0, 7],
      [0, 7],
      [0, 2],
    ],
  ],
  [
    '2026-06-01',
    [
      [0, 7],
      [0, 7],
      [0, 7],
      [0, 7],
      [0, 2],
    ],
  ],
])('weeks of %s begin on Monday', (month, weeks) => {
  expect(getWeeks(dayjs(month)).map(({ before, days }) => [before, days.length])).toEqual(weeks);
});

it('a period is one run, round where it begins and ends', () => {
  // 4 June is a Thursday, hence place 3.
  expect(runs('2026-06-01', '2026-06-04', '2026-06-16')).toEqual(['(3-6]', '[0-6]', '[0-1)', undefined, undefined]);
  expect(runs('2026-06-01', '2026-05-20', '2026-06-02')[0]).toBe('[0-1)');
  expect(runs('2026-06-01', '2026-06-10', '2026-06-10')[1]).toBe('(2-2)');
});
