import { LessonPlace } from '../../enums';

type Place = number | null | undefined;

/** Whether a place, or all places of a sum, are among those given. */
export const hasLessonPlace = (place: number) => (lessonPlace: Place) =>
  typeof lessonPlace === 'number' && (lessonPlace & place) === place;

export const isAtPupilLessonPlace = hasLessonPlace(LessonPlace.AT_PUPIL);
export const isAtTeacherLessonPlace = hasLessonPlace(LessonPlace.AT_TEACHER);
export const isRemoteLessonPlace = hasLessonPlace(LessonPlace.REMOTE);

export const isOnlyAtPupilLessonPlace = (lessonPlace: Place) => lessonPlace === LessonPlace.AT_PUPIL;
export const isOnlyRemoteLessonPlace = (lessonPlace: Place) => lessonPlace === LessonPlace.REMOTE;
export const isNotSetLessonPlace = (lessonPlace: Place) => lessonPlace === LessonPlace.NOT_SET;

/** The places after a press on one of them: it is added when it was off and removed when it was on. */
export const getLessonPlace = ({ lessonPlace, newLessonPlace }: { lessonPlace?: Place; newLessonPlace: number }) =>
  (lessonPlace ?? LessonPlace.NOT_SET) ^ newLessonPlace;
