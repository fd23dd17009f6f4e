/*
 * Covers a teacher's work with orders: search, an answer by request or by direct appointment, then
 * the taken orders and their reports. The state lives in the relation between an order and a
 * teacher: response marks a sent request, taken marks an order the teacher got. openOrder guards
 * viewing, requesting and appointing; ownRequest and takenOrder look only among the teacher's own
 * relations, so foreign ids end in Missing. A report changes the status of the taken order and
 * adds to a history kept in the world.
 */
import {
  type AppointedOrderContact,
  type NewTeacherRequest,
  type RemoteOrdersFilter,
  type ReportField,
  ReportFieldDataType,
  type ReportHistoryItem,
  type ReportOption,
  type ReportSendResult,
} from '../../src/api/records';
import { dayjs } from '../../src/app/dates';
import { CommonRemoteApiErrors, OrderStatusCode, TeacherRequestStatus, UserPerk } from '../../src/enums';
import { byId, byIds } from '../find';
import { accepted, Missing, Refusal } from '../replies';
import { type Call, forTeacher, type Route } from '../routing';
import { isOpenTo, searchNewOrders } from '../rules/newOrders';
import { profileVerdict } from '../rules/profileVerdict';
import { changeRelation, relationOf } from '../rules/relations';
import { takeOrder } from '../rules/takeOrder';
import { balanceOf } from '../views/money';
import { toMyOrderForTeacher, toOrderForTeacher, toTeacherRequest } from '../views/orders';
import { toMyInfo } from '../views/teachers';
import { fullNameOf, type Person, type Relation, type Teacher } from '../world';
import { createReportOptions } from '../world/reports';
import { toMoment } from '../world/sample';

type TeacherCall<Body = undefined> = Call<Body> & { person: Person; teacher: Teacher };

const { NegativeBalance, OrderUnavailable, ProfileIncomplete, RequestAlreadyExists, UnableToAppoint } =
  CommonRemoteApiErrors;

/* New orders */

const searchOrders = ({ world, body, teacher }: TeacherCall<RemoteOrdersFilter>) => {
  // The filter is kept as last sent, so that the filter route can give it back; that route answers
  // null when none is kept.
  world.ordersFilters.set(teacher.id, body);
  return searchNewOrders(world, body, teacher).map(({ id }) => id);
};

/**
 * Ids that are not open to this teacher drop out without an error, unlike a single order, which is
 * refused.
 */
const newOrders = ({ world, query, teacher }: TeacherCall) =>
  byIds(world.orders, query.numbers('ids'))
    .filter((order) => isOpenTo(world, order, teacher))
    .map((order) => toOrderForTeacher(world, order, teacher));

/** The order with the call's id while the teacher may answer it. */
const openOrder = ({ world, teacher }: Pick<TeacherCall, 'world' | 'teacher'>, id: number) => {
  const order = world.orders.find((one) => one.id === id);
  if (!order) throw new Refusal('', OrderUnavailable);
  // This test comes before isOpenTo so that a teacher who has answered gets RequestAlreadyExists,
  // whatever isOpenTo would say. Withdrawing sets response back to null, which lets the order
  // through here again.
  if (relationOf(world, id, teacher.id)?.response)
    throw new Refusal('Вы уже отправили запрос на эту заявку', RequestAlreadyExists);
  if (!isOpenTo(world, order, teacher)) throw new Refusal('Заявка больше недоступна', OrderUnavailable);
  return order;
};

const newOrder = (call: TeacherCall) => accepted(toOrderForTeacher(call.world, openOrder(call, call.id), call.teacher));

const declineOrder = ({ world, id, teacher }: TeacherCall) => {
  const { id: orderId } = byId(world.orders, id);
  changeRelation(world, { orderId, teacherId: teacher.id }, { isUnsuitableForTeacher: true });
  return accepted(null);
};

const appointToOrder = (call: TeacherCall) => {
  const { world, teacher } = call;
  const order = openOrder(call, call.id);
  if (!order.enableAutoAssign) throw new Refusal('Эту заявку можно получить только по запросу', UnableToAppoint);
  // Refusals come before takeOrder, so a refused teacher does not get the order. A balance of
  // exactly 0 passes, -1 does not.
  if (balanceOf(world, teacher) < 0) throw new Refusal('Пополните баланс, чтобы принять заявку', NegativeBalance);
  takeOrder(world, order, teacher);
  const client = world.people.find(({ id }) => id === order.clientId);
  return accepted<AppointedOrderContact>({
    firstName: order.params.contactName,
    lastName: client?.lastName ?? '',
    userAccount: { phoneNumber: order.params.phone },
  });
};

/* Requests */

const submitRequest = (call: TeacherCall<NewTeacherRequest>) => {
  const { world, body, teacher } = call;
  const order = openOrder(call, body.order.id);
  const { InProcess } = TeacherRequestStatus;
  // A request without its own coef takes that of the order. The default works only for undefined,
  // so a null in the body would stay null.
  const { comments, coef = order.coef } = body;
  changeRelation(
    world,
    { orderId: order.id, teacherId: teacher.id },
    { response: { id: world.newId(), status: InProcess, comments, coef, viewedDate: null } },
  );
  return accepted(null);
};

/**
 * sort works in place, so callers pass a list fresh from filter, and world.relations keeps its
 * order. The dates are compared as strings.
 */
const newestFirst = (relations: Relation[]) =>
  relations.sort((one, other) => other.relevanceDate.localeCompare(one.relevanceDate));

const teacherRequests = ({ world, query, teacher }: TeacherCall) => {
  // The status works as a bit mask: 6 keeps requests whose status has the bit worth 2 or the one
  // worth 4, and 0 keeps them all.
  const status = query.number('status') ?? TeacherRequestStatus.NotSet;
  const offset = query.number('offset') ?? 0;
  // Filtering by status precedes slice, so offset counts matching requests only: offset 20 with
  // the default length gives matches 21 to 40.
  return newestFirst(world.relations.filter(({ teacherId, response }) => teacherId === teacher.id && response))
    .map((relation) => toTeacherRequest(world, relation, teacher))
    .filter((request) => !status || (request.status & status) !== 0)
    .slice(offset, offset + (query.number('sequenceLength') ?? 20));
};

const ownRequest = ({ world, id, teacher }: TeacherCall) => {
  const relation = world.relations.find(({ teacherId, response }) => teacherId === teacher.id && response?.id === id);
  if (!relation) throw new Missing(`The teacher has no request ${id}`);
  return relation;
};

const withdrawRequest = (call: TeacherCall) => {
  const relation = ownRequest(call);
  // Once the order is taken its request can no longer be withdrawn; until then, withdrawing means
  // setting the response to null.
  if (relation.taken) throw new Refusal('Запрос уже принят');
  changeRelation(call.world, relation, { response: null });
  return accepted(null);
};

/* Taken orders and reports */

const takenOrders = ({ world, teacher }: TeacherCall<unknown>) =>
  newestFirst(world.relations.filter(({ teacherId, taken }) => teacherId === teacher.id && taken));

const myOrders = (call: TeacherCall) => {
  const { world, query, teacher } = call;
  const taken = takenOrders(call);
  // The reply follows the order of the ids asked for; an id the teacher has not taken becomes an
  // empty list, which flatMap drops.
  return query
    .numbers('ids')
    .flatMap((id) => taken.find(({ orderId }) => orderId === id) ?? [])
    .map((relation) => toMyOrderForTeacher(world, relation, teacher));
};

/**
 * An id of undefined matches no relation, so a call without orderId ends in Missing as well.
 */
const takenOrder = (call: TeacherCall<unknown>, id: number | undefined) => {
  const relation = takenOrders(call).find(({ orderId }) => orderId === id);
  if (!relation) throw new Missing(`The teacher has no order ${id}`);
  return relation;
};

/**
 * Packs two ids into one number: form 2 of order 57 goes out as 572, and sendReport gets 57 back
 * by division and 2 as the remainder. Form ids must stay below 10, or the wrong order would come
 * out.
 */
const FORMS = 10;

/** A form comes back alone, so its id names the order too. */
const reportOptions = (call: TeacherCall): ReportOption[] => {
  const { orderId } = takenOrder(call, call.query.number('orderId'));
  return createReportOptions(call.world.clock.now()).map((option) => ({ ...option, id: orderId * FORMS + option.id }));
};

const toReportLine = ({ label, value, dataType }: ReportField) => {
  const text = dataType === ReportFieldDataType.Date && value ? dayjs(value).format('DD.MM.YYYY') : value;
  return `${label}: ${text}`;
};

/** What a report tells about the order, by the form's own id. */
const reported: { [form in number]?: OrderStatusCode } = {
  1: OrderStatusCode.Arranged,
  2: OrderStatusCode.FirstLessonConducted,
  3: OrderStatusCode.Canceled,
};

const sendReport = (call: TeacherCall<ReportOption>): ReportSendResult => {
  const { world, body, teacher } = call;
  const relation = takenOrder(call, Math.floor(body.id / FORMS));
  // A form number that reported does not list gives undefined and is refused below, before the
  // status or the history changes.
  const status = reported[body.id % FORMS];
  if (!relation.taken || !status) throw new Refusal('Неизвестный отчет');
  const filled = body.reportFields.filter(({ value }) => value !== null && value !== '');
  relation.taken.status = status;
  world.reports.push({
    orderId: relation.orderId,
    teacherId: teacher.id,
    date: toMoment(world.clock.now()),
    text: [`${body.name}.`, ...filled.map(toReportLine)].join('\n'),
  });
  return {
    message: 'Спасибо! Отчет принят.',
    showNextReport: status !== OrderStatusCode.Canceled,
    askForAppReview: status === OrderStatusCode.FirstLessonConducted,
  };
};

const refusedReport = (errorMessage = 'Отчет не принят'): ReportSendResult => ({
  message: '',
  errorMessage,
  showNextReport: false,
  askForAppReview: false,
});

const reports = (call: TeacherCall): ReportHistoryItem[] => {
  const { orderId } = takenOrder(call, call.query.number('orderId'));
  // Reports are pushed as they come, so reversing puts the latest first. filter and map have made
  // new arrays by then, and the world's own list is not turned round.
  return call.world.reports
    .filter((report) => report.orderId === orderId && report.teacherId === call.teacher.id)
    .map(({ date, text }) => ({ date: dayjs(date).format('DD.MM.YYYY HH:mm'), author: fullNameOf(call.person), text }))
    .reverse();
};

/* Automatic appointment */

const { AvailableTeacherEnabled } = UserPerk;

const enableAppointment = ({ world, person, teacher }: TeacherCall) => {
  if (!profileVerdict(world, teacher).valid) throw new Refusal('Сначала заполните анкету', ProfileIncomplete);
  // Checked first so that enabling twice does not store the perk twice.
  if (!person.perks.includes(AvailableTeacherEnabled)) person.perks.push(AvailableTeacherEnabled);
  return accepted(null);
};

const disableAppointment = ({ person }: TeacherCall) => {
  person.perks = person.perks.filter((perk) => perk !== AvailableTeacherEnabled);
  return accepted(null);
};

export const teacherOrdersRoutes: Route[] = [
  forTeacher.get('/api/teacher/orders/filter', ({ world, teacher }) => world.ordersFilters.get(teacher.id) ?? null),
  forTeacher.post('/api/teacher/searchOrders', searchOrders),
  forTeacher.get('/api/teacher/orders', newOrders),
  forTeacher.get('/api/teacher/orders/:id', newOrder),
  forTeacher.post('/api/teacher/DeclineOrder/:id', declineOrder),
  forTeacher.get('/api/teacher/orders/:id/appoint', appointToOrder),
  forTeacher.post('/api/teacher/TeacherRequest', submitRequest),
  forTeacher.get('/api/teacher/TeacherRequests', teacherRequests),
  forTeacher.get('/api/teacher/teacherRequests/:id', (call) =>
    toTeacherRequest(call.world, ownRequest(call), call.teacher),
  ),
  forTeacher.delete('/api/teacher/TeacherRequests/:id', withdrawRequest),
  forTeacher.get('/api/teacher/myOrderIds', (call) => takenOrders(call).map(({ orderId }) => orderId)),
  forTeacher.get('/api/teacher/myOrders', myOrders),
  forTeacher.get('/api/teacher/reportOptions', reportOptions),
  forTeacher.post('/api/teacher/sendReport', sendReport, refusedReport),
  forTeacher.get('/api/teacher/getReports', reports),
  forTeacher.get('/api/teacher/availableTeacher/enable', enableAppointment),
  forTeacher.get('/api/teacher/availableTeacher/disable', disableAppointment),
  forTeacher.get('/api/teacher/myInfo', ({ world, teacher }) => toMyInfo(world, teacher)),
];
