/*
 * Describes visits to a teacher's lists of pupils and to single pupils, including the forms that
 * add, suspend or end lessons.
 */
import type { Entries } from '../entry';

/**
 * Shared by the entries that start from this pupil; each spreads it and adds its own steps.
 */
const profile = { as: 2, at: '/teacher/pupil/202', other: '/teacher/pupil/203' };

/**
 * Later keys win over the spread ones. EditLessonCourseUserContact moves to pupil 203, which is
 * also the other address in profile, so it clears that one: otherwise the screen would be compared
 * with itself.
 */
export default {
  ActivePupils: { as: 2, at: '/teacher/activepupils' },
  'ActivePupils, none yet': { as: 6, at: '/teacher/activepupils' },
  InactivePupils: { as: 2, at: '/teacher/inactivepupils' },
  CreateLessonCourse: {
    as: 1,
    at: '/teacher/activepupils',
    steps: [
      { press: 'Добавить ученика' },
      { type: 'Ольга', into: 'Имя' },
      { type: '9000000008', into: 'Номер телефона' },
      { press: 'Добавить' },
    ],
  },
  Pupil: profile,
  'Pupil, resumed': { as: 2, at: '/teacher/pupil/201', steps: [{ press: 'Возобновить занятия' }] },
  SuspendLessonCourse: {
    ...profile,
    steps: [{ press: 'Приостановить' }, { press: 'Приостановить занятия' }],
  },
  DeactivateLessonCourse: {
    ...profile,
    steps: [{ press: 'Завершить' }, { press: 'Мне все понятно, продолжить' }, { press: 'Завершить занятия' }],
  },
  EditLessonCourseUserContact: {
    ...profile,
    at: '/teacher/pupil/203',
    other: undefined,
    steps: [
      { press: 'Добавить контакт' },
      { type: 'Папа', into: 'Имя' },
      { type: '9161234567', into: 'Номер телефона' },
      { press: 'Сохранить' },
    ],
  },
} satisfies Entries;
