/*
 * Builds the HTTP calls a teacher's session makes about orders, requests for them, reports and its
 * own profile, and gives each call a throwing form. A plain function describes one request through
 * requestNew and returns its raw result; the MW constant after it wraps that function with a
 * failure message. The wrapper follows the reply type: listOrThrow for arrays, parsedOrThrow for
 * one object or envelope, doneOrThrow where the request names no type. No state is kept here, so
 * callers carry ids between calls: from searchOrders to getNewOrders, and from
 * getMyOrderIdsForTeacher to getMyOrdersForTeacherByIds.
 */
import type {
  ApiEnvelope,
  AppointedOrderContact,
  MyInfo,
  MyOrderForTeacher,
  NewOrderForTeacher,
  NewTeacherRequest,
  RemoteOrdersFilter,
  ReportHistoryItem,
  ReportOption,
  ReportSendResult,
  TeacherRequest,
  TeacherRequestsQuery,
} from './records';
import { requestNew } from './request';
import { doneOrThrow, listOrThrow, parsedOrThrow, withId, withResult, withStatus } from './wrapper';

export {
  ReportFieldDataType,
  ReportFieldType,
  ReportFieldValidatorType,
  TeacherRequestStatus,
} from './records';

/* Automatic appointment */

export const availableTeacherEnable = () => requestNew<ApiEnvelope>({ url: '/api/teacher/availableTeacher/enable' });

export const availableTeacherEnableMW = parsedOrThrow(
  availableTeacherEnable,
  withStatus('Произошла ошибка при включении автоназначения.'),
);

export const availableTeacherDisable = () => requestNew<ApiEnvelope>({ url: '/api/teacher/availableTeacher/disable' });

export const availableTeacherDisableMW = parsedOrThrow(
  availableTeacherDisable,
  withStatus('Произошла ошибка при выключении автоназначения.'),
);

/* New orders */

export const getOrdersFilterForTeacher = () =>
  requestNew<RemoteOrdersFilter | null>({ url: '/api/teacher/orders/filter' });

/**
 * The reply type admits null, and no check function is passed here as there is for
 * getTeacherRequestMW, so null is part of the contract.
 */
export const getOrdersFilterForTeacherMW = parsedOrThrow(
  getOrdersFilterForTeacher,
  withResult('Ошибка при загрузке фильтра новых заявок.'),
);

/** The ids of all orders that match. The server keeps the filter. */
export const searchOrders = ({ filter }: { filter: RemoteOrdersFilter }) =>
  requestNew<number[]>({ url: '/api/teacher/searchOrders', method: 'POST', body: filter });

/**
 * Yields bare ids, not orders; a caller can hand them to getNewOrdersMW in portions rather than
 * load the whole result at once.
 */
export const searchOrdersMW = listOrThrow(searchOrders, 'Ошибка поиска заявок по фильтру.');

export const getNewOrders = ({ ids }: { ids: number[] }) =>
  requestNew<NewOrderForTeacher[]>({ url: '/api/teacher/orders', queryParams: { ids } });

export const getNewOrdersMW = listOrThrow(getNewOrders, 'Ошибка при загрузке заявок.');

/** `recipientId` names the message that led to the order. */
export const getNewOrderForTeacher = ({ id, recipientId }: { id: number; recipientId?: number | string }) =>
  requestNew<ApiEnvelope<NewOrderForTeacher>>({
    url: `/api/teacher/orders/${id}${recipientId ? `?recipientId=${recipientId}` : ''}`,
  });

/**
 * With id 7 and recipientId 3 the address ends in orders/7?recipientId=3. A recipientId that is
 * absent, 0 or an empty string is falsy and drops the whole query part.
 */
export const getNewOrderForTeacherMW = parsedOrThrow(getNewOrderForTeacher, 'Ошибка загрузки новой заявки');

export const declineOrder = (id: number) => requestNew({ url: `/api/teacher/DeclineOrder/${id}`, method: 'POST' });

/**
 * The arrow adapts the argument: the wrapped form takes an object with an id, while declineOrder
 * itself takes the bare number.
 */
export const declineOrderMW = doneOrThrow(
  ({ id }: { id: number }) => declineOrder(id),
  'Произошла ошибка при отказе от заявки',
);

/** Takes the order at once, without a request. */
export const appointToOrder = (orderId: number) =>
  requestNew<ApiEnvelope<AppointedOrderContact>>({
    url: `/api/teacher/orders/${orderId}/appoint`,
    requestSettings: { withoutFailureAlert: true },
  });

/**
 * The request behind this is the one here that carries requestSettings, namely
 * withoutFailureAlert, so keep that flag if the call is rebuilt.
 */
export const appointToOrderMW = parsedOrThrow(
  ({ orderId }: { orderId: number }) => appointToOrder(orderId),
  'Произошла ошибка при самоназначении',
);

/* Requests for orders */

export const submitRequest = (request: NewTeacherRequest) =>
  requestNew<ApiEnvelope>({ url: '/api/teacher/TeacherRequest', method: 'POST', body: request });

export const submitRequestMW = parsedOrThrow(submitRequest, 'Произошла ошибка при отправке запроса на заявку');

/**
 * The four fields are picked by name, so an extra property on the caller's object never gets into
 * the query string.
 */
export const getTeacherRequests = ({ span, status, sequenceLength, offset }: TeacherRequestsQuery) =>
  requestNew<TeacherRequest[]>({
    url: '/api/teacher/TeacherRequests',
    queryParams: { span, status, sequenceLength, offset },
  });

export const getTeacherRequestsMW = listOrThrow(getTeacherRequests, 'Ошибка запроса отправленных запросов');

export const getTeacherRequest = (id: number) =>
  requestNew<TeacherRequest>({ url: `/api/teacher/teacherRequests/${id}` });

/**
 * The last argument checks the parsed reply: an object whose id is missing or 0 does not pass for
 * a request. Unlike most wrapped calls here, this one takes a bare id.
 */
export const getTeacherRequestMW = parsedOrThrow(
  getTeacherRequest,
  withId('Ошибка при запросе отправленного запроса'),
  ({ id }) => !!id,
);

export const declineTeacherRequest = (id: number) =>
  requestNew({ url: `/api/teacher/TeacherRequests/${id}`, method: 'DELETE' });

export const declineTeacherRequestMW = doneOrThrow(declineTeacherRequest, withId('Ошибка при отмене запроса'));

/* Orders given to the teacher */

export const getMyOrderIdsForTeacher = () => requestNew<number[]>({ url: '/api/teacher/myOrderIds' });

export const getMyOrderIdsForTeacherMW = listOrThrow(
  getMyOrderIdsForTeacher,
  'Ошибка при запросе ids заявок репетитора',
);

export const getMyOrdersForTeacherByIds = ({ ids }: { ids: number[] }) =>
  requestNew<MyOrderForTeacher[]>({ url: '/api/teacher/myOrders', queryParams: { ids } });

export const getMyOrdersForTeacherByIdsMW = listOrThrow(
  getMyOrdersForTeacherByIds,
  'Ошибка при запросе заявок репетитора по ids',
);

/* Reports */

export const reportOptions = ({ orderId }: { orderId: number }) =>
  requestNew<ReportOption[]>({ url: '/api/teacher/reportOptions', queryParams: { orderId } });

export const reportOptionsMW = listOrThrow(reportOptions, 'Ошибка при запросе вариантов отчета');

/**
 * Posts a whole option as the body, in the same type that reportOptions returns, so a caller fills
 * in a received option and sends it back.
 */
export const sendReport = (reportOption: ReportOption) =>
  requestNew<ReportSendResult>({ url: '/api/teacher/sendReport', method: 'POST', body: reportOption });

export const sendReportMW = parsedOrThrow(
  ({ reportOption }: { reportOption: ReportOption }) => sendReport(reportOption),
  'Ошибка при отправке отчета',
);

export const getReports = ({ orderId }: { orderId: number }) =>
  requestNew<ReportHistoryItem[]>({ url: '/api/teacher/getReports', queryParams: { orderId } });

export const getReportsMW = listOrThrow(getReports, 'Ошибка при запросе истории отчетов');

/* The teacher's own profile */

export const getMyInfo = () => requestNew<MyInfo>({ url: '/api/teacher/myInfo' });

/**
 * A reply without a truthy id is not accepted as a profile.
 */
export const getMyInfoMW = parsedOrThrow(getMyInfo, 'Произошла ошибка при запросе MyInfo', ({ id }) => !!id);
