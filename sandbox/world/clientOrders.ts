/*
 * Builds the sample client's 25 orders and the relations that tie teachers to some of them. An
 * order starts from the general createOrder, gets the client, date and state by its position, and
 * finally takes the changes listed for its id. The ids run from 540000, so the ids written out
 * here, BUSY_ORDER among them, fix an order's position as well. The relations show the busy order
 * with teachers in many different situations, and add one taken relation for each other order in
 * CLIENT_COURSE_ORDERS.
 */
import type { OrderParams, OrderParamsAdditionalProperty } from '../../src/api/records';
import {
  DayOfWeek,
  DeadlineForExam,
  KnowledgeLevelId,
  LessonPlace,
  OrderParamsAdditionalPropertiesNames,
  OrderState,
  OrderStatusCode,
  PupilCategoryId,
  Sex,
  StudentCourse,
  TeacherRequestStatus,
  TypeOfMathExam,
  YesNo,
} from '../../src/enums';
import { PURPOSES, SUBJECT_ADDITION_IDS } from '../../src/orderParams/constants';
import { createOrder, createRelation, type Materials, type Order, type Relation, type Response } from './orders';
import { CLIENT } from './people';
import { MOSCOW } from './places';
import { repeat, toMoment } from './sample';
import { MATHS } from './subjects';

/** The client's order in progress that 33 teachers suit, and the one to look at for everything about teachers. */
export const BUSY_ORDER = 540_001;
/** The orders that the client's courses with the busy teachers came from, by teacher. */
export const CLIENT_COURSE_ORDERS: { readonly [teacherId: number]: number } = {
  1: BUSY_ORDER,
  2: 540_014,
  3: 540_015,
  4: 540_016,
};

/** All twenty properties, as they are stored: a text, a number as text, or a record. */
const withProperties = (
  given: {
    /**
     * The template type turns the enum members into their plain string values, so callers can
     * write keys such as pupilAddress.
     */
    [name in `${OrderParamsAdditionalPropertiesNames}`]?: string | number | object;
  },
): OrderParamsAdditionalProperty[] =>
  Object.values(OrderParamsAdditionalPropertiesNames).map((name, position) => {
    // A property that isn't given becomes null, and since typeof null is 'object' it takes the
    // record branch and ends with both value and jsonValue null. The text '30-60' goes to value,
    // an address object to jsonValue, and a number is turned into text.
    const value = given[name] ?? null;
    const isRecord = typeof value === 'object';
    return {
      id: position + 1,
      name,
      value: isRecord ? null : String(value),
      jsonValue: isRecord ? value : null,
      ordinal: 1,
      propertyGroup: 0,
    };
  });

/** What is special about some of the client's orders, by their ids. */
const createChanges = ({
  addresses,
  districts,
  institutions,
}: Materials): { [id in number]?: Partial<OrderParams> } => {
  // Takes the first Moscow address that has a house. If there were none, pupilAddress would be
  // undefined, and withProperties would store it as null.
  const home = addresses.find(({ areaId, details }) => areaId === MOSCOW && details.house);
  const pupilAddress = home && { value: home.value, details: home.details };
  return {
    // Not ready to publish.
    540000: { areaId: null, districtId: null },
    [BUSY_ORDER]: {
      areaId: MOSCOW,
      districtId: null,
      subjectId: MATHS,
      lessonPlace: LessonPlace.REMOTE,
      pupilCategoryId: PupilCategoryId.SCHOOL_STUDENT_11,
      subjectAdditionIds: [SUBJECT_ADDITION_IDS.EGE],
      subjectDivisionIds: [],
      minPrice: null,
      maxPrice: null,
      teacherSex: Sex.NOT_SET,
      lessonDuration: 60,
      additionalProperties: withProperties({
        typeOfMathExam: TypeOfMathExam.PROFILE,
        deadlineForExam: DeadlineForExam.MORE_THEN_ONE_MONTH,
        currentScoresOnTheExam: '30-60',
        desiredScoresOnTheExam: '80-100',
      }),
    },
    540005: {
      areaId: MOSCOW,
      lessonPlace: LessonPlace.AT_PUPIL,
      additionalProperties: withProperties({ pupilAddress, comments: 'Домофон не работает.' }),
    },
    // Every condition that an order can have.
    540006: {
      areaId: MOSCOW,
      districtId: districts.find(({ areaId }) => areaId === MOSCOW)?.id ?? null,
      subjectId: MATHS,
      subjectAdditionIds: [SUBJECT_ADDITION_IDS.EGE],
      subjectDivisionIds: [104, 105],
      lessonPlace: LessonPlace.AT_PUPIL_AT_TEACHER_REMOTE,
      pupilCategoryId: PupilCategoryId.STUDENTS,
      knowledgeLevel: KnowledgeLevelId.INTERMEDIATE,
      minPrice: 500,
      maxPrice: 3000,
      minAge: 25,
      maxAge: 60,
      minExperience: 3,
      teacherSex: Sex.FEMALE,
      additionalProperties: withProperties({
        subjectAdditionFreeText: 'сессия',
        purposesData: [PURPOSES.PREPARE_FOR_EXAM],
        purposesFreeText: 'сдать сессию',
        travelDistanceOfThePupil: 'до 30 минут',
        deadlineForExam: DeadlineForExam.LESS_THEN_ONE_MONTH,
        showTeachersNearbyPupil: YesNo.YES,
        comments: 'Лучше вечером.',
        daysOfWeeksAndHours: Object.fromEntries(
          Object.values(DayOfWeek)
            .filter((day) => typeof day === 'number')
            .map((value) => [value, { name: '', value, hours: value % 2 ? [18, 19, 20] : [] }]),
        ),
        pupilAddress,
        studentCourse: StudentCourse.SECOND,
        typeOfMathExam: TypeOfMathExam.UNKNOWN,
        phoneCounselingNeeded: YesNo.NO,
        educationalInstitution: institutions[0],
        clientIsTutee: YesNo.YES,
      }),
    },
  };
};

/**
 * The busy order has position 1, which would make it New, so its id is checked before the
 * position. Positions 0, 2 and 3 are New, 4 to 13 InProgress, and from 14 on Finished, which
 * covers the course orders 540014 to 540016.
 */
const stateOf = (id: number, position: number) => {
  if (id === BUSY_ORDER) return OrderState.InProgress;
  if (position < 4) return OrderState.New;
  return position < 14 ? OrderState.InProgress : OrderState.Finished;
};

const createTeachers = ({ now }: Materials): Relation[] => {
  // Counts back from now, so a larger number means an earlier moment.
  const at = (minutes: number) => toMoment(now.subtract(minutes, 'minute'));
  // The viewed date decides the status, so the two can't disagree: with a date the response is
  // ViewedByClient, without one InProcess.
  const response = (id: number, viewedDate: string | null = null): Response => ({
    id,
    status: viewedDate ? TeacherRequestStatus.ViewedByClient : TeacherRequestStatus.InProcess,
    comments: 'Готов начать на этой неделе.',
    coef: 2,
    viewedDate,
  });
  // The number of minutes sets how long ago the relation was relevant, and a viewing must come
  // later than that: teacher 102 has 90 minutes here and was viewed 60 minutes ago.
  const busy = (teacherId: number, minutes: number, rest: Partial<Relation>) =>
    createRelation({ orderId: BUSY_ORDER, teacherId, relevanceDate: at(minutes), ...rest });
  // Teacher 1 is filtered out because his course came from the busy order, where he has a relation
  // already; keeping him would make a second one for the same pair. Object.entries gives the ids
  // as text, hence the Number call below. The relations made from these entries date from 50 days
  // ago.
  const arranged = Object.entries(CLIENT_COURSE_ORDERS).filter(([, orderId]) => orderId !== BUSY_ORDER);
  return [
    busy(101, 30, { response: response(9001) }),
    busy(102, 90, { response: response(9002, at(60)) }),
    busy(103, 100, { response: response(9003, at(60)) }),
    busy(2, 120, { isPreferred: true }),
    busy(1, 200, { response: response(9004, at(190)), taken: { status: OrderStatusCode.Arranged, amountToPay: 0 } }),
    busy(105, 300, { isPreferred: true, isUnsuitableForTeacher: true }),
    // He answered although he doesn't teach maths.
    busy(130, 400, { response: response(9005, at(390)), isUnsuitableForClient: true }),
    busy(107, 500, { response: response(9006, at(490)), isPreviouslyAppointed: true }),
    ...arranged.map(([teacherId, orderId]) =>
      createRelation({
        orderId,
        teacherId: Number(teacherId),
        relevanceDate: at(60 * 24 * 50),
        taken: { status: OrderStatusCode.FirstLessonConducted, amountToPay: 0 },
      }),
    ),
  ];
};

/** The orders of the sample client, and the teachers who have to do with them. */
export const createClientOrders = (materials: Materials) => {
  // Made once for all the orders, which then look up their changes by id.
  const changes = createChanges(materials);
  const orders = repeat(25, (position): Order => {
    // Later spreads win, so the changes for an id override the general params, and an id without
    // changes adds nothing. The merge is shallow: a given additionalProperties replaces the whole
    // list, which is why withProperties fills in the properties left out.
    const order = createOrder(540_000 + position, materials);
    // The state also decides whether requests are enabled. They are off only for orders in
    // progress whose position leaves 3 when divided by 4, which means positions 7 and 11; position
    // 3 is New and keeps them on.
    const state = stateOf(order.id, position);
    return {
      ...order,
      clientId: CLIENT,
      date: toMoment(materials.now.subtract(position * 30, 'hour')),
      state,
      isRequestsEnabled: state !== OrderState.InProgress || position % 4 !== 3,
      params: { ...order.params, contactName: 'Дарья', phone: '+79000000005', ...changes[order.id] },
    };
  });
  return { orders, relations: createTeachers(materials) };
};
