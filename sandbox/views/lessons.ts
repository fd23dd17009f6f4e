import type {
  ClientInvite,
  ClientLesson,
  ClientLessonCourseData,
  Lesson,
  LessonCourse,
  LessonCourseFull,
  LessonCourseStats,
  TimeFrame,
} from '../../src/api/records';
import { dayjs } from '../../src/app/dates';
import { LessonPaymentStatus, TReviewRequestPermission } from '../../src/enums';
import { byId } from '../find';
import {
  type Course,
  contactOf,
  type EventRecord,
  fullNameOf,
  type LessonRecord,
  type Person,
  type World,
} from '../world';
import { HOUR, MINUTE, toDay, toMoment } from '../world/sample';
import { addressOf, nameAfterWith } from './person';
import { toClientReview } from './teachers';

/** A day as it leaves: midnight with a "Z", whose digits are the day in every time zone. */
const toWireDay = (day: string) => `${day}T00:00:00Z`;

/** A day as it arrives, with or without the "Z" and a time. */
export const fromWireDay = (date: string) => date.slice(0, 10);

/** By the clock on the wall: not every day has 24 hours. */
const momentOf = (day: string, time: number) =>
  dayjs(day)
    .hour(Math.floor(time / HOUR))
    .minute((time % HOUR) / MINUTE);

const startOf = ({ date, timeFrom }: LessonRecord) => momentOf(date, timeFrom);
const endOf = ({ date, timeTo }: LessonRecord) => momentOf(date, timeTo);

/** In the order of time. */
export const lessonsOf = ({ lessons }: World, { id }: Course) =>
  lessons.filter(({ courseId }) => courseId === id).sort((one, other) => startOf(one).diff(startOf(other)));

export const isOver = ({ clock }: World, lesson: LessonRecord) => !endOf(lesson).isAfter(clock.now());

export const toLessonStart = (lesson: LessonRecord) => toMoment(startOf(lesson));

const colors = [
  { hex: '#0E948C', lighterColorHex: '#D5F0EE' },
  { hex: '#D96C2C', lighterColorHex: '#FBE6DA' },
  { hex: '#5B6ABF', lighterColorHex: '#E1E4F5' },
  { hex: '#B5478B', lighterColorHex: '#F6DDEC' },
  { hex: '#5E8C31', lighterColorHex: '#E4F0D8' },
];

/** The day until which the lessons rest; nothing once it has come. */
const pauseOf = ({ clock }: World, { suspendedTill }: Course) =>
  suspendedTill && suspendedTill > toDay(clock.now()) ? toWireDay(suspendedTill) : null;

export const toLessonCourse = (world: World, course: Course): LessonCourse => {
  const suspendTillDate = pauseOf(world, course);
  const lessons = lessonsOf(world, course);
  const last = lessons.findLast((lesson) => isOver(world, lesson));
  const next = lessons.find((lesson) => !isOver(world, lesson));
  const { id, name } = byId(world.subjects, course.subjectId);
  return {
    id: course.id,
    orderId: course.orderId,
    studentName: course.studentName,
    studentPhone: course.studentPhone,
    teacherComments: course.teacherComments,
    teacherNotes: course.teacherNotes,
    subject: { id, name },
    color: colors[course.id % colors.length] ?? { hex: '', lighterColorHex: '' },
    isActive: course.isActive,
    isSuspended: suspendTillDate !== null,
    suspendTillDate,
    lastLessonDate: last ? toLessonStart(last) : null,
    nextLessonDate: next ? toLessonStart(next) : null,
    lessonPrice: course.lessonPrice,
    isPaymentPerLessonRequired: course.isPaymentPerLessonRequired,
  };
};

const toStats = (world: World, course: Course): LessonCourseStats => {
  const lessons = lessonsOf(world, course);
  const paid = lessons.filter(({ paymentStatus }) => paymentStatus === LessonPaymentStatus.Paid);
  const sum = (some: LessonRecord[]) => some.reduce((total, { price }) => total + price, 0);
  const month = world.clock.now().format('YYYY-MM');
  return {
    totalIncome: sum(paid),
    incomeThisMonth: sum(paid.filter(({ date }) => date.startsWith(month))),
    totalLessonsCount: lessons.length,
    conductedLessonsCount: lessons.filter((lesson) => isOver(world, lesson)).length,
    prepaidLessonsCount: paid.filter((lesson) => !isOver(world, lesson)).length,
    unpaidLessonsCount: lessons.filter(({ paymentStatus }) => paymentStatus === LessonPaymentStatus.ToBePaid).length,
  };
};

export const toLessonCourseFull = (world: World, course: Course): LessonCourseFull => ({
  ...toLessonCourse(world, course),
  contacts: course.contacts.map(({ isConfirmed, ...contact }) => ({ ...contact, lessonCourseId: course.id })),
  stats: toStats(world, course),
});

export const toLesson = (world: World, lesson: LessonRecord): Lesson => {
  const course = byId(world.courses, lesson.courseId);
  return {
    id: lesson.id,
    course: toLessonCourse(world, course),
    date: toWireDay(lesson.date),
    timeFrom: lesson.timeFrom,
    timeTo: lesson.timeTo,
    isRegular: lesson.seriesId !== null,
    regularTill: lesson.regularTill && toWireDay(lesson.regularTill),
    price: lesson.price,
    paymentStatus: lesson.paymentStatus,
    hometask: lesson.hometask,
    attachments: lesson.attachments,
    subjectName: byId(world.subjects, course.subjectId).name,
  };
};

export const toClientLesson = (world: World, lesson: LessonRecord): ClientLesson => {
  const course = byId(world.courses, lesson.courseId);
  return {
    id: lesson.id,
    lessonCourseId: course.id,
    teacherFullName: nameAfterWith(byId(world.people, course.teacherId)),
    subjectName: byId(world.subjects, course.subjectId).name,
    date: toWireDay(lesson.date),
    timeFrom: lesson.timeFrom,
    timeTo: lesson.timeTo,
    price: lesson.price,
    paymentStatus: lesson.paymentStatus,
    hometask: lesson.hometask,
    attachments: lesson.attachments,
  };
};

/** A client may review a teacher once lessons have begun. */
export const reviewPermissionOf = (world: World, course: Course, person: Person) => {
  const { Denied, Allowed, AlreadyDone } = TReviewRequestPermission;
  if (reviewOf(world, course, person)) return AlreadyDone;
  return lessonsOf(world, course).some((lesson) => isOver(world, lesson)) ? Allowed : Denied;
};

const reviewOf = ({ reviews }: World, { teacherId }: Course, { id }: Person) =>
  reviews.find((review) => review.teacherId === teacherId && review.clientId === id);

export const toClientLessonCourse = (world: World, course: Course, person: Person): ClientLessonCourseData => {
  const teacher = byId(world.people, course.teacherId);
  const review = reviewOf(world, course, person);
  return {
    id: course.id,
    teacherId: course.teacherId,
    orderId: course.orderId,
    teacherName: [teacher.firstName, teacher.patrName].filter(Boolean).join(' '),
    teacherFullName: fullNameOf(teacher),
    teacherPhone: teacher.phoneNumber,
    teacherPhotoPath: addressOf(world, teacher.photo),
    subject: { name: byId(world.subjects, course.subjectId).name },
    lessonDescription: lessonsOf(world, course).length ? 'Индивидуальные занятия' : '',
    review: review ? toClientReview(review) : null,
    reviewPermission: { permission: reviewPermissionOf(world, course, person) },
  };
};

/** The invitation to a course that the person has not confirmed yet. */
export const toClientInvite = (world: World, course: Course, person: Person): ClientInvite => {
  const teacher = byId(world.people, course.teacherId);
  return {
    userContactId: contactOf(course, person)?.id ?? 0,
    teacherName: nameAfterWith(teacher),
    teacherPhotoPathSquare: addressOf(world, teacher.photoSquare),
  };
};

export const toTimeFrame = ({ teacherId, date, ...event }: EventRecord): TimeFrame => ({
  ...event,
  date: toWireDay(date),
});
