/*
 * Makes the sample calendar of lessons and private events, dated relative to the current day, and
 * holds the rule for a lesson's payment status. For each busy teacher createLessons takes the
 * weekly plans, finds each plan's course by its computed id and lays out one lesson a week. The
 * courses must therefore be created first, with their ids and positions unchanged. Payments are
 * later built from the lessons marked as paid here.
 */
import type { Dayjs } from 'dayjs';
import { type Attachment, TimeFrameType } from '../../src/api/records';
import { LessonPaymentStatus } from '../../src/enums';
import { COURSE, type Course, courseIdOf } from './courses';
import { BUSY_TEACHERS } from './people';
import { HOUR, MIDNIGHT, MINUTE, pick, repeat, toDay } from './sample';

export type LessonRecord = {
  id: number;
  courseId: number;
  /** "YYYY-MM-DD" */
  date: string;
  /** Milliseconds after midnight. */
  timeFrom: number;
  timeTo: number;
  /** The lessons of a weekly series share it. */
  seriesId: number | null;
  /** "YYYY-MM-DD" */
  regularTill: string | null;
  price: number;
  paymentStatus: LessonPaymentStatus;
  hometask: string;
  attachments: Attachment[];
};

export type EventRecord = {
  id: number;
  teacherId: number;
  /** "YYYY-MM-DD" */
  date: string;
  timeFrom: number;
  timeTo: number;
  description: string;
  timeFrameType: TimeFrameType;
};

/** What a lesson costs decides whether it waits for payment; a paid one stays paid. */
export const paymentStatusOf = (
  { isPaymentPerLessonRequired }: Pick<Course, 'isPaymentPerLessonRequired'>,
  price: number,
  present = LessonPaymentStatus.None,
) => {
  // Comes first so that a later change of price, even to zero, does not undo a payment. Any other
  // present status is worked out afresh.
  if (present === LessonPaymentStatus.Paid) return present;
  // Checked before the course's terms, so a lesson without a price is free even where each lesson
  // must be paid.
  if (price === 0) return LessonPaymentStatus.Free;
  return isPaymentPerLessonRequired ? LessonPaymentStatus.ToBePaid : LessonPaymentStatus.None;
};

/**
 * The first day is counted from today, negative in the past; without timeTo a lesson lasts an
 * hour.
 */
type Plan = { course: number; count: number; firstDay: number; timeFrom: number; timeTo?: number };

/** Sixty lessons a teacher, each course on its own day of the week, but for two that overlap. */
const weeksOf = (teacherId: number): Plan[] => {
  // The client of all four goes from one to the next.
  const afternoon = (15 + teacherId) * HOUR;
  // Start days −38 and −10 are 28 apart, so position 6 falls on the weekday of the client's course
  // and begins half an hour into it. The suspended course ends on day −26 + 21 = −5, before its
  // pause matters.
  return [
    { course: COURSE.CLIENT, count: 12, firstDay: -38, timeFrom: afternoon },
    { course: COURSE.WEEKLY, count: 12, firstDay: -35, timeFrom: 10 * HOUR },
    { course: COURSE.SUSPENDED, count: 4, firstDay: -26, timeFrom: 12 * HOUR },
    { course: COURSE.WITHOUT_ORDER, count: 6, firstDay: -20, timeFrom: 14 * HOUR },
    { course: COURSE.PAID_PER_LESSON, count: 8, firstDay: -22, timeFrom: 18 * HOUR },
    { course: 6, count: 6, firstDay: -10, timeFrom: afternoon + 30 * MINUTE },
    { course: 7, count: 6, firstDay: -18, timeFrom: 23 * HOUR, timeTo: MIDNIGHT },
    { course: 8, count: 6, firstDay: -5, timeFrom: 9 * HOUR },
  ];
};

const hometasks = ['Упражнения 5–9', '', 'Прочитать главу 3 и ответить на вопросы'];

export const createLessons = ({ now, courses }: { now: Dayjs; courses: Course[] }): LessonRecord[] => {
  const plan = (teacherId: number, { course: position, count, firstDay, timeFrom, timeTo }: Plan) => {
    const course = courses.find(({ id }) => id === courseIdOf(teacherId, position));
    if (!course) throw new Error('A sample lesson has no course');
    const isWeekly = position === COURSE.WEEKLY;
    return repeat(count, (index): LessonRecord => {
      const day = firstDay + index * 7;
      // The second lesson of a course paid per lesson costs nothing, which gives a sample of the
      // free status.
      const price = course.isPaymentPerLessonRequired && index === 1 ? 0 : course.lessonPrice;
      // The next lesson of one course is paid ahead.
      const isPrepaid = position === COURSE.PAID_PER_LESSON && day > 0 && day < 7;
      // Lessons over a week old count as paid, later ones wait. The course paid per lesson starts
      // on day −22: days −22 and −8 are paid, −15 is free, −1 waits, 6 is prepaid and 13 waits
      // again.
      const isPaid = course.isPaymentPerLessonRequired && price > 0 && (day < -7 || isPrepaid);
      // The index must stay below 100, since the older lessons made for payments use course.id *
      // 1000 + 100 and up.
      const id = course.id * 1000 + index;
      // A series ends on the day of its last lesson: −35 + 11 * 7 = 42 days from now.
      return {
        id,
        courseId: course.id,
        date: toDay(now.add(day, 'day')),
        timeFrom,
        timeTo: timeTo ?? timeFrom + HOUR,
        seriesId: isWeekly ? course.id : null,
        regularTill: isWeekly ? toDay(now.add(firstDay + (count - 1) * 7, 'day')) : null,
        price,
        paymentStatus: isPaid ? LessonPaymentStatus.Paid : paymentStatusOf(course, price),
        hometask: pick(hometasks, index),
        attachments:
          index % 4 === 2
            ? [
                { id: id * 10, name: 'Задание.svg', url: '/sandbox/files/homework.svg', mimeType: 'image/svg+xml' },
                { id: id * 10 + 1, name: 'Задание.txt', url: '/sandbox/files/homework.txt', mimeType: 'text/plain' },
              ]
            : [],
      };
    });
  };
  return [
    ...BUSY_TEACHERS.flatMap((teacherId) => weeksOf(teacherId).flatMap((one) => plan(teacherId, one))),
    ...plan(101, { course: COURSE.CLIENT, count: 12, firstDay: -36, timeFrom: 11 * HOUR }),
  ];
};

const descriptions = ['Родительское собрание', 'Врач', 'Спортзал', 'Вебинар для репетиторов', 'День рождения'];

/**
 * Events are three days apart, from 4 days ago to 8 days ahead, and last an hour and a half. Their
 * ids are formed like those of courses, so the same number can occur in both lists.
 */
export const createEvents = (now: Dayjs): EventRecord[] =>
  BUSY_TEACHERS.flatMap((teacherId) =>
    descriptions.map((description, position) => ({
      id: teacherId * 100 + position,
      teacherId,
      date: toDay(now.add(position * 3 - 4, 'day')),
      timeFrom: (12 + position) * HOUR,
      timeTo: (13 + position) * HOUR + 30 * MINUTE,
      description,
      timeFrameType: TimeFrameType.OneTimeThing,
    })),
  );
