/*
 * Checks the tests for lesson places and the toggling of one place. A stored place is a sum of
 * bits: 1 at the pupil's, 2 at the teacher's, 4 remote.
 */
import { expect, it } from 'vitest';
import { LessonPlace } from '../../enums';
import {
  getLessonPlace,
  isAtPupilLessonPlace,
  isAtTeacherLessonPlace,
  isNotSetLessonPlace,
  isOnlyAtPupilLessonPlace,
  isOnlyRemoteLessonPlace,
  isRemoteLessonPlace,
} from './lessonPlaces';

// The first three look at a single bit, so 5, which is 4 + 1, counts both as at the pupil's and as
// remote. The last three need the exact value.
it.each([
  { isPlace: isAtPupilLessonPlace, places: [1, 3, 5, 7] },
  { isPlace: isAtTeacherLessonPlace, places: [2, 3, 6, 7] },
  { isPlace: isRemoteLessonPlace, places: [4, 5, 6, 7] },
  { isPlace: isOnlyAtPupilLessonPlace, places: [1] },
  { isPlace: isOnlyRemoteLessonPlace, places: [4] },
  { isPlace: isNotSetLessonPlace, places: [0] },
])('$isPlace.name holds for $places', ({ isPlace, places }) => {
  // JSON.parse returns any, which lets null and the string "7" into a list of numbers. Neither may
  // pass, though "7" & 1 would give 1.
  const values: number[] = JSON.parse('[null, 0, 1, 2, 3, 4, 5, 6, 7, "7"]');
  expect(values.filter(isPlace)).toEqual(places);
});

// The press is an exclusive or: 5 ^ 1 leaves 4, 1 ^ 2 makes 3, and 4 ^ 4 ends at 0. Null starts
// from 0.
it.each([
  { lessonPlace: null, pressed: LessonPlace.REMOTE, result: LessonPlace.REMOTE },
  { lessonPlace: LessonPlace.AT_PUPIL_REMOTE, pressed: LessonPlace.AT_PUPIL, result: LessonPlace.REMOTE },
  { lessonPlace: LessonPlace.AT_PUPIL, pressed: LessonPlace.AT_TEACHER, result: LessonPlace.AT_PUPIL_AT_TEACHER },
  { lessonPlace: LessonPlace.REMOTE, pressed: LessonPlace.REMOTE, result: LessonPlace.NOT_SET },
])('a press on $pressed makes $lessonPlace into $result', ({ lessonPlace, pressed, result }) => {
  expect(getLessonPlace({ lessonPlace, newLessonPlace: pressed })).toBe(result);
});
