/*
 * Checks how the time until an exam and the weekly lessons become a planned number, under a fixed
 * clock.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { PlannedLessonNumber } from '../../enums';
import { getPlannedLessonNumberFromExamDate } from './plannedLessons';

const { NOT_SET, ONE, TWO, SEVERAL, MANY } = PlannedLessonNumber;

const DAY = 24 * 60 * 60 * 1000;
const TODAY = new Date('2026-03-02T12:00:00Z');

// The tested function reads the current time itself; with a running clock the distances would
// shift.
beforeEach(() => {
  vi.useFakeTimers({ now: TODAY });
});

afterEach(() => {
  vi.useRealTimers();
});

// Weeks are rounded before they are multiplied: 10.5 days make 1.5 weeks, rounded to 2, so 2
// lessons; 3 days round to 0 weeks and plan nothing. A past exam counts by its distance.
it.each([
  { days: 70, lessonsPerWeek: 1, planned: MANY },
  { days: -70, lessonsPerWeek: 1, planned: MANY },
  { days: 21, lessonsPerWeek: 3, planned: SEVERAL },
  { days: 21, lessonsPerWeek: 2, planned: TWO },
  { days: 10.5, lessonsPerWeek: 1, planned: TWO },
  { days: 21, lessonsPerWeek: 0.5, planned: ONE },
  { days: 4, lessonsPerWeek: 1, planned: ONE },
  { days: 3, lessonsPerWeek: 1, planned: NOT_SET },
  { days: 70, lessonsPerWeek: 0, planned: NOT_SET },
  { days: Number.NaN, lessonsPerWeek: 1, planned: NOT_SET },
])('$lessonsPerWeek lessons a week and an exam in $days days: $planned', ({ days, lessonsPerWeek, planned }) => {
  const examDate = new Date(TODAY.getTime() + days * DAY);
  expect(getPlannedLessonNumberFromExamDate(lessonsPerWeek, examDate)).toBe(planned);
});

it('plans nothing without an exam', () => {
  expect(getPlannedLessonNumberFromExamDate(3, null)).toBe(NOT_SET);
});
