/*
 * Describes visits to a teacher's schedule and to the forms opened from it, mostly built on one
 * shared address.
 */
import type { Entries } from '../entry';

const schedule = { as: 2, at: '/teacher/schedule' };

/**
 * Both presses of the day entry are marked eachCounts, so the double-press try makes them once and
 * does not compare the result.
 */
export default {
  Schedule: schedule,
  'Schedule, a day': {
    ...schedule,
    steps: [
      { press: 'показать день', eachCounts: true },
      { press: 'показать неделю', eachCounts: true },
    ],
  },
  EditLesson: {
    ...schedule,
    steps: [{ press: 'Добавить' }, { press: 'Добавить занятие' }, { press: 'выберите ученика' }],
  },
  'EditLesson, of a pupil': {
    as: 2,
    at: '/teacher/pupil/202',
    steps: [{ press: 'Запланировать' }, { type: 'Параграф 5', into: 'Домашнее задание' }],
  },
  EditEvent: {
    ...schedule,
    steps: [
      { press: 'Добавить' },
      { press: 'Добавить дело/событие' },
      { type: 'Спортзал', into: 'Описание' },
      { press: 'Сохранить' },
    ],
  },
  SearchScheduleDate: { ...schedule, steps: [{ press: 'Перейти к дате' }] },
} satisfies Entries;
