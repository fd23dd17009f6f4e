import type { DaysOfWeeksAndHours } from '../../api/records/orderParams';
import { DAYS_OF_WEEKS_SHORT_MAP, WEEK_FROM_MONDAY } from '../constants';
import { sortNumbersInAscendingOrder } from '../tools/values';

const HOURS_IN_A_DAY = 24;

/** The hours without a break between them: each run ends when its last hour is over. */
export const getRunsOfHours = (hours: readonly number[]) => {
  const runs: { start: number; end: number }[] = [];
  for (const hour of [...hours].sort(sortNumbersInAscendingOrder)) {
    const run = runs.at(-1);
    if (run && hour <= run.end) run.end = hour + 1;
    else runs.push({ start: hour, end: hour + 1 });
  }
  return runs;
};

/** One day's hours: "9:00 - 11:00, 14:00 - 15:00". */
export const getHoursRangeString = (hours: readonly number[]) => {
  if (hours.length === HOURS_IN_A_DAY) return 'В любое время';
  return getRunsOfHours(hours)
    .map(({ start, end }) => `${start}:00 - ${end === HOURS_IN_A_DAY ? '00' : end}:00`)
    .join(', ');
};

/** The days that have hours, a line each under a heading; empty without any. */
export const getDayOfWeeksAndHoursText = (daysOfWeeksAndHours: DaysOfWeeksAndHours) => {
  const lines = WEEK_FROM_MONDAY.flatMap((day) => {
    const hours = daysOfWeeksAndHours[day]?.hours ?? [];
    return hours.length > 0 ? `${DAYS_OF_WEEKS_SHORT_MAP[day]}: ${getHoursRangeString(hours)}` : [];
  });
  return lines.length > 0 ? ['Желаемое время для занятий:', ...lines].join('\n') : '';
};
