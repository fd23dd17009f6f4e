/*
 * Creates the reviews on teachers' profiles. Most are generated from the teacher's id and the
 * review's position and come from clients outside this world; two more come from the full client
 * and point to her real course orders. Dates count back from the given moment.
 */
import type { Dayjs } from 'dayjs';
import type { ClientReviewBody } from '../../src/api/records';
import { CLIENT_COURSE_ORDERS } from './clientOrders';
import { CLIENT } from './people';
import { pick, repeat, toDay } from './sample';
import type { Teacher } from './teachers';

/** A client's review of a teacher, with its four grades. */
export type Review = ClientReviewBody & {
  /**
   * Generated ids are the teacher's id times 100 plus the position, and stay below the 90,000
   * range of the client's own while teacher ids are under 900.
   */
  id: number;
  /** Null for a client who is not among the people here. */
  clientId: number | null;
  clientName: string;
  /** "YYYY-MM-DD" */
  date: string;
  /**
   * Empty when the teacher hasn't answered; responseDate is null then.
   */
  response: string;
  responseDate: string | null;
  canEditResponse: boolean;
  /** Published. */
  isConfirmed: boolean;
  fewLessons: boolean;
};

const texts = [
  'Прекрасный преподаватель, объясняет понятно и терпеливо.',
  'Сын подтянул оценки за два месяца. Спасибо!',
  'Занятия интересные, но пару раз переносили время.',
];
const names = ['Мария', 'Николай', 'Светлана', 'Антон', 'Полина'];

/** One has many reviews, every seventh none. */
const countFor = (id: number) => (id === 2 ? 8 : id === 6 || id % 7 === 0 ? 0 : 1 + (id % 3));

export const createReviews = (now: Dayjs, teachers: Teacher[]): Review[] => {
  const usual = teachers.flatMap(({ id: teacherId }) =>
    repeat(countFor(teacherId), (position): Review => {
      // Teacher 2 at position 0 takes index 2, a 4.
      const grade = pick([5, 5, 4, 5, 3], position + teacherId);
      // Positions 1, 4 and 7 are answered, ten days after the review: position 1 was written 65
      // days ago and answered 55 days ago.
      const hasResponse = position % 3 === 1;
      return {
        id: teacherId * 100 + position,
        teacherId,
        orderId: 530_000 + teacherId * 1000 + position,
        clientId: null,
        clientName: pick(names, position + teacherId),
        date: toDay(now.subtract(40 + position * 25, 'day')),
        teacherCommunicationSkills: 5,
        teacherPunctuality: grade,
        teachingSkills: 5,
        goalAchievement: position % 2 ? null : grade,
        review: pick(texts, position),
        response: hasResponse ? 'Спасибо за тёплые слова!' : '',
        responseDate: hasResponse ? toDay(now.subtract(30 + position * 25, 'day')) : null,
        canEditResponse: position < 2,
        isConfirmed: true,
        fewLessons: position === 2,
      };
    }),
  );
  // An order missing from CLIENT_COURSE_ORDERS becomes 0.
  const byClient = (teacherId: number, isConfirmed: boolean): Review => ({
    id: 90_000 + teacherId,
    teacherId,
    orderId: CLIENT_COURSE_ORDERS[teacherId] ?? 0,
    clientId: CLIENT,
    clientName: 'Дарья',
    date: toDay(now.subtract(12, 'day')),
    teacherCommunicationSkills: 5,
    teacherPunctuality: 4,
    teachingSkills: 5,
    goalAchievement: null,
    review: 'Очень довольны занятиями.',
    response: '',
    responseDate: null,
    canEditResponse: false,
    isConfirmed,
    fewLessons: false,
  });
  // Teacher 3's stays unpublished, so both states occur.
  return [...usual, byClient(2, true), byClient(3, false)];
};
