import type { Dayjs } from 'dayjs';
import { dayjs } from '../dates';

/**
 * The days and hours of lessons and affairs. A day is what its date writes ("2026-03-15T00:00:00Z" is the 15th for a
 * teacher in Vladivostok and for his pupil in Moscow), whether a "Z" stands there or not, and an hour is what the clock
 * on the wall shows. So nothing here is shifted by a time zone, and no midnight has milliseconds added to it: where
 * clocks change, a day has 23 or 25 hours.
 */

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
/** An end at midnight: the end of its own day, not the start. */
export const DAY_END = 24 * HOUR;

/** "YYYY-MM-DD" */
export const toDayText = (date: string | Dayjs) =>
  typeof date === 'string' ? date.slice(0, 10) : date.format('YYYY-MM-DD');

/** The day as a moment, its local midnight: for pickers, for texts and to reckon with. */
export const readDay = (date: string) => dayjs(toDayText(date));

/** A chosen day as lessons are sent with it. */
export const writeDay = (day: Dayjs) => day.format('YYYY-MM-DD[T00:00:00]');

/** A chosen day as affairs and pauses are sent with it; the "Z" does not mean UTC. */
export const writeDayWithZ = (day: Dayjs) => `${writeDay(day)}Z`;

/** The time of day: milliseconds from 00:00 as the clock shows it. */
export const getMillisecondsFromDayStart = (moment: Dayjs) =>
  moment.hour() * HOUR + moment.minute() * MINUTE + moment.second() * 1000 + moment.millisecond();

/** The same of an end. */
export const getEndFromDayStart = (end: Dayjs) => getMillisecondsFromDayStart(end) || DAY_END;

/** When the clock shows a time of day on a day, in milliseconds since the epoch. */
export const calcSumOfDateAndTime = (date: string, time: number) =>
  readDay(date)
    .hour(Math.floor(time / HOUR))
    .minute(Math.floor((time % HOUR) / MINUTE))
    .valueOf();

/** The same time by today's clock, for pickers. */
export const toMomentToday = (timeOfDay: number) => dayjs(calcSumOfDateAndTime(toDayText(dayjs()), timeOfDay));

/**
 * From a start to an end by the clock, whatever days the two moments lie on: a picker leaves the day that it was opened
 * on. The same moment twice lasts no time; midnight after midnight is a whole day.
 */
export const getDurationByClock = (from: Dayjs, to: Dayjs) =>
  from.isSame(to) ? 0 : getEndFromDayStart(to) - getMillisecondsFromDayStart(from);
