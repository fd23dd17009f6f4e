import { expect, it } from 'vitest';
import { getNextPeriod } from './DateRangeSelect';

it.each([
  { press: '2026-03-05', dateFrom: '2026-03-05', dateTo: null },
  { press: '2026-03-10', dateFrom: '2026-03-10', dateTo: '2026-03-10' },
  { press: '2026-03-15', dateFrom: '2026-03-15', dateTo: '2026-03-15' },
  { press: '2026-03-25', dateFrom: '2026-03-10', dateTo: '2026-03-25' },
])('from 10 to 20 March, a press on $press', ({ press, ...period }) => {
  expect(getNextPeriod('2026-03-10', '2026-03-20', press)).toEqual(period);
});
