import {
  createLessonMW,
  deleteLessonMW,
  editLessonMW,
  getLessonsByIdsMW,
  getTinyLessonsMW,
  type Lesson,
  type LessonCourse,
  type NewLesson,
  uploadHometaskAttachmentsMW,
} from '../../../api';
import { dayjs } from '../../../app/dates';
import { calcSumOfDateAndTime, readDay, toDayText } from '../../../app/utils';
import { LessonPaymentStatus } from '../../../enums';
import { asDeleted, lookBeforeFailing } from '../../../services';
import { type Created, createOnce, createSendOnce } from '../../createOnce';
import { type EditLessonState, isStored, type LessonTime, toShownEnd, type WaitingFile } from './state';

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

/** The id of the lesson at this time, and then of each later week's lesson of its series; undefined where there is none. */
const findWeeks = async ({ course, date, timeFrom, isRegular, regularTill }: NewLesson) => {
  const day = readDay(date);
  const laterWeeks = isRegular && regularTill ? readDay(regularTill).diff(day, 'week') : 0;
  const lessons = await getTinyLessonsMW({ lessonCourseId: course.id });
  const ids = new Map(lessons.map(({ id, dateFrom }) => [dayjs(dateFrom).valueOf(), id]));
  return Array.from({ length: laterWeeks + 1 }, (_, week) =>
    ids.get(calcSumOfDateAndTime(toDayText(day.add(week, 'week')), timeFrom)),
  );
};

const isAsEntered =
  ({ timeTo, price, hometask }: NewLesson) =>
  (lesson: Lesson) =>
    lesson.timeTo === timeTo && lesson.price === price && lesson.hometask === hometask;

/** The lesson, if it is there with all that was entered, and each other one of its series, too. */
const findCreated = async (entered: NewLesson) => {
  const weeks = await findWeeks(entered);
  const ids = weeks.filter((id) => id !== undefined);
  if (ids.length < weeks.length) return undefined;
  const lessons = await getLessonsByIdsMW({ ids });
  const created = lessons.filter(isAsEntered(entered));
  return created.length === ids.length ? created.find(({ id }) => id === ids[0]) : undefined;
};

/** The lesson, if it is there as it was sent. */
const findEdited = async (sent: Lesson) => {
  const [lesson] = await getLessonsByIdsMW({ ids: [sent.id] });
  const isThere =
    lesson &&
    toDayText(lesson.date) === toDayText(sent.date) &&
    lesson.timeFrom === sent.timeFrom &&
    isAsEntered(sent)(lesson);
  return isThere ? { success: true, result: lesson, errorMessage: '' } : undefined;
};

export const createLessonSending = () => {
  const createLesson = createOnce();
  return (form: ValidForm): Promise<Created<Lesson>> => {
    const { lesson } = form;
    const body = toBody(form);
    if (!isStored(lesson)) {
      return createLesson({
        deed: JSON.stringify(body),
        known: undefined,
        call: () => createLessonMW({ lesson: body }),
        // A time that is taken may be taken by this very lesson.
        find: () => findCreated(body),
      });
    }
    // An end at midnight is only shown a minute earlier.
    const timeTo = body.timeTo === toShownEnd(lesson.timeTo) ? lesson.timeTo : body.timeTo;
    const edited = { ...lesson, ...body, timeTo };
    return lookBeforeFailing<Created<Lesson>>({
      call: () => editLessonMW({ lesson: edited }),
      mayBeDone: () => false,
      find: () => findEdited(edited),
    });
  };
};

/** `deleteFollowing` also deletes the later lessons of its weekly series. */
export const removeLesson = (lesson: Lesson, deleteFollowing: boolean) =>
  deleteLessonMW({ id: lesson.id, deleteFollowing }).catch(async (error) => {
    const answer = asDeleted(error);
    // It may have been deleted alone before.
    if (deleteFollowing && (await findWeeks(lesson)).slice(1).some(Boolean)) throw error;
    return answer;
  });

/** Sends files to one lesson. Those that failed stay with the form, and are sent again from there. */
export const createFileSending = () => {
  const sendOnce = createSendOnce<readonly string[]>();
  /** The names of the lesson's files, but for those that failed and may be there all the same. */
  let present: string[] | undefined;

  /**
   * Sends the files one after another; one that fails does not stop those behind it. Gives the lesson with its new files,
   * and the first failure.
   */
  return async (lesson: Lesson, files: WaitingFile[], onStored: (file: WaitingFile) => void) => {
    const failures: unknown[] = [];
    present ??= lesson.attachments.map(({ name }) => name);
    /** Two files may have one name: there must be one more of it. */
    const findSent = async (sent: string, known: readonly string[]) => {
      const [stored] = await getLessonsByIdsMW({ ids: [lesson.id] });
      const count = (names: readonly string[] = []) => names.filter((name) => name === sent).length;
      return count(stored?.attachments.map(({ name }) => name)) > count(known) ? [] : undefined;
    };
    for (const waiting of files) {
      const { file } = waiting;
      try {
        await sendOnce({
          deed: waiting,
          known: present,
          call: () => uploadHometaskAttachmentsMW({ lessonId: lesson.id, attachments: [file] }),
          find: (known) => findSent(file.name, known),
        });
        present.push(file.name);
        onStored(waiting);
      } catch (error) {
        failures.push(error);
      }
    }
    if (!failures.length) present = undefined;
    const isAnyStored = failures.length < files.length;
    const [stored = lesson] = isAnyStored ? await getLessonsByIdsMW({ ids: [lesson.id] }) : [];
    return { stored, failure: failures[0] };
  };
};
