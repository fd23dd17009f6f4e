import type {
  ApiEnvelope,
  ClientInvite,
  ClientLesson,
  ClientLessonCourseData,
  ClientLessonsSearch,
  ClientReviewBody,
  Complaint,
  CreatedPayment,
  PaymentSettings,
  PaymentState,
  UserInfo,
} from './records';
import { type RequestSettings, requestNew } from './request';
import { doneOrThrow, listOrThrow, parsedOrThrow, withoutReply, withStatus } from './wrapper';

export { ComplaintObjectType } from './records';

/* Courses */

/** An empty list asks for all courses. */
export const getLessonCoursesForClient = (ids: readonly number[] = [], requestSettings?: RequestSettings) =>
  requestNew<ClientLessonCourseData[]>({ url: '/api/client/lessonCourses', queryParams: { ids }, requestSettings });

export const getLessonCoursesForClientMW = listOrThrow(
  getLessonCoursesForClient,
  withStatus('Произошла ошибка при загрузке репетиторов.'),
);

export const getClientLessonCourse = ({ orderId }: { orderId: number }, requestSettings?: RequestSettings) =>
  requestNew<ClientLessonCourseData>({ url: '/api/client/lessonCourse', queryParams: { orderId }, requestSettings });

export const getClientLessonCourseMW = doneOrThrow(
  getClientLessonCourse,
  withStatus('Произошла ошибка при загрузке курса урока.'),
);

/* Lessons */

export const searchLessonIdsForClient = ({ teacherIds, dateFrom, dateTo, maxResults, unpaid }: ClientLessonsSearch) =>
  requestNew<number[]>({
    url: '/api/client/searchLessons',
    queryParams: {
      teacherIds: teacherIds ?? [],
      ...(dateFrom && { dateFrom }),
      ...(dateTo && { dateTo }),
      ...(maxResults && { maxResults }),
      ...(unpaid !== undefined && { unpaid }),
    },
  });

export const searchLessonIdsForClientMW = listOrThrow(
  searchLessonIdsForClient,
  'Произошла ошибка при поиске id уроков для клиента',
);

export const getLessonsForClient = (ids: readonly number[]) =>
  requestNew<ClientLesson[]>({ url: '/api/client/lessons', queryParams: { ids } });

const loadLessons = listOrThrow(getLessonsForClient, 'Произошла ошибка при загрузке уроков для клиента');

/** No ids need no request. */
export const getLessonsForClientMW = async (ids: readonly number[]) => (ids.length ? loadLessons(ids) : []);

/* Invitations */

export const getInvitesForUser = (requestSettings?: RequestSettings) =>
  requestNew<ClientInvite[]>({ url: '/api/invite/getInvitesForUser', requestSettings });

export const getInvitesForUserMW = listOrThrow(
  getInvitesForUser,
  'Произошла ошибка при загрузке приглашений пользователя',
);

export const acceptClientInvite = (answer: { invite: ClientInvite }, requestSettings?: RequestSettings) =>
  requestNew<UserInfo>({ url: '/api/invite/acceptClientInvite', method: 'POST', body: answer, requestSettings });

export const acceptClientInviteMW = doneOrThrow(acceptClientInvite, 'Ошибка принятия приглашения');

export const declineInvite = (answer: { invite: ClientInvite }, requestSettings?: RequestSettings) =>
  requestNew({ url: '/api/invite/decline', method: 'POST', body: answer, requestSettings });

export const declineInviteMW = withoutReply(doneOrThrow(declineInvite, 'Произошла ошибка отказа от приглашения'));

/* Reviews and complaints */

export const createClientReview = (review: ClientReviewBody, requestSettings?: RequestSettings) =>
  requestNew<ApiEnvelope>({ url: '/api/client/review', method: 'POST', body: review, requestSettings });

/** A goal that the client did not rate, 0 in the form, travels as null. */
export const createClientReviewMW = parsedOrThrow(
  (review: ClientReviewBody, requestSettings?: RequestSettings) =>
    createClientReview({ ...review, goalAchievement: review.goalAchievement || null }, requestSettings),
  withStatus(
    'При отправке отзыва произошла ошибка. Пожалуйста, повторите попытку. Если ошибка повторится, обратитесь в поддержку.',
  ),
);

export const createComplaint = (complaint: Complaint) =>
  requestNew({ url: '/api/complaint', method: 'POST', body: complaint });

export const createComplaintMW = withoutReply(doneOrThrow(createComplaint, 'Произошла ошибка при создании жалобы'));

/* Payment for lessons, in the steps of the balance's refill */

export const getLessonsForPayment = ({ lessonIds }: { lessonIds: readonly number[] }) =>
  requestNew<ClientLesson[]>({ url: '/api/payments/lessons', queryParams: { ids: lessonIds } });

export const getLessonPaymentSettings = () =>
  requestNew<PaymentSettings>({ url: '/api/payments/lessons/yookassa/settings' });

export const createLessonPayment = (payment: object) =>
  requestNew<ApiEnvelope<CreatedPayment>>({
    url: '/api/payments/lessons/yookassa/create',
    method: 'POST',
    body: payment,
  });

export const getLessonPayment = ({ paymentId }: { paymentId: string }) =>
  requestNew<ApiEnvelope<PaymentState>>({
    url: '/api/payments/lessons/yookassa/getPayment',
    queryParams: { paymentId },
  });
