import type {
  ApiEnvelope,
  LessonCourse,
  LessonCourseChange,
  LessonCourseFull,
  LessonCourseSuspension,
  NewLessonCourse,
  UserContact,
} from './records';
import { type RequestResult, type RequestSettings, requestNew } from './request';
import { doneOrThrow, listOrThrow, parsedOrThrow, withStatus } from './wrapper';

export { ActionPermissionCode, UserContactType } from './records';

type ById = { id: number };

/** True for the active courses, false for the finished ones, null for all. */
type Activity = { isActive: boolean | null };

export const getLessonCoursesForTeacher = ({ isActive }: Activity, requestSettings?: RequestSettings) =>
  requestNew<LessonCourse[]>({ url: '/api/teacher/LessonCourses/', queryParams: { isActive }, requestSettings });

export const getLessonCoursesForTeacherMW = listOrThrow(
  getLessonCoursesForTeacher,
  withStatus('Произошла ошибка при загрузке клиентов.'),
);

export const getLessonCourses = ({ isActive }: Activity) =>
  requestNew<LessonCourse[]>({ url: '/api/teacher/LessonCourses/', queryParams: { isActive } });

export const getLessonCoursesMW = listOrThrow(getLessonCourses, 'Произошла ошибка при запросе лессон-курсов');

export const getLessonCourseFull = ({ lessonCourseId }: { lessonCourseId: number }) =>
  requestNew<LessonCourseFull>({ url: '/api/teacher/lessonCourses/full', queryParams: { lessonCourseId } });

export const getLessonCourseFullMW = parsedOrThrow(
  getLessonCourseFull,
  'Ошибка при запросе полного LessonCourse',
  ({ id }) => !!id,
);

export const createLessonCourse = (pupil: NewLessonCourse) =>
  requestNew<ApiEnvelope<LessonCourse>>({ url: '/api/teacher/lessonCourses', method: 'POST', body: pupil });

export const createLessonCourseMW = parsedOrThrow(createLessonCourse, 'Произошла ошибка создания ученика');

export const editLessonCourse = ({ lessonCourse }: { lessonCourse: LessonCourseChange }) =>
  requestNew<ApiEnvelope>({ url: '/api/teacher/lessonCourses/update', method: 'POST', body: lessonCourse });

export const editLessonCourseMW = parsedOrThrow(editLessonCourse, 'Произошла ошибка при сохранении данных ученика');

/* Pausing and finishing */

export const suspendTeacherLessonCourse = (suspension: LessonCourseSuspension) =>
  requestNew({ url: `/api/teacher/LessonCourses/${suspension.id}/suspend`, method: 'POST', body: suspension });

export const suspendTeacherLessonCourseMW = doneOrThrow(suspendTeacherLessonCourse, 'Ошибка приостановки занятий');

export const unsuspendTeacherLessonCourse = ({ id }: ById) =>
  requestNew({ url: `/api/teacher/LessonCourses/${id}/unsuspend` });

export const unsuspendTeacherLessonCourseMW = doneOrThrow(unsuspendTeacherLessonCourse, 'Ошибка возобновления занятий');

export const deactivateTeacherLessonCourse = ({ id }: ById) =>
  requestNew({ url: `/api/teacher/LessonCourses/${id}/deactivate`, method: 'POST' });

export const deactivateTeacherLessonCourseMW = doneOrThrow(
  deactivateTeacherLessonCourse,
  'Ошибка при завершении занятий',
);

export const activateTeacherLessonCourse = ({ id }: ById) =>
  requestNew({ url: `/api/teacher/LessonCourses/${id}/activate` });

export const activateTeacherLessonCourseMW = doneOrThrow(
  activateTeacherLessonCourse,
  'Ошибка при возобновлении занятий',
);

/* People who see and pay the lessons */

const withParams = (message: string) => (response: RequestResult, params: object) =>
  new Error(message, { cause: { params, response } });

export const saveTeacherLessonCourseUserContact = ({ userContact }: { userContact: UserContact }) =>
  requestNew<ApiEnvelope<UserContact>>({
    url: '/api/teacher/lessonCourses/userContact',
    method: 'POST',
    body: userContact,
  });

export const saveTeacherLessonCourseUserContactMW = parsedOrThrow(
  saveTeacherLessonCourseUserContact,
  withParams('Произошла ошибка сохранения контакта'),
);

export const deleteTeacherLessonCourseUserContact = ({ id }: ById) =>
  requestNew<ApiEnvelope>({ url: '/api/teacher/lessonCourses/userContact', method: 'DELETE', body: { id } });

export const deleteTeacherLessonCourseUserContactMW = parsedOrThrow(
  deleteTeacherLessonCourseUserContact,
  withParams('Произошла ошибка удаления контакта'),
);
