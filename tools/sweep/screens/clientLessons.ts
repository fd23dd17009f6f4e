import type { Entries } from '../entry';

const lessons = { as: 5, at: '/client/lessons' };

export default {
  ClientLessons: lessons,
  'ClientLessons, homework': { ...lessons, steps: [{ press: 'домашнее задание' }] },
  'ClientLessons, none yet': { as: 6, at: '/client/lessons' },
  ClientLessonsPayment: { ...lessons, steps: [{ press: 'оплатить' }] },
  ClientUnpaidLessons: {
    ...lessons,
    steps: [{ press: 'оплатить' }, { press: 'Добавить занятия' }, { press: 'Выбрать 1 занятие' }],
  },
} satisfies Entries;
