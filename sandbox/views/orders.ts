import type {
  MyOrderForTeacher,
  NamedItem,
  OrderForClient,
  OrderForTeacher,
  RemoteExistingOrderParams,
  TeacherRequest,
} from '../../src/api/records';
import { LessonPlace, OrderStatusCode, TeacherRequestStatus } from '../../src/enums';
import { byId, byIds } from '../find';
import { filterOf, isFound } from '../rules/matching';
import { relationOf } from '../rules/relations';
import type { Order, Relation, Teacher, World } from '../world';
import type { Response } from '../world/orders';
import { MOSCOW } from '../world/places';
import { pupilCategories } from '../world/pupils';
import { toNamedItems } from '../world/subjects';

const subjectOf = ({ subjects }: World, { params }: Order) => subjects.find(({ id }) => id === params.subjectId);

const subjectParts = (world: World, order: Order) => {
  const subject = subjectOf(world, order);
  return {
    subject: subject ? ({ id: subject.id, name: subject.name } satisfies NamedItem) : null,
    subjectAdditions: toNamedItems(byIds(subject?.additions ?? [], order.params.subjectAdditionIds)),
    subjectDivisions: toNamedItems(byIds(subject?.divisions ?? [], order.params.subjectDivisionIds)),
  };
};

export const toOrderForTeacher = (world: World, order: Order, teacher: Teacher): OrderForTeacher => {
  const { params } = order;
  const area = byId(world.areas, params.areaId ?? MOSCOW);
  const teacherArea = byId(world.areas, byId(world.people, teacher.id).areaId);
  const district = world.districts.find(({ id }) => id === params.districtId);
  return {
    id: order.id,
    orderDate: order.date,
    ...subjectParts(world, order),
    minPrice: params.minPrice,
    maxPrice: params.maxPrice,
    lessonDuration: params.lessonDuration,
    lessonPlace: params.lessonPlace,
    area,
    homeMetro: district ?? null,
    areaDifference: area.timeZone - teacherArea.timeZone || null,
    plannedLessonNumber: params.plannedLessonNumber,
    purpose: params.purpose || null,
    information: params.information || null,
    orderCoef: order.coef,
    forTeacher: {
      isSuitable: isFound(world, teacher, filterOf(order)),
      preferredByClient: relationOf(world, order.id, teacher.id)?.isPreferred ?? false,
      paymentPerLesson: order.paymentPerLesson,
      enableAutoAssign: order.enableAutoAssign,
    },
  };
};

const orderStatuses: { [status in OrderStatusCode]: string } = {
  [OrderStatusCode.NotProcessed]: 'Не обработана.',
  [OrderStatusCode.ContactsGivenToClient]: 'Контакты переданы клиенту.',
  [OrderStatusCode.Checked]: 'Проверена.',
  [OrderStatusCode.ContactsGivenToTeacher]: 'Контакты переданы репетитору.',
  [OrderStatusCode.FirstLessonConducted]: 'Первое занятие проведено.',
  [OrderStatusCode.Payed]: 'Оплачена.',
  [OrderStatusCode.Canceled]: 'Снята.',
  [OrderStatusCode.Delayed]: 'Отложена.',
  [OrderStatusCode.Arranged]: 'Договорились о занятии.',
  [OrderStatusCode.Contacted]: 'Связались с клиентом.',
  [OrderStatusCode.NotPayed]: 'Не оплачена.',
  [OrderStatusCode.PaymentConducted]: 'Оплата проведена.',
  [OrderStatusCode.PayedQuarter]: 'Оплачена на четверть.',
  [OrderStatusCode.ToPay]: 'К оплате.',
  [OrderStatusCode.CanceledDeleted]: 'Снята и удалена.',
};

/** An order given to the teacher; the relation must hold how. */
export const toMyOrderForTeacher = (world: World, relation: Relation, teacher: Teacher): MyOrderForTeacher => {
  const order = byId(world.orders, relation.orderId);
  const client = world.people.find(({ id }) => id === order.clientId);
  if (!relation.taken) throw new Error(`Order ${order.id} was not given to teacher ${teacher.id}`);
  const { status, amountToPay } = relation.taken;
  return {
    ...toOrderForTeacher(world, order, teacher),
    statusObject: { id: status, name: orderStatuses[status] },
    amountToPay,
    contactName: order.params.contactName,
    pupilName: order.params.studentName,
    client: {
      orderPhoneNumber: order.params.phone,
      orderEmail: order.id % 2 ? `order${order.id}@example.com` : '',
      userAccount: { email: client?.email ?? 'client@example.com' },
    },
  };
};

/** A client rejects a request by removing the teacher from the order. */
const statusOf = ({ status, viewedDate }: Response, isRemoved: boolean) => {
  const { Accepted, InProcess, Rejected, ViewedByClient } = TeacherRequestStatus;
  if (isRemoved && status !== Accepted) return Rejected;
  return status === InProcess && viewedDate ? ViewedByClient : status;
};

/** A teacher's request; the relation must hold it. */
export const toTeacherRequest = (world: World, relation: Relation, teacher: Teacher): TeacherRequest => {
  if (!relation.response) throw new Error(`Teacher ${teacher.id} sent no request for order ${relation.orderId}`);
  const { id, comments, coef, viewedDate } = relation.response;
  return {
    id,
    order: toOrderForTeacher(world, byId(world.orders, relation.orderId), teacher),
    status: statusOf(relation.response, relation.isUnsuitableForClient),
    comments,
    clientViewedDate: viewedDate,
    coefOriginal: coef,
  };
};

export const toOrderForClient = (world: World, order: Order): OrderForClient => {
  const { params } = order;
  const place = params.lessonPlace;
  const named = (items: readonly NamedItem[], id: number | null) =>
    toNamedItems(byIds(items, id ? [id] : []))[0] ?? null;
  return {
    id: order.id,
    orderDate: order.date,
    state: order.state,
    isRequestsEnabled: order.isRequestsEnabled,
    ...subjectParts(world, order),
    pupilCategory: named(pupilCategories, params.pupilCategoryId),
    contactName: params.contactName,
    plannedLessonNumber: params.plannedLessonNumber,
    lessonsPerWeek: params.lessonsPerWeek,
    pupilKnowledgeLvl: params.knowledgeLevel,
    lessonPlace: place,
    lessonPlacePupil: (place & LessonPlace.AT_PUPIL) !== 0,
    lessonPlaceTeacher: (place & LessonPlace.AT_TEACHER) !== 0,
    lessonPlaceRemote: (place & LessonPlace.REMOTE) !== 0,
    area: named(world.areas, params.areaId),
    homeMetro: named(world.districts, params.districtId),
    teacherSex: params.teacherSex,
    teacherAgeFrom: params.minAge,
    teacherAgeTo: params.maxAge,
    teacherStatuses: [...params.teacherStatusIds],
    minPrice: params.minPrice,
    maxPrice: params.maxPrice,
    properties: [...params.additionalProperties],
  };
};

/** The order in the form in which it is edited. */
const isEmpty = (value: unknown) => value === null || value === '' || (Array.isArray(value) && !value.length);

/** Empty fields are left out. */
export const toEditableOrder = ({ id, params }: Order): RemoteExistingOrderParams => ({
  ...Object.fromEntries(Object.entries(params).filter(([, value]) => !isEmpty(value))),
  id,
});
