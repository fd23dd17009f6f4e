import {
  createLessonMW,
  editLessonMW,
  getLessonsByIdsMW,
  type Lesson,
  type LessonCourse,
  type NewLesson,
  uploadHometaskAttachmentsMW,
} from '../../../api';
import { LessonPaymentStatus } from '../../../enums';
import { type EditLessonState, isStored, type LessonTime, type WaitingFile } from './state';

/** A form in which a pupil and a time have been chosen. */
export type ValidForm = EditLessonState & { lessonCourse: LessonCourse; lessonTime: LessonTime };

/** The server works out the payment's status by itself, and files travel by calls of their own. */
const toBody = ({ lessonTime, lessonCourse, price, paymentStatus, hometask }: ValidForm): NewLesson => ({
  date: lessonTime.date,
  timeFrom: lessonTime.timeFrom,
  timeTo: lessonTime.timeTo,
  course: lessonCourse,
  isRegular: lessonTime.isRegular,
  regularTill: lessonTime.regularTill,
  price: paymentStatus === LessonPaymentStatus.Free ? 0 : price,
  paymentStatus: LessonPaymentStatus.None,
  hometask,
  attachments: [],
});

export const sendLesson = (form: ValidForm) => {
  const { lesson } = form;
  const body = toBody(form);
  return isStored(lesson) ? editLessonMW({ lesson: { ...lesson, ...body } }) : createLessonMW({ lesson: body });
};

/**
 * Sends the files one after another; one that fails does not stop those behind it. Gives the lesson with its new files,
 * and the first failure.
 */
export const sendFiles = async (lesson: Lesson, files: WaitingFile[], onStored: (file: WaitingFile) => void) => {
  const failures: unknown[] = [];
  for (const waiting of files) {
    try {
      await uploadHometaskAttachmentsMW({ lessonId: lesson.id, attachments: [waiting.file] });
      onStored(waiting);
    } catch (error) {
      failures.push(error);
    }
  }
  const isAnyStored = failures.length < files.length;
  const [stored = lesson] = isAnyStored ? await getLessonsByIdsMW({ ids: [lesson.id] }) : [];
  return { stored, failure: failures[0] };
};
