import type { Attachment, Lesson, LessonCourse } from '../../../api';
import { DAY_END, keepChanges, MINUTE } from '../../../app/utils';
import { LessonPaymentStatus } from '../../../enums';
import type { PickedFile } from '../../../platform/filePicker.types';

/** What the form is filled from: a stored lesson, which has an id, or what is known of a new one. */
export type GivenLesson = Partial<Lesson>;

export type LessonTime = {
  /** As it was loaded, or the local midnight without a zone; empty until a day is chosen. */
  date: string;
  /** Times of day in milliseconds; 0 is not set. */
  timeFrom: number;
  timeTo: number;
  /** Repeats every week until the day of `regularTill`. */
  isRegular: boolean;
  regularTill: string;
};

/** A picked file that the next save sends. */
export type WaitingFile = { id: number; file: PickedFile };

/** What is wrong, field by field. */
export type LessonValidity = { lessonCourse?: string; date?: string; time?: string; price?: string };

export type EditLessonState = {
  saveLessonRequest: boolean;
  deleteLessonRequest: boolean;
  /** The chosen pupil. */
  lessonCourse?: LessonCourse;
  /** The pupil may still be changed. */
  lessonCourseEditable: boolean;
  lesson?: GivenLesson;
  lessonTime?: LessonTime;
  hometask: string;
  attachments: Attachment[];
  notUploadedAttachments: WaitingFile[];
  /** The menu that asks where a file comes from, on phones. */
  attachDocumentMenuVisibility: boolean;
  price: number;
  paymentStatus: LessonPaymentStatus;
  /** The whole record of the pupil is being loaded, and a stored lesson as it is now. */
  requestLessonCourse: boolean;
  requestLessonCourseError: boolean;
  /** The lesson has been deleted. */
  isMissing: boolean;
  validity: LessonValidity;
};

export const editLessonInitialState: EditLessonState = {
  saveLessonRequest: false,
  deleteLessonRequest: false,
  lessonCourse: undefined,
  lessonCourseEditable: true,
  lesson: undefined,
  lessonTime: undefined,
  hometask: '',
  attachments: [],
  notUploadedAttachments: [],
  attachDocumentMenuVisibility: false,
  price: 0,
  paymentStatus: LessonPaymentStatus.None,
  requestLessonCourse: true,
  requestLessonCourseError: false,
  isMissing: false,
  validity: { lessonCourse: '', date: '', time: '', price: '' },
};

export const isStored = (lesson?: GivenLesson): lesson is Lesson => lesson?.id !== undefined;

/** The clock shows the day's end as 00:00, which would look like an end before the start. */
export const toShownEnd = (timeTo: number) => (timeTo === DAY_END ? DAY_END - MINUTE : timeTo);

/** The form as the record fills it. */
export const getFormOf = (lesson: GivenLesson): EditLessonState => {
  const { course, date, timeFrom, timeTo, isRegular, regularTill, hometask, attachments, price, paymentStatus } =
    lesson;
  return {
    ...editLessonInitialState,
    requestLessonCourse: false,
    lesson,
    lessonCourse: course,
    lessonCourseEditable: !course,
    lessonTime: {
      date: date || '',
      timeFrom: timeFrom || 0,
      timeTo: toShownEnd(timeTo || 0),
      isRegular: isRegular || false,
      regularTill: regularTill || '',
    },
    hometask: hometask || '',
    attachments: attachments || [],
    price: price ?? course?.lessonPrice ?? 0,
    paymentStatus: paymentStatus || LessonPaymentStatus.None,
  };
};

/** The form as the record fills it, with what has been entered since it was as `before`. What has been paid keeps its price. */
export const renewForm = <Form extends EditLessonState>(lesson: Lesson, before: EditLessonState, now: Form): Form => {
  const stored = getFormOf(lesson);
  const { attachments, price, paymentStatus } = stored;
  return {
    ...now,
    ...keepChanges(stored, before, now, [['price', 'paymentStatus']]),
    lesson,
    attachments,
    ...(paymentStatus === LessonPaymentStatus.Paid && { price, paymentStatus }),
  };
};
