import type { DaysOfWeeksAndHours, WeekdayHours } from '../../../api';
import { getRunsOfHours } from '../../../orderParams';
import { WEEK_FROM_MONDAY } from '../../../orderParams/constants';

/** By the hours that are chosen, not by when they are over: "Понедельник: 9-11, 15". */
export const getDayAndHourText = (day: WeekdayHours | null | undefined) => {
  if (!Array.isArray(day?.hours) || day.hours.length === 0) return null;
  const runs = getRunsOfHours(day.hours).map(({ start, end }) => {
    const last = end - 1;
    return last > start ? `${start}-${last}` : String(start);
  });
  return `${day.name}: ${runs.join(', ')}`;
};

/** The week in one line. */
export const getDaysOfWeeksAndHoursText = (week: DaysOfWeeksAndHours) =>
  WEEK_FROM_MONDAY.map((day) => getDayAndHourText(week[day]))
    .filter(Boolean)
    .join('. ') || null;
