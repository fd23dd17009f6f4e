import type { Dayjs } from 'dayjs';
import type { OrderParams } from '../../src/api/records';
import {
  LessonPlace,
  type OrderParamsAdditionalPropertiesNames,
  OrderState,
  OrderStatusCode,
  PlannedLessonNumber,
  PupilCategoryId,
  Sex,
  TeacherRequestStatus,
  TypeOfMathExam,
} from '../../src/enums';
import { DEFAULT_ORDER_PARAMS } from '../../src/orderParams/constants';
import { type Address, type District, MOSCOW } from './places';
import { pick, repeat, toMoment } from './sample';
import { MATHS, type Subject } from './subjects';

export type Order = {
  id: number;
  /** As it is edited, with all its additional properties. */
  params: OrderParams;
  /** Null for a guest, until his phone signs in. */
  clientId: number | null;
  date: string;
  state: OrderState;
  isRequestsEnabled: boolean;
  /** What a teacher pays for the order, counted in lessons. */
  coef: number;
  paymentPerLesson: boolean;
  /** A teacher may take it at once. */
  enableAutoAssign: boolean;
};

export type Response = {
  id: number;
  status: TeacherRequestStatus;
  comments: string;
  coef: number;
  viewedDate: string | null;
};

/** All that ties a teacher to an order; each pair has at most one. */
export type Relation = {
  orderId: number;
  teacherId: number;
  /** The teacher's request, which the client sees as a response. */
  response: Response | null;
  /** Contacts are exchanged: the order is among the teacher's. */
  taken: { status: OrderStatusCode; amountToPay: number } | null;
  isPreviouslyAppointed: boolean;
  /** The client chose the teacher. */
  isPreferred: boolean;
  /** The client removed him. */
  isUnsuitableForClient: boolean;
  /** The teacher declined the order. */
  isUnsuitableForTeacher: boolean;
  /** When any of this last changed; seeing a response changes nothing. */
  relevanceDate: string;
};

export const createRelation = (
  given: Pick<Relation, 'orderId' | 'teacherId' | 'relevanceDate'> & Partial<Relation>,
): Relation => ({
  response: null,
  taken: null,
  isPreviouslyAppointed: false,
  isPreferred: false,
  isUnsuitableForClient: false,
  isUnsuitableForTeacher: false,
  ...given,
});

export const orderStatuses: { [status in OrderStatusCode]: string } = {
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

const takenStatuses = Object.values(OrderStatusCode).filter((status) => typeof status === 'number');
const responseStatuses = [
  TeacherRequestStatus.InProcess,
  TeacherRequestStatus.ViewedByClient,
  TeacherRequestStatus.Rejected,
  TeacherRequestStatus.Accepted,
];

/** The four teachers whose cabinets are full. */
export const BUSY_TEACHERS = [1, 2, 3, 4];

const clientNames = ['Ольга', 'Павел', 'Римма', 'Сергей', 'Тамара', 'Ульяна', 'Фёдор', 'Юлия', 'Яков'];

type Materials = { now: Dayjs; subjects: Subject[]; districts: District[]; addresses: Address[] };

const withProperties = (properties: { [name in `${OrderParamsAdditionalPropertiesNames}`]?: string | object }) =>
  DEFAULT_ORDER_PARAMS.additionalProperties.map((property, position) => {
    const given = Object.entries(properties).find(([name]) => name === property.name)?.[1];
    const stored = { ...property, id: position + 1 };
    if (given === undefined) return stored;
    return typeof given === 'string' ? { ...stored, value: given } : { ...stored, jsonValue: given };
  });

const places = [
  LessonPlace.AT_PUPIL_AT_TEACHER_REMOTE,
  LessonPlace.AT_TEACHER,
  LessonPlace.REMOTE,
  LessonPlace.AT_PUPIL,
  LessonPlace.AT_PUPIL_REMOTE,
];

const createOrder = (id: number, { now, subjects, districts }: Materials): Order => {
  const subject = pick(subjects, id);
  const lessonPlace = pick(places, id);
  // Every fifth is in another time zone, every seventh has no district.
  const areaId = id % 5 === 4 ? pick([5, 6, 7, 8], id) : MOSCOW;
  const district = pick(
    districts.filter((one) => one.areaId === areaId),
    id * 3,
  );
  const contactName = pick(clientNames, id);
  return {
    id,
    clientId: null,
    date: toMoment(now.subtract((id % 100) * 7, 'hour').subtract(20, 'minute')),
    state: OrderState.InProgress,
    isRequestsEnabled: true,
    coef: pick([1, 1.5, 2, 2.5], id),
    paymentPerLesson: id % 6 === 1,
    enableAutoAssign: id % 6 === 2,
    params: {
      ...DEFAULT_ORDER_PARAMS,
      areaId,
      subjectId: subject.id,
      lessonPlace,
      districtId: id % 7 === 3 || lessonPlace === LessonPlace.REMOTE ? null : district.id,
      minPrice: id % 4 === 3 ? null : 500,
      maxPrice: id % 4 === 3 ? null : 1000 + (id % 10) * 200,
      pupilCategoryId: pick([PupilCategoryId.SCHOOL_STUDENT_8, PupilCategoryId.ADULTS, PupilCategoryId.NOT_SET], id),
      purpose: id % 3 === 2 ? '' : 'Улучшить успеваемость',
      subjectAdditionIds: subject.additions.slice(0, id % 3).map((addition) => addition.id),
      subjectDivisionIds: subject.divisions.slice(0, id % 3).map((division) => division.id),
      plannedLessonNumber: pick(
        [PlannedLessonNumber.MANY, PlannedLessonNumber.SEVERAL, PlannedLessonNumber.ONE, PlannedLessonNumber.NOT_SET],
        id,
      ),
      teacherSex: id % 8 === 5 ? Sex.FEMALE : Sex.NOT_SET,
      information: id % 4 === 0 ? '' : 'Занятия вечером, два раза в неделю.',
      contactName,
      studentName: id % 2 ? contactName : '',
      phone: `+7902000${String(id % 10000).padStart(4, '0')}`,
    },
  };
};

/** What no teacher has answered yet. The first has no subject, the second is meant for the busy teachers. */
const createOpenOrders = (materials: Materials) => {
  const orders = repeat(45, (position) => {
    const order = createOrder(510_000 + position, materials);
    if (position === 0) return { ...order, params: { ...order.params, subjectId: null } };
    if (position === 1) return { ...order, params: { ...order.params, teacherIds: BUSY_TEACHERS } };
    return order;
  });
  const relations = orders.flatMap(({ id, date, params }) =>
    params.teacherIds.map((teacherId) =>
      createRelation({ orderId: id, teacherId, relevanceDate: date, isPreferred: true }),
    ),
  );
  return { orders, relations };
};

/** What all four busy teachers have answered. */
const createAnsweredOrders = (materials: Materials) => {
  const orders = repeat(45, (position) => createOrder(520_000 + position, materials));
  const relations = BUSY_TEACHERS.flatMap((teacherId) =>
    orders.map((order, position) => {
      const status = pick(responseStatuses, position + teacherId);
      const isViewed = status !== TeacherRequestStatus.InProcess;
      return createRelation({
        orderId: order.id,
        teacherId,
        relevanceDate: order.date,
        response: {
          id: teacherId * 1000 + position,
          status,
          comments: position % 3 ? 'Здравствуйте! Буду рад помочь.' : '',
          coef: position % 10 === 9 ? 0.5 : order.coef,
          viewedDate: isViewed ? order.date : null,
        },
      });
    }),
  );
  return { orders, relations };
};

/** What has been given to each of the busy teachers, three in every status. */
const createTakenOrders = (materials: Materials) => {
  const taken = BUSY_TEACHERS.flatMap((teacherId) =>
    repeat(45, (position) => {
      const order = createOrder(530_000 + teacherId * 1000 + position, materials);
      const status = pick(takenStatuses, position);
      const isOver = status === OrderStatusCode.Canceled || status === OrderStatusCode.CanceledDeleted;
      const isUnpaid = status === OrderStatusCode.NotPayed || status === OrderStatusCode.ToPay;
      return {
        order: { ...order, state: isOver ? OrderState.Finished : OrderState.InProgress, isRequestsEnabled: false },
        relation: createRelation({
          orderId: order.id,
          teacherId,
          relevanceDate: order.date,
          taken: { status, amountToPay: isUnpaid && !order.paymentPerLesson ? 1500 : 0 },
        }),
      };
    }),
  );
  return { orders: taken.map(({ order }) => order), relations: taken.map(({ relation }) => relation) };
};

/** The client's order in progress that 33 teachers suit, and the one to look at for everything about teachers. */
export const BUSY_ORDER = 540_001;
/** The orders that the client's courses with the busy teachers came from, by teacher. */
export const CLIENT_COURSE_ORDERS: { readonly [teacherId: number]: number } = {
  1: BUSY_ORDER,
  2: 540_014,
  3: 540_015,
  4: 540_016,
};
/** Дарья, who has the full client cabinet. */
export const CLIENT = 5;

const createClientOrders = (materials: Materials) => {
  const { now, addresses } = materials;
  const orders = repeat(25, (position): Order => {
    const order = createOrder(540_000 + position, materials);
    const state = position < 4 ? OrderState.New : position < 14 ? OrderState.InProgress : OrderState.Finished;
    return {
      ...order,
      clientId: CLIENT,
      date: toMoment(now.subtract(position * 30, 'hour')),
      state,
      isRequestsEnabled: state === OrderState.InProgress && position % 4 !== 3,
      params: { ...order.params, contactName: 'Дарья', phone: '+79000000005' },
    };
  });
  const change = (id: number, params: Partial<OrderParams>, rest: Partial<Order> = {}) => {
    const order = orders.find((one) => one.id === id);
    if (order) Object.assign(order, { ...rest, params: { ...order.params, ...params } });
  };
  const home = addresses.find(({ areaId, details }) => areaId === MOSCOW && details.house);

  // Not ready to publish: the region is missing.
  change(540_000, { areaId: null, districtId: null });
  change(
    BUSY_ORDER,
    {
      areaId: MOSCOW,
      districtId: null,
      subjectId: MATHS,
      lessonPlace: LessonPlace.REMOTE,
      pupilCategoryId: PupilCategoryId.SCHOOL_STUDENT_11,
      subjectAdditionIds: [1],
      subjectDivisionIds: [],
      minPrice: null,
      maxPrice: null,
      teacherSex: Sex.NOT_SET,
      additionalProperties: withProperties({
        typeOfMathExam: String(TypeOfMathExam.PROFILE),
        deadlineForExam: '2',
        currentScoresOnTheExam: '30-60',
        desiredScoresOnTheExam: '80-100',
      }),
    },
    { state: OrderState.InProgress, isRequestsEnabled: true },
  );
  change(540_005, {
    areaId: MOSCOW,
    lessonPlace: LessonPlace.AT_PUPIL,
    additionalProperties: withProperties({ pupilAddress: home ?? {}, comments: 'Домофон не работает.' }),
  });

  const at = (minutes: number) => toMoment(now.subtract(minutes, 'minute'));
  const response = (id: number, viewedDate: string | null = null): Response => ({
    id,
    status: viewedDate ? TeacherRequestStatus.ViewedByClient : TeacherRequestStatus.InProcess,
    comments: 'Готов начать на этой неделе.',
    coef: 2,
    viewedDate,
  });
  const busy = (teacherId: number, minutes: number, rest: Partial<Relation>) =>
    createRelation({ orderId: BUSY_ORDER, teacherId, relevanceDate: at(minutes), ...rest });
  const relations = [
    busy(101, 30, { response: response(9001) }),
    busy(102, 90, { response: response(9002, at(60)) }),
    busy(103, 100, { response: response(9003, at(60)) }),
    busy(2, 120, { isPreferred: true }),
    busy(1, 200, { response: response(9004, at(190)), taken: { status: OrderStatusCode.Arranged, amountToPay: 0 } }),
    busy(105, 300, { isPreferred: true, isUnsuitableForTeacher: true }),
    // He answered although he doesn't teach maths.
    busy(130, 400, { response: response(9005, at(390)), isUnsuitableForClient: true }),
    busy(107, 500, { response: response(9006, at(490)), isPreviouslyAppointed: true }),
  ];
  const arranged = Object.entries(CLIENT_COURSE_ORDERS).filter(([, orderId]) => orderId !== BUSY_ORDER);
  for (const [teacherId, orderId] of arranged)
    relations.push(
      createRelation({
        orderId,
        teacherId: Number(teacherId),
        relevanceDate: at(60 * 24 * 50),
        taken: { status: OrderStatusCode.FirstLessonConducted, amountToPay: 0 },
      }),
    );
  return { orders, relations };
};

export const createOrders = (materials: Materials) => {
  const groups = [
    createOpenOrders(materials),
    createAnsweredOrders(materials),
    createTakenOrders(materials),
    createClientOrders(materials),
  ];
  return {
    orders: groups.flatMap(({ orders }) => orders),
    relations: groups.flatMap(({ relations }) => relations),
  };
};
