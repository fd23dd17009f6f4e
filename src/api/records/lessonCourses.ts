import type { NamedItem } from './reference';

/** Two of them, the order's and the client's, cannot be edited. */
export enum UserContactType {
  LessonCourseStudent = 1,
  LessonCourseOrder = 2,
  /** Added by the teacher. */
  LessonCourseAdditional = 3,
  LessonCourseClient = 4,
}

export enum ActionPermissionCode {
  Denied = 0,
  Allowed = 1,
  AllowedWithLimitation = 2,
  AlreadyDone = 3,
}

/** Somebody who can see and pay the lessons of a course. */
export type UserContact = {
  /** 0 until it is saved. */
  id: number;
  lessonCourseId: number;
  contactType: UserContactType;
  /** The teacher's name for the contact, shown in place of `name`. */
  alias: string;
  name: string;
  phoneNumber: string;
  email: string;
};

export type LessonCourseStats = {
  totalIncome: number;
  incomeThisMonth: number;
  totalLessonsCount: number;
  conductedLessonsCount: number;
  prepaidLessonsCount: number;
  unpaidLessonsCount: number;
};

/** A teacher's course with one pupil. */
export type LessonCourse = {
  id: number;
  /** None for a pupil whom the teacher added. */
  orderId: number | null;
  studentName: string;
  studentPhone: string | number;
  /** The teacher's own name for the pupil, shown in place of `studentName`. */
  teacherComments: string | null;
  /** The teacher's private note. */
  teacherNotes: string | null;
  subject: NamedItem;
  color: { hex: string; lighterColorHex: string };
  /** False once the course is finished. */
  isActive: boolean;
  isSuspended: boolean;
  suspendTillDate: string | null;
  lastLessonDate: string | null;
  nextLessonDate: string | null;
  lessonPrice: number;
  /** Lessons are paid one by one. */
  isPaymentPerLessonRequired: boolean;
};

export type LessonCourseFull = LessonCourse & { contacts: UserContact[]; stats: LessonCourseStats };

export type NewLessonCourse = { firstName: string; lastName: string; phoneNumber: string; subjectId: number };

/** Only the fields to change. */
export type LessonCourseChange = { id: number } & Partial<Pick<LessonCourse, 'teacherComments' | 'teacherNotes'>>;

export type LessonCourseSuspension = { id: number; suspendTillDate: string };
