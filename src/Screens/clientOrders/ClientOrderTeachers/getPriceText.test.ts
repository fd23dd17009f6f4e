/*
 * Checks the text that getPriceText gives for one teacher at various lesson places, then for a
 * subject he doesn't teach. He gives lessons at the pupil's and remotely but not at his own place,
 * so both the flags and the prices decide what is told.
 */
import { expect, it } from 'vitest';
import { LessonPlace } from '../../../enums';
import { getPriceText } from './getPriceText';

const MATHS = 1;

/**
 * The prices go in the order pupil's place, teacher's place, remote. The other subject comes first
 * with prices of 1, so a lookup that just took the first subject would show.
 */
const teacherWith = (priceExternal: number, price: number, priceRemote: number) => ({
  isExternalLessons: true,
  isHomeLessons: false,
  isRemoteLessons: true,
  teachingSubjects: [
    { subject: { id: 2 }, price: 1, priceExternal: 1, priceRemote: 1 },
    { subject: { id: MATHS }, price, priceExternal, priceRemote },
  ],
});

it.each([
  ['the price of the one place', LessonPlace.AT_PUPIL, teacherWith(1500, 1200, 1000), '1500 ₽'],
  ['nothing at a place where he gives no lessons', LessonPlace.AT_TEACHER, teacherWith(1500, 1200, 1000), ''],
  ['a span of several places', LessonPlace.AT_PUPIL_REMOTE, teacherWith(1500, 0, 1000), '1000 - 1500 ₽'],
  [
    'one price where several places cost the same',
    LessonPlace.AT_PUPIL_AT_TEACHER,
    teacherWith(1200, 1200, 0),
    '1200 ₽',
  ],
  ['nothing without a price', LessonPlace.REMOTE, teacherWith(1500, 1200, 0), ''],
  ['nothing without a place', LessonPlace.NOT_SET, teacherWith(1500, 1200, 1000), ''],
])('tells %s', (_what, lessonPlace, teacher, text) => {
  expect(getPriceText({ teacher, subjectId: MATHS, lessonPlace })).toBe(text);
});

it('tells nothing of another subject', () => {
  expect(getPriceText({ teacher: teacherWith(1, 1, 1), subjectId: 3, lessonPlace: LessonPlace.AT_PUPIL })).toBe('');
});
