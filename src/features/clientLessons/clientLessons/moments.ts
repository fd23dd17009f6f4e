import type { Dayjs } from 'dayjs';
import type { ClientLesson } from '../../../api';
import { dayjs } from '../../../app/dates';
import { calcSumOfDateAndTime, toDayText } from '../../../app/utils';

/** Bounds of a search: what the clock shows, without a time zone. */
const BOUND = 'YYYY-MM-DD[T]HH:mm:ss.SSS';

/** The start of the anchor's day: today's on the user's calendar, a given moment's by UTC, as lessons' days are written. */
export const getDayBound = (closestDate?: Dayjs) =>
  (closestDate ? dayjs.utc(closestDate.valueOf()) : dayjs()).startOf('day').format(BOUND);

/** Below zero for the earlier lesson; zero for two that begin together. */
export const compareStarts = (one: ClientLesson, other: ClientLesson) =>
  toDayText(one.date).localeCompare(toDayText(other.date)) || one.timeFrom - other.timeFrom;

/** The clock is reckoned in UTC, where each day has 24 hours. */
const getStart = ({ date, timeFrom }: ClientLesson) => dayjs.utc(toDayText(date)).add(timeFrom, 'millisecond');

/*
 * Both bounds take in the minute in which the lesson begins. Its teacher knows nothing of the others, whose lessons may
 * begin in it, too, or while that lesson lasts.
 */

export const getBoundBefore = (lesson: ClientLesson) => getStart(lesson).add(1, 'minute').format(BOUND);

export const getBoundAfter = (lesson: ClientLesson) => getStart(lesson).format(BOUND);

/** Among lessons in the order of time. Of two that are equally near it is the later one. */
export const getClosestLessonIndex = (lessons: readonly ClientLesson[], anchor: number) => {
  const distances = lessons.map(({ date, timeFrom }) => Math.abs(anchor - calcSumOfDateAndTime(date, timeFrom)));
  const next = distances.findIndex((distance, index) => distance > (distances[index - 1] ?? Number.POSITIVE_INFINITY));
  return Math.max((next < 0 ? distances.length : next) - 1, 0);
};
