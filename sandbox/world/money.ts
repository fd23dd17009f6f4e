import type { Dayjs } from 'dayjs';
import type { BankCard, DealOperation, Invoice, PaymentState } from '../../src/api/records';
import { dayjs } from '../../src/app/dates';
import { BankCardDataType, LessonPaymentStatus } from '../../src/enums';
import { byId } from '../find';
import type { World } from '.';
import type { Course } from './courses';
import type { LessonRecord } from './lessons';
import { BUSY_TEACHERS } from './people';
import { HOUR, pick, repeat, toDay, toMoment } from './sample';

/** An operation on a teacher's balance; the balance after it is computed. */
type BalanceOperation = Omit<Invoice, 'saldo'> & { teacherId: number };

/** A pupil's payment for lessons. */
export type IncomingPayment = Omit<DealOperation, 'lessons'> & { teacherId: number; lessonIds: number[] };

/** What a teacher receives of a payment. */
export const toIncome = (sum: number) => Math.round(sum * 0.81);

type TeacherCard = BankCard & { teacherId: number };

/** A payment that was begun here, with the number of times that it was asked about. */
export type Payment = PaymentState & {
  id: string;
  amount: number;
  personId: number;
  /** The same for each repetition of one request. */
  idempotenceKey?: string;
  timesAsked: number;
  /** The bank's page was left without an answer. */
  undecided?: boolean;
  /** Missing when a teacher refills his balance. */
  lessonIds?: number[];
};

export const createBalanceOperations = (now: Dayjs): BalanceOperation[] =>
  BUSY_TEACHERS.flatMap((teacherId) =>
    // Oldest first: the first brings enough for all that follow.
    repeat(45, (position) => {
      const isRefill = position % 5 === 0;
      return {
        teacherId,
        dateOfCreation: toMoment(now.subtract((45 - position) * 3, 'day').add(position, 'minute')),
        amount: isRefill ? 3000 + (position === 0 ? 2000 : 0) : -(500 + (position % 4) * 100),
        description: isRefill ? 'Пополнение баланса' : `Оплата заявки № ${530_000 + teacherId * 1000 + position}`,
      };
    }),
  );

export const createCards = (): TeacherCard[] =>
  BUSY_TEACHERS.flatMap((teacherId) => {
    const card = (position: number, type: BankCardDataType, paymentSystem: string) => ({
      id: teacherId * 10 + position,
      teacherId,
      type,
      paymentSystem,
      mask: `220000******000${position}`,
    });
    const saved = card(3, BankCardDataType.SavedPaymentMethod, 'Mir');
    if (teacherId === 3) return [saved];
    return [card(1, BankCardDataType.ForPayouts, 'Mir'), card(2, BankCardDataType.ForPayouts, 'Visa'), saved];
  });

const PAYMENTS = 45;

/** In the evening of the lesson, or lately for one that is still to come. */
const paidAt = (now: Dayjs, lessonDay: string | undefined) => {
  const evening = dayjs(lessonDay).add(20, 'hour');
  return evening.isAfter(now) ? now.subtract(3, 'hour') : evening;
};

/** Paid lessons of the last weeks and, before them, older ones, which are made here. Some payments are for three. */
export const createIncomingPayments = (now: Dayjs, courses: Course[], lessons: LessonRecord[]) => {
  const olderLessons: LessonRecord[] = [];
  const payments = BUSY_TEACHERS.flatMap((teacherId) => {
    const ownCourses = courses.filter((course) => course.teacherId === teacherId);
    // The last courses have no lessons in these weeks.
    const olderCourses = ownCourses.slice(9);
    const recent = lessons.filter(
      ({ courseId, paymentStatus }) =>
        paymentStatus === LessonPaymentStatus.Paid && ownCourses.some(({ id }) => id === courseId),
    );
    const older = (position: number): LessonRecord[] =>
      repeat(position % 9 === 0 ? 3 : 1, (index) => {
        const course = pick(olderCourses, position);
        const lesson: LessonRecord = {
          id: course.id * 1000 + 100 + position * 3 + index,
          courseId: course.id,
          date: toDay(now.subtract(45 + position * 4 + index, 'day')),
          timeFrom: 17 * HOUR,
          timeTo: 18 * HOUR,
          seriesId: null,
          regularTill: null,
          price: course.lessonPrice,
          paymentStatus: LessonPaymentStatus.Paid,
          hometask: '',
          attachments: [],
        };
        olderLessons.push(lesson);
        return lesson;
      });
    const groups = [...recent.map((lesson) => [lesson]), ...repeat(PAYMENTS - recent.length, older)];
    return groups
      .map((paid) => ({ paid, date: toMoment(paidAt(now, paid[0]?.date)) }))
      .sort((one, other) => other.date.localeCompare(one.date))
      .map(({ paid, date }, position): IncomingPayment => {
        const sum = paid.reduce((total, { price }) => total + price, 0);
        return {
          id: teacherId * 1000 + position,
          teacherId,
          date,
          outcomeAmount: toIncome(sum),
          receiptSent: position % 3 === 1,
          lessonIds: paid.map(({ id }) => id),
        };
      });
  });
  return { payments, olderLessons };
};

/** Gives a teacher hundreds more: eight a day, like those that he has, each for a lesson of its own. */
export const addIncomingPayments = (
  { clock, newId, lessons, incomingPayments }: World,
  teacherId: number,
  count = 500,
) => {
  const samples = incomingPayments.filter((payment) => payment.teacherId === teacherId);
  const now = clock.now();
  for (let position = 0; position < count; position += 1) {
    const sample = pick(samples, position);
    const day = now.subtract(1 + Math.floor(position / 8), 'day');
    const lessonIds = sample.lessonIds.map((id) => {
      const lesson = { ...byId(lessons, id), id: newId(), date: toDay(day) };
      lessons.push(lesson);
      return lesson.id;
    });
    const date = toMoment(
      day
        .startOf('day')
        .add(20, 'hour')
        .subtract(position % 8, 'hour'),
    );
    incomingPayments.push({ ...sample, id: newId(), date, lessonIds });
  }
};
