import type { Dayjs } from 'dayjs';
import type { InstitutionData, OrderParams } from '../../src/api/records';
import {
  LessonPlace,
  OrderState,
  type OrderStatusCode,
  PlannedLessonNumber,
  PupilCategoryId,
  Sex,
  type TeacherRequestStatus,
} from '../../src/enums';
import { DEFAULT_ORDER_PARAMS } from '../../src/orderParams/constants';
import { type Address, type District, MOSCOW } from './places';
import { pick, toMoment } from './sample';
import type { Subject } from './subjects';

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

const clientNames = ['Ольга', 'Павел', 'Римма', 'Сергей', 'Тамара', 'Ульяна', 'Фёдор', 'Юлия', 'Яков'];

/** What orders refer to. */
export type Materials = {
  now: Dayjs;
  subjects: Subject[];
  districts: District[];
  addresses: Address[];
  institutions: InstitutionData[];
};

const places = [
  LessonPlace.AT_PUPIL_AT_TEACHER_REMOTE,
  LessonPlace.AT_TEACHER,
  LessonPlace.REMOTE,
  LessonPlace.AT_PUPIL,
  LessonPlace.AT_PUPIL_REMOTE,
];

/** A usual order; what differs from one to the next follows from its id. */
export const createOrder = (id: number, { now, subjects, districts }: Materials): Order => {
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
      lessonDuration: pick([60, 60, 90], id),
      teacherSex: id % 8 === 5 ? Sex.FEMALE : Sex.NOT_SET,
      information: id % 4 === 0 ? '' : 'Занятия вечером, два раза в неделю.',
      contactName,
      studentName: id % 2 ? contactName : '',
      phone: `+7902000${String(id % 10000).padStart(4, '0')}`,
    },
  };
};
