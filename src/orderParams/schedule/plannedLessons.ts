// The number of lessons until an exam.

import { PlannedLessonNumber } from '../../enums';

const WEEK_IN_MILLISECONDS = 7 * 24 * 60 * 60 * 1000;

/** Whole weeks between two moments, whichever comes first. */
export const getWeeksDifference = (first: Date, second: Date) =>
  Math.round(Math.abs(first.getTime() - second.getTime()) / WEEK_IN_MILLISECONDS);

/** How many lessons fit in before the exam. */
export const getPlannedLessonNumberFromExamDate = (
  lessonsPerWeek: number,
  examDate: Date | null | undefined,
): PlannedLessonNumber => {
  if (!examDate) return PlannedLessonNumber.NOT_SET;
  const lessons = getWeeksDifference(new Date(), examDate) * lessonsPerWeek;
  const { MANY, SEVERAL, TWO, ONE, NOT_SET } = PlannedLessonNumber;
  return [MANY, SEVERAL, TWO, ONE].find((leastLessons) => lessons >= leastLessons) ?? NOT_SET;
};
