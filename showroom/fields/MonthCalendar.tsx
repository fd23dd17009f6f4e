/*
 * Shows a calendar of one month with a period marked in it.
 */
import { dayjs } from '../../src/app/dates';
import { MonthCalendar } from '../../src/ui';
import { nothing, type States } from '../exhibit';

const day = (date: string) => dayjs(date);

/**
 * Opens at the first day of the period. Nothing is kept, so moving or pressing leaves these props
 * as they are.
 */
const calendar = (from: string, to: string) => (
  <MonthCalendar period={{ from: day(from), to: day(to) }} current={day(from)} onMove={nothing} onPress={nothing} />
);

export const size = { width: 320 };

/**
 * The bounds run from 3 June to 15 July, so they reach into a second month.
 */
export const states: States = {
  'a period': calendar('2026-06-04', '2026-06-23'),
  'one day': calendar('2026-06-10', '2026-06-10'),
  'with years and bounds': (
    <MonthCalendar
      period={{ from: day('2026-06-10'), to: day('2026-06-10') }}
      current={day('2026-06-10')}
      minimum={day('2026-06-03')}
      maximum={day('2026-07-15')}
      onMove={nothing}
      onPress={nothing}
      withYears
    />
  ),
};
