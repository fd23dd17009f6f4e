import type { LessonPaymentStatus } from '../../enums';
import type { LessonCourse } from './lessonCourses';

/** A file of homework. */
export type Attachment = {
  id: number;
  name: string;
  /** A full address, or a path on the API's host. */
  url: string;
  mimeType: string;
};

export type Lesson = {
  id: number;
  course: LessonCourse;
  /** The day at midnight with a "Z": the digits are the day in every time zone. */
  date: string;
  /** Milliseconds after midnight, as the end. */
  timeFrom: number;
  timeTo: number;
  /** Repeats every week until `regularTill`. */
  isRegular: boolean;
  regularTill: string | null;
  price: number;
  paymentStatus: LessonPaymentStatus;
  hometask: string;
  attachments: Attachment[];
  subjectName: string;
};

export type NewLesson = Omit<Lesson, 'id' | 'subjectName'>;

export type LessonsOfPeriod = { lessons: Lesson[] };

/** The start is a local moment. */
export type TinyLesson = { id: number; dateFrom: string };

export type SchedulePeriod = { dateFrom: string; dateTo: string };

export enum TimeFrameType {
  FreeTime = 1,
  OneTimeThing = 2,
}

/** An entry in the schedule that is not a lesson. */
export type TimeFrame = {
  id: number;
  /** The local day at midnight with a "Z" that does not mean UTC. */
  date: string;
  timeFrom: number;
  timeTo: number;
  description: string;
  timeFrameType: TimeFrameType;
};

export type NewTimeFrame = Omit<TimeFrame, 'id'>;
