import {
  type ApiEnvelope,
  type ClientLesson,
  type Lesson,
  type LessonsOfPeriod,
  type NewLesson,
  type NewTimeFrame,
  type SchedulePeriod,
  type TimeFrame,
  TimeFrameType,
  type TinyLesson,
} from './records';
import { type RequestSettings, requestNew } from './request';
import { doneOrThrow, listOrThrow, parsedOrThrow } from './wrapper';

export { TimeFrameType };

type OfCourse = { lessonCourseId: number };

/* Lessons */

export const getLessons = ({ dateFrom, dateTo }: SchedulePeriod) =>
  requestNew<LessonsOfPeriod>({ url: '/api/teacher/lessons', queryParams: { start: dateFrom, end: dateTo } });

export const getLessonsMW = parsedOrThrow(getLessons, 'Произошла ошибка при загрузке уроков');

export const getLessonsByIds = ({ ids }: { ids: number[] }) =>
  requestNew<Lesson[]>({ url: '/api/teacher/lessonsByIds', queryParams: { ids } });

export const getLessonsByIdsMW = listOrThrow(getLessonsByIds, 'Ошибка при загрузке уроков');

export const getTinyLessons = ({ lessonCourseId }: OfCourse) =>
  requestNew<TinyLesson[]>({ url: '/api/teacher/lessons/tiny', queryParams: { lessonCourseId } });

export const getTinyLessonsMW = listOrThrow(getTinyLessons, 'Ошибка при загрузке уроков');

const withSeriesEnd = <Data extends NewLesson>(lesson: Data) => ({
  ...lesson,
  regularTill: lesson.regularTill || null,
});

export const createLesson = ({ lesson }: { lesson: NewLesson }) =>
  requestNew<ApiEnvelope<Lesson>>({ url: '/api/teacher/Lessons', method: 'POST', body: withSeriesEnd(lesson) });

export const createLessonMW = parsedOrThrow(createLesson, 'Произошла ошибка при создании урока');

export const editLesson = ({ lesson }: { lesson: Lesson }) =>
  requestNew<ApiEnvelope<Lesson>>({
    url: `/api/teacher/Lessons/${lesson.id}`,
    method: 'PUT',
    body: withSeriesEnd(lesson),
  });

export const editLessonMW = parsedOrThrow(editLesson, 'Произошла ошибка при редактировании урока');

/** `deleteFollowing` also removes the later lessons of the weekly series. */
export const deleteLesson = ({ id, deleteFollowing }: { id: number; deleteFollowing: boolean }) =>
  requestNew<ApiEnvelope>({ url: `/api/teacher/Lessons/${id}?deleteFollowing=${deleteFollowing}`, method: 'DELETE' });

export const deleteLessonMW = parsedOrThrow(deleteLesson, 'Произошла ошибка при удалении урока');

/* Payment of lessons */

export const getUnpaidLessons = ({ lessonCourseId }: OfCourse) =>
  requestNew<Lesson[]>({ url: '/api/teacher/lessons/unpaid', queryParams: { lessonCourseId } });

export const getUnpaidLessonsForTeacherMW = listOrThrow(
  getUnpaidLessons,
  'Ошибка при запросе неоплаченных уроков для репетитора',
);

export const getUnpaidLessonsForClient = ({ lessonCourseId }: OfCourse, requestSettings?: RequestSettings) =>
  requestNew<ClientLesson[]>({ url: '/api/client/lessons/unpaid', queryParams: { lessonCourseId }, requestSettings });

export const getUnpaidLessonsForClientMW = listOrThrow(
  getUnpaidLessonsForClient,
  'Ошибка при запросе неоплаченных уроков для клиента',
);

/** Sends a text message with a link for paying the lessons. */
export const sendPaymentLink = ({ lessonIds, phoneNumber }: { lessonIds: number[]; phoneNumber: string }) =>
  requestNew({
    url: '/api/teacher/lessons/sendPaymentLink',
    queryParams: { lessonIds, phoneNumber: encodeURIComponent(phoneNumber) },
  });

export const sendPaymentLinkMW = doneOrThrow(sendPaymentLink, 'Ошибка при отправке ссылки на оплату уроков через СМС');

/* One-time events */

export const getTimeFrames = ({ dateFrom, dateTo }: SchedulePeriod) =>
  requestNew<TimeFrame[]>({ url: '/api/teacher/timeFrames', queryParams: { dateFrom, dateTo } });

export const getTimeFramesMW = listOrThrow(getTimeFrames, 'Ошибка при загрузке событий');

const EVENT = '/api/teacher/timeFrames/oneTimeThing';

export const createOneTimeThing = (event: NewTimeFrame) =>
  requestNew<TimeFrame>({ url: EVENT, method: 'POST', body: event });

export const createOneTimeThingMW = doneOrThrow(
  (event: Omit<NewTimeFrame, 'timeFrameType'> & Partial<NewTimeFrame>) =>
    createOneTimeThing({ ...event, timeFrameType: TimeFrameType.OneTimeThing }),
  'Произошла ошибка при создании события',
);

export const editOneTimeThing = (event: TimeFrame) => requestNew<TimeFrame>({ url: EVENT, method: 'PUT', body: event });

export const editOneTimeThingMW = doneOrThrow(editOneTimeThing, 'Ошибка при редактировании события');

export const deleteOneTimeThing = (id: number) => requestNew({ url: `${EVENT}?timeFrameId=${id}`, method: 'DELETE' });

export const deleteOneTimeThingMW = doneOrThrow(
  ({ id }: { id: number }) => deleteOneTimeThing(id),
  'Ошибка при удалении события',
);
