/*
 * Holds the Russian wording for a teacher's sex, status, experience and age group, keyed by enum
 * value. The sexes are in Maps, read with get, which gives undefined for a value without an entry;
 * the others are plain objects read by index. Sex and status have several wordings, so a new value
 * may need an entry in more than one place.
 */
import { MinExperience, MinMaxAgeGroup, Sex, TeacherStatus } from '../../enums';
import type { TextsOf } from '../tools/textsOf';

export const SEX_MAP: ReadonlyMap<Sex, string> = new Map<Sex, string>([
  [Sex.NOT_SET, 'Не важно'],
  [Sex.MALE, 'Репетитор мужчина'],
  [Sex.FEMALE, 'Репетитор женщина'],
  [Sex.NEVER_MIND, ''],
]);

/**
 * Adjectives that agree with a heading such as "Пол репетитора:", while the texts of SEX_MAP name
 * the teacher himself.
 */
export const SEX_TEXTS_MAP: ReadonlyMap<Sex, string> = new Map<Sex, string>([
  [Sex.NOT_SET, 'Не важно'],
  [Sex.MALE, 'Мужской'],
  [Sex.FEMALE, 'Женский'],
  [Sex.NEVER_MIND, ''],
]);

/** Which teachers an order accepts. */
export const ACCEPTED_SEX_TEXTS_MAP: ReadonlyMap<Sex, string> = new Map<Sex, string>([
  [Sex.NOT_SET, 'мужской, женский'],
  [Sex.MALE, 'мужской'],
  [Sex.FEMALE, 'женский'],
]);

export const TEACHER_STATUS_MAP: TextsOf<TeacherStatus> = {
  [TeacherStatus.NOT_SET]: 'не выбрано',
  [TeacherStatus.STUDENT]: 'Студент',
  [TeacherStatus.GRADUATE]: 'Аспирант',
  [TeacherStatus.SCHOOL_TEACHER]: 'Школьный учитель',
  [TeacherStatus.COLLEGE_TEACHER]: 'Преподаватель вуза',
  [TeacherStatus.SELF_EMPLOYED_TEACHER]: 'Частный преподаватель',
  [TeacherStatus.NATIVE_SPEAKER]: 'Носитель языка',
};

/**
 * The texts of TEACHER_STATUS_MAP with a small first letter; a change of wording belongs in both.
 */
export const TEACHER_STATUSES_TEXTS_MAP: TextsOf<TeacherStatus> = {
  [TeacherStatus.NOT_SET]: 'не выбрано',
  [TeacherStatus.STUDENT]: 'студент',
  [TeacherStatus.GRADUATE]: 'аспирант',
  [TeacherStatus.SCHOOL_TEACHER]: 'школьный учитель',
  [TeacherStatus.COLLEGE_TEACHER]: 'преподаватель вуза',
  [TeacherStatus.SELF_EMPLOYED_TEACHER]: 'частный преподаватель',
  [TeacherStatus.NATIVE_SPEAKER]: 'носитель языка',
};

export const MIN_EXPERIENCE_MAP: TextsOf<MinExperience> = {
  [MinExperience.ZERO]: 'не важно',
  [MinExperience.ONE]: 'от 1 года',
  [MinExperience.FIVE]: 'от 5 лет',
  [MinExperience.TEN]: 'от 10 лет',
};

type SingleAgeGroup = MinMaxAgeGroup.FIRST | MinMaxAgeGroup.SECOND | MinMaxAgeGroup.THIRD;

export const MIN_MAX_AGE_GROUP_MAP: TextsOf<SingleAgeGroup> = {
  [MinMaxAgeGroup.FIRST]: 'до 25 лет',
  [MinMaxAgeGroup.SECOND]: '25-50 лет',
  [MinMaxAgeGroup.THIRD]: 'от 50 лет',
};
