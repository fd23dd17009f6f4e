/*
 * Holds the wording for lesson places, for the yes-or-no questions about them and for the pupil's
 * travel distance. The maps are keyed by enum values, so a stored value leads straight to its
 * text.
 */
import { LessonPlace, YesNo } from '../../enums';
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

/**
 * Has a text for the combined places and for NOT_SET as well, so it suits any stored value of the
 * enum. The sum of all three places is spelled out here, while the map above calls it "неважно".
 */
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

export const POSSIBILITY_OF_REMOTE_LESSON_PLACE_MAP: TextsOf<YesNo> = {
  [YesNo.NOT_SET]: 'неизвестно',
  [YesNo.YES]: 'да',
  [YesNo.NO]: 'нет',
};

/**
 * The same object under a second name, so a changed text shows up for both questions.
 */
export const POSSIBILITY_OF_AT_TEACHER_LESSON_PLACE_IF_CLOSE_TO_PUPIL_LESSON_PLACE_MAP =
  POSSIBILITY_OF_REMOTE_LESSON_PLACE_MAP;

export const TRAVEL_DISTANCE_OF_THE_PUPIL_SELECT_TEXTS = {
  placeholder: 'Как далеко вы готовы ехать к репетитору?',
};
