import {
  type ApiEnvelope,
  createLessonMW,
  editLessonMW,
  getLessonsByIdsMW,
  getLessonsMW,
  type Lesson,
  type LessonCourse,
  type NewLesson,
  uploadHometaskAttachmentsMW,
} from '../../../api';
import { readDay, toDayText } from '../../../app/utils';
import { LessonPaymentStatus } from '../../../enums';
import { lookBeforeFailing } from '../../../services';
import { type EditLessonState, isStored, type LessonTime, type WaitingFile } from './state';

/** A form in which a pupil and a time have been chosen. */
export type ValidForm = EditLessonState & { lessonCourse: LessonCourse; lessonTime: LessonTime };

type Stored = Pick<ApiEnvelope<Lesson>, 'success' | 'result' | 'errorMessage'>;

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

/** Among the lessons of its day: one with all that was entered. */
const findCreated = async ({ date, course, timeFrom, timeTo, price, hometask }: NewLesson) => {
  const day = readDay(date);
  const { lessons } = await getLessonsMW({ dateFrom: toDayText(day), dateTo: toDayText(day.add(1, 'day')) });
  const result = lessons.find(
    (lesson) =>
      toDayText(lesson.date) === toDayText(day) &&
      lesson.course.id === course.id &&
      lesson.timeFrom === timeFrom &&
      lesson.timeTo === timeTo &&
      lesson.price === price &&
      lesson.hometask === hometask,
  );
  return result && { success: true, result, errorMessage: '' };
};

/** A time that is taken may be taken by this very lesson. */
const create = (lesson: NewLesson) =>
  lookBeforeFailing<Stored>({
    call: () => createLessonMW({ lesson }),
    mayBeDone: ({ success }) => !success,
    find: () => findCreated(lesson),
  });

export const sendLesson = (form: ValidForm): Promise<Stored> => {
  const { lesson } = form;
  const body = toBody(form);
  return isStored(lesson) ? editLessonMW({ lesson: { ...lesson, ...body } }) : create(body);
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
