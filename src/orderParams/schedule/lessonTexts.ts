import { LessonPlace, LessonsPerWeek, PlannedLessonNumber, YesNo } from '../../enums';
import type { TextsOf } from '../tools/textsOf';

/** The choices that a client is offered. */
export const LESSON_PLACE_MAP: TextsOf<
  LessonPlace,
  LessonPlace.NOT_SET | LessonPlace.AT_PUPIL_AT_TEACHER | LessonPlace.AT_PUPIL_REMOTE | LessonPlace.AT_TEACHER_REMOTE
> = {
  [LessonPlace.AT_PUPIL]: 'на дому',
  [LessonPlace.AT_TEACHER]: 'у учителя',
  [LessonPlace.REMOTE]: 'онлайн',
  [LessonPlace.AT_PUPIL_AT_TEACHER_REMOTE]: 'неважно',
};

export const LESSON_PLACE_MAP_FULL: TextsOf<LessonPlace> = {
  [LessonPlace.NOT_SET]: 'не важно',
  [LessonPlace.AT_PUPIL]: 'на дому',
  [LessonPlace.AT_TEACHER]: 'у учителя',
  [LessonPlace.AT_PUPIL_AT_TEACHER]: 'у ученика или учителя',
  [LessonPlace.REMOTE]: 'онлайн',
  [LessonPlace.AT_PUPIL_REMOTE]: 'у ученика или онлайн',
  [LessonPlace.AT_TEACHER_REMOTE]: 'у репетитора или онлайн',
  [LessonPlace.AT_PUPIL_AT_TEACHER_REMOTE]: 'у ученика, учителя или онлайн',
};

export const LESSONS_PER_WEEK_MAP: TextsOf<LessonsPerWeek> = {
  [LessonsPerWeek.ANY]: 'пока не знаю',
  [LessonsPerWeek.LESS_ONE]: 'меньше 1',
  [LessonsPerWeek.ONE]: '1',
  [LessonsPerWeek.ONE_TWO]: '1-2',
  [LessonsPerWeek.TWO]: '2',
  [LessonsPerWeek.TWO_THREE]: '2-3',
  [LessonsPerWeek.THREE]: '3',
  [LessonsPerWeek.MORE_THREE]: 'больше 3',
};

export const LESSONS_PER_WEEK_TEXTS_MAP = LESSONS_PER_WEEK_MAP;

export const PLANNED_LESSON_NUMBER_MAP: TextsOf<PlannedLessonNumber, PlannedLessonNumber.NOT_SET> = {
  [PlannedLessonNumber.ONE]: 'одно занятие',
  [PlannedLessonNumber.TWO]: '2-3 занятия',
  [PlannedLessonNumber.SEVERAL]: '4-10 занятий',
  [PlannedLessonNumber.MANY]: 'больше десяти занятий',
};

export const PLANNED_LESSON_NUMBER_MAP_SHORT: TextsOf<
  PlannedLessonNumber,
  PlannedLessonNumber.NOT_SET | PlannedLessonNumber.ONE | PlannedLessonNumber.TWO
> = {
  [PlannedLessonNumber.SEVERAL]: 'менее 2 месяцев',
  [PlannedLessonNumber.MANY]: 'более 2 месяцев',
};

export const POSSIBILITY_OF_REMOTE_LESSON_PLACE_MAP: TextsOf<YesNo> = {
  [YesNo.NOT_SET]: 'неизвестно',
  [YesNo.YES]: 'да',
  [YesNo.NO]: 'нет',
};

export const POSSIBILITY_OF_AT_TEACHER_LESSON_PLACE_IF_CLOSE_TO_PUPIL_LESSON_PLACE_MAP =
  POSSIBILITY_OF_REMOTE_LESSON_PLACE_MAP;

export const TRAVEL_DISTANCE_OF_THE_PUPIL_SELECT_TEXTS = {
  placeholder: 'Как далеко вы готовы ехать к репетитору?',
};
