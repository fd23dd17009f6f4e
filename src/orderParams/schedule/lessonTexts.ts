/*
 * Maps the choices of lesson frequency and lesson count to Russian texts. Where `TextsOf` has a
 * second argument, it names the members that the table leaves without a text.
 */
import { LessonsPerWeek, PlannedLessonNumber } from '../../enums';
import type { TextsOf } from '../tools/textsOf';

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

/**
 * Both names refer to one object, so the texts cannot drift apart.
 */
export const LESSONS_PER_WEEK_TEXTS_MAP = LESSONS_PER_WEEK_MAP;

export const PLANNED_LESSON_NUMBER_MAP: TextsOf<PlannedLessonNumber, PlannedLessonNumber.NOT_SET> = {
  [PlannedLessonNumber.ONE]: 'одно занятие',
  [PlannedLessonNumber.TWO]: '2-3 занятия',
  [PlannedLessonNumber.SEVERAL]: '4-10 занятий',
  [PlannedLessonNumber.MANY]: 'больше десяти занятий',
};

/**
 * Only the two largest counts have a duration, so other values need handling before a lookup.
 */
export const PLANNED_LESSON_NUMBER_MAP_SHORT: TextsOf<
  PlannedLessonNumber,
  PlannedLessonNumber.NOT_SET | PlannedLessonNumber.ONE | PlannedLessonNumber.TWO
> = {
  [PlannedLessonNumber.SEVERAL]: 'менее 2 месяцев',
  [PlannedLessonNumber.MANY]: 'более 2 месяцев',
};
