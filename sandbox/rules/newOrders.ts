/*
 * Finds the orders that a teacher may respond to, newest first. Each order must first be open to
 * him, whatever his filter says; the filter's own conditions are applied only when it is switched
 * on. These compare place, region, subject and price, and may hand the client's wishes about the
 * person to the rule that the catalogue uses. Filtering yields a new array, so sorting leaves the
 * world's list of orders as it was.
 */
import type { RemoteOrdersFilter, SearchingDistrict, SearchingSubject } from '../../src/api/records';
import { LessonPlace, OrderState } from '../../src/enums';
import { DEFAULT_FILTER_PARAMS } from '../../src/orderParams/constants';
import { byId } from '../find';
import type { Order, Teacher, World } from '../world';
import { toMoment } from '../world/sample';
import { isFound } from './matching';
import { relationOf } from './relations';

/** Nobody answers his own order, nor one that he has answered or that he or its client declined. */
export const isOpenTo = (world: World, order: Order, teacher: Teacher) => {
  // There may be no relation yet, and then the optional chaining lets all four checks pass. The
  // delay hides fresh orders: at 12:00 with a delay of 2 hours, an order dated 10:00 is shown and
  // one dated 10:01 is not. Dates are compared as text, so both must be written in the same
  // layout.
  const relation = relationOf(world, order.id, teacher.id);
  const { ordersDelay = 0 } = byId(world.people, teacher.id);
  return (
    order.state === OrderState.InProgress &&
    order.isRequestsEnabled &&
    order.clientId !== teacher.id &&
    order.date <= toMoment(world.clock.now().subtract(ordersDelay, 'hour')) &&
    !relation?.response &&
    !relation?.taken &&
    !relation?.isUnsuitableForTeacher &&
    !relation?.isUnsuitableForClient
  );
};

/** Nothing chosen, or nothing wished for, excludes nothing. */
const agree = (chosen: readonly number[], wished: readonly number[]) =>
  !chosen.length || !wished.length || chosen.some((id) => wished.includes(id));

/**
 * The subject itself must be equal, even when unset; only the finer lists are lenient. Single
 * values of the order are wrapped into lists so that an unset one becomes empty and excludes
 * nothing.
 */
const isOfSubject = ({ params }: Order, subject: SearchingSubject) =>
  subject.subjectId === params.subjectId &&
  agree(subject.divisionIds, params.subjectDivisionIds) &&
  agree(subject.additionIds, params.subjectAdditionIds) &&
  agree(subject.categoryIds, params.pupilCategoryId ? [params.pupilCategoryId] : []) &&
  agree(subject.knowledgeLevelIds, params.knowledgeLevel ? [params.knowledgeLevel] : []);

/**
 * The greatest distance between ids that still counts as near: a chosen district 5 then takes
 * orders from 3 to 7, and without its neighbourhood only from 5.
 */
const NEIGHBOURHOOD = 2;

/** The districts of a region lie side by side in the order of their ids. */
const isInDistrict = ({ params }: Order, { districtId, includeNeighbourhood }: SearchingDistrict) =>
  !params.districtId || Math.abs(params.districtId - districtId) <= (includeNeighbourhood ? NEIGHBOURHOOD : 0);

/**
 * The region must match even when no districts are chosen; the districts only narrow it.
 */
const isNear = (order: Order, { areaId, districts }: RemoteOrdersFilter) =>
  order.params.areaId === areaId && (!districts.length || districts.some((district) => isInDistrict(order, district)));

/** The client's wishes on the teacher himself. */
const isWished = (world: World, { params }: Order, teacher: Teacher) =>
  isFound(world, teacher, {
    ...DEFAULT_FILTER_PARAMS,
    sex: params.teacherSex,
    minAge: params.minAge,
    maxAge: params.maxAge,
    minExperience: params.minExperience,
    maxExperience: params.maxExperience,
    teacherStatusIds: params.teacherStatusIds,
  });

/**
 * Stands in for an unset place on either side, since 0 would leave no bit in common.
 */
const ANYWHERE = LessonPlace.AT_PUPIL_AT_TEACHER_REMOTE;

const meets = (world: World, order: Order, filter: RemoteOrdersFilter, teacher: Teacher) => {
  // Price ranges need only overlap: an order up to 1000 fails a filter from 1200, but passes one
  // from 800. A missing bound on either side excludes nothing.
  const { params } = order;
  // Keeps the places that suit both sides; 0 means that they can't meet anywhere.
  const places = (params.lessonPlace || ANYWHERE) & (filter.lessonPlace || ANYWHERE);
  // Distance may be ignored only if a remote lesson suits both sides, not merely the teacher.
  const isOnline = (places & LessonPlace.REMOTE) !== 0;
  return (
    places !== 0 &&
    ((isOnline && filter.searchRemoteFromAllAreas) || isNear(order, filter)) &&
    (!filter.searchingSubjects.length || filter.searchingSubjects.some((subject) => isOfSubject(order, subject))) &&
    (!params.maxPrice || params.maxPrice >= (filter.minPrice ?? 0)) &&
    (!params.minPrice || !filter.maxPrice || params.minPrice <= filter.maxPrice) &&
    (!filter.sexAgeEtcFilterIsEnabled || isWished(world, order, teacher))
  );
};

/** Newest first. */
export const searchNewOrders = (world: World, filter: RemoteOrdersFilter, teacher: Teacher) =>
  world.orders
    .filter((order) => isOpenTo(world, order, teacher))
    .filter((order) => !filter.filterEnabled || meets(world, order, filter, teacher))
    .sort((one, other) => other.date.localeCompare(one.date));
