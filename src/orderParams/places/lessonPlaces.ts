import { LessonPlace } from '../../enums';

type Place = number | null | undefined;

const hasPlace = (place: number) => (lessonPlace: Place) =>
  typeof lessonPlace === 'number' && (lessonPlace & place) === place;

export const isAtPupilLessonPlace = hasPlace(LessonPlace.AT_PUPIL);
export const isAtTeacherLessonPlace = hasPlace(LessonPlace.AT_TEACHER);
export const isRemoteLessonPlace = hasPlace(LessonPlace.REMOTE);

export const isOnlyAtPupilLessonPlace = (lessonPlace: Place) => lessonPlace === LessonPlace.AT_PUPIL;
export const isOnlyRemoteLessonPlace = (lessonPlace: Place) => lessonPlace === LessonPlace.REMOTE;
export const isNotSetLessonPlace = (lessonPlace: Place) => lessonPlace === LessonPlace.NOT_SET;

/** The places after a press on one of them: it is added when it was off and removed when it was on. */
export const getLessonPlace = ({ lessonPlace, newLessonPlace }: { lessonPlace?: Place; newLessonPlace: number }) =>
  (lessonPlace ?? LessonPlace.NOT_SET) ^ newLessonPlace;
