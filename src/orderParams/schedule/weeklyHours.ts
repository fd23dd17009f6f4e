/*
 * Applies a press on hours to a schedule without changing the given one. `getUpdatedDays` passes
 * each named day through `getUpdatedDay`, which toggles one hour or a list and returns a day with
 * a new array of hours. Hours keep the order in which they were added.
 */
import type { DaysOfWeeksAndHours, WeekdayHours } from '../../api/records/orderParams';
import type { DayOfWeek } from '../../enums';
import { DAYS_OF_WEEKS_NAMES_MAP } from '../constants';

type HoursPress = {
  /** One hour; `dayHours` is then ignored. */
  dayHour?: number | null;
  dayHours?: readonly number[] | null;
  /** Whether an hour that the day already has stays instead of being removed. */
  keepDayHourIfPresent?: boolean;
};

/**
 * Removal filters out every copy of the hour, so duplicates go together.
 */
const pressHour = (hours: readonly number[], hour: number, keepIfPresent: boolean) => {
  if (!hours.includes(hour)) return [...hours, hour];
  return keepIfPresent ? [...hours] : hours.filter((other) => other !== hour);
};

const pressHours = (hours: readonly number[], pressed: readonly number[], keepIfPresent: boolean) => {
  // A press on a day's name: a day that has all of its hours is emptied, one with as many others stays as it is.
  if (pressed.length === hours.length) return pressed.every((hour) => hours.includes(hour)) ? [] : [...hours];
  // Each hour works on the result of the one before, so without `keepIfPresent` an hour listed
  // twice is toggled twice.
  return pressed.reduce<number[]>((updated, hour) => pressHour(updated, hour, keepIfPresent), [...hours]);
};

export const getUpdatedDay = ({
  dayForUpdating,
  dayValue,
  dayHour,
  dayHours,
  keepDayHourIfPresent = false,
  dayName,
}: HoursPress & {
  dayForUpdating?: WeekdayHours | null;
  dayValue: DayOfWeek;
  dayName?: string | null;
}): WeekdayHours => {
  const day = { name: dayName ?? DAYS_OF_WEEKS_NAMES_MAP[dayValue] ?? '', value: dayValue };
  // The type is checked because midnight is 0, which a truthiness test would skip.
  if (typeof dayHour === 'number') {
    const hours = dayForUpdating ? pressHour(dayForUpdating.hours, dayHour, keepDayHourIfPresent) : [dayHour];
    return { ...dayForUpdating, ...day, hours };
  }
  // An empty list still counts as a press: it adds no hours, but the day takes the new name.
  if (dayHours) {
    const hours = dayForUpdating ? pressHours(dayForUpdating.hours, dayHours, keepDayHourIfPresent) : [...dayHours];
    return { ...dayForUpdating, ...day, hours };
  }
  return dayForUpdating ? { ...dayForUpdating, hours: [...dayForUpdating.hours] } : { ...day, hours: [] };
};

export const getUpdatedDays = ({
  daysValues,
  daysOfWeeksAndHours,
  ...press
}: HoursPress & {
  daysValues: readonly DayOfWeek[];
  daysOfWeeksAndHours?: DaysOfWeeksAndHours | null;
}): DaysOfWeeksAndHours => {
  // The loop reads from `updated`, so a day named twice builds on its first result.
  let updated = { ...daysOfWeeksAndHours };
  for (const dayValue of daysValues) {
    const { name, value, hours } = getUpdatedDay({ ...press, dayForUpdating: updated[dayValue], dayValue });
    updated = { ...updated, [dayValue]: { name, value, hours } };
  }
  return updated;
};
