/*
 * Describes visits to a client's lessons, reviews and complaints as plain data: who comes, to
 * which address, and what is pressed or typed there in turn.
 */
import type { Entries } from '../entry';

/**
 * Spread into the entries that add steps and used as it is for the one without, so a new path here
 * moves them all.
 */
const lessons = { as: 5, at: '/client/lessons' };
const courses = { as: 5, at: '/client/lessoncourses' };

/**
 * On the command line a screen is chosen by the part before the comma: ClientLessonCourses also
 * brings the entries for declining and for none yet.
 */
export default {
  ClientLessonCourses: { ...courses, steps: [{ press: 'Да' }] },
  'ClientLessonCourses, declining': { ...courses, steps: [{ press: 'Нет' }, { press: 'Не занимаюсь' }] },
  'ClientLessonCourses, none yet': { as: 8, at: '/client/lessoncourses' },
  ClientReview: {
    as: 5,
    at: '/client/review/1/540001',
    other: '/client/review/4/540016',
    steps: [{ press: 'Пока не могу оценить' }, { press: 'Отправить отзыв' }],
  },
  'ClientReview, written before': {
    as: 5,
    at: '/client/review/2/540014',
    steps: [{ press: 'Оставить новый отзыв' }],
  },
  Complaint: {
    at: '/teacherinfo/2',
    steps: [
      { press: 'Пожаловаться на отзыв' },
      { type: 'Это не отзыв', into: 'Причина жалобы' },
      { press: 'Отправить' },
    ],
  },
  ClientLessons: lessons,
  'ClientLessons, homework': { ...lessons, steps: [{ press: 'домашнее задание' }] },
  'ClientLessons, none yet': { as: 6, at: '/client/lessons' },
  ClientLessonsPayment: { ...lessons, steps: [{ press: 'оплатить' }] },
  ClientUnpaidLessons: {
    ...lessons,
    steps: [{ press: 'оплатить' }, { press: 'Добавить занятия' }, { press: 'Выбрать 1 занятие' }],
  },
} satisfies Entries;
