import type { LessonPaymentStatus, TReviewRequestPermission } from '../../enums';
import type { Attachment } from './schedule';
import type { ClientReviewData } from './teacherSearch';

export enum ComplaintObjectType {
  Teacher = 2,
  Review = 6,
}

export type Complaint = { objectType: ComplaintObjectType; objectId: number; comments: string; reason: string };

/** A teacher asks the client to confirm that they study together. */
export type ClientInvite = { userContactId: number; teacherName: string; teacherPhotoPathSquare: string };

/** The grades go from 1 to 5. */
export type ClientReviewBody = {
  teacherId: number;
  orderId: number;
  teacherCommunicationSkills: number;
  teacherPunctuality: number;
  teachingSkills: number;
  /** Null when the client chose not to rate it. */
  goalAchievement: number | null;
  review: string;
};

/** The client's course with one teacher. */
export type ClientLessonCourseData = {
  id: number;
  teacherId: number;
  /** The order that the course came from; a review needs it. */
  orderId: number | null;
  teacherName: string;
  teacherFullName: string;
  teacherPhone: string;
  teacherPhotoPath: string;
  subject: { name: string };
  lessonDescription: string;
  review: ClientReviewData | null;
  reviewPermission: { permission: TReviewRequestPermission };
};

/** A lesson as the client sees it. */
export type ClientLesson = {
  id: number;
  lessonCourseId: number | null;
  teacherFullName: string;
  subjectName: string;
  /** The day at midnight with a "Z": the digits are the day in every time zone. */
  date: string;
  /** Milliseconds after midnight, as the end. */
  timeFrom: number;
  timeTo: number;
  price: number;
  paymentStatus: LessonPaymentStatus;
  hometask: string;
  attachments: Attachment[];
};

export type ClientLessonsSearch = {
  /** Empty for all teachers. */
  teacherIds?: number[] | null;
  /** "YYYY-MM-DDTHH:mm:ss.SSS", as the next. */
  dateFrom?: string | null;
  dateTo?: string | null;
  maxResults?: number | null;
  unpaid?: boolean | null;
};
