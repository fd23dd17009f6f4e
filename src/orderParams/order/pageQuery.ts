// An order, a search and a subject in the address of a page, for the page that goes on with them.

import type { ExistingOrderParams, FilterParams } from '../../api/records/orderParams';
import type { NamedItem } from '../../api/records/reference';
import {
  EncodeBoolean,
  URLSearchParamsKeysForFilterParams as FilterKeys,
  LessonPlace,
  MinExperience,
  URLSearchParamsKeysForOrderParams as OrderKeys,
  Sex,
  URLSearchParamsKeysForSearchSubject as SubjectKeys,
  URLSearchParamsKeys,
} from '../../enums';

/**
 * The search item and the subject it belongs to each have an id and a name, such as 80 and 8 in
 * the test, and travel under separate keys.
 */
type SearchSubject = NamedItem & {
  subject: NamedItem;
  categoryIds: readonly number[] | null;
  additionIds: readonly number[] | null;
  divisionIds: readonly number[] | null;
};

/**
 * A section that is absent differs from one that is empty: for the earlier site's state only the
 * latter gets its marker.
 */
type PageState = {
  order?: Partial<ExistingOrderParams>;
  filter?: Partial<FilterParams>;
  searchSubject?: Partial<SearchSubject>;
};

/** A pair without a value is left out. */
type Pair = [key: string, value: string | null | undefined];

const MARKED = String(EncodeBoolean.TRUE);

/**
 * Zero counts as no id, just like null and undefined.
 */
const id = (value: number | null | undefined) => (value ? String(value) : null);

/**
 * Gives "12,7,30" for [12, 7, 30]. An empty list gives an empty string, which toQuery drops, so
 * the receiving page can't tell it from a missing list.
 */
const ids = (values: readonly number[] | null | undefined) => values?.join(',');

/**
 * Tests membership, not truth, so an allowed 0 comes out as "0". That text is truthy and survives
 * toQuery, where id would have lost it. Null and undefined are simply not in the list.
 */
const oneOf = (allowed: readonly unknown[], value: number | null | undefined) =>
  allowed.includes(value) ? String(value) : null;

/**
 * Any other place, such as AT_PUPIL_REMOTE, is left out of the address, not replaced by a near
 * one.
 */
const LESSON_PLACES = [
  LessonPlace.AT_PUPIL,
  LessonPlace.AT_TEACHER,
  LessonPlace.REMOTE,
  LessonPlace.AT_PUPIL_AT_TEACHER,
];

/**
 * A value must equal one of these: 3 years is left out, not rounded.
 */
const EXPERIENCES = [MinExperience.ZERO, MinExperience.ONE, MinExperience.FIVE, MinExperience.TEN];

const getOrderPairs = (order: Partial<ExistingOrderParams>): Pair[] => [
  [OrderKeys.id, id(order.id)],
  [OrderKeys.contactName, order.contactName],
  [OrderKeys.phone, order.phone],
  [OrderKeys.teacherIds, ids(order.teacherIds)],
];

/**
 * Of the sexes only the two definite ones are written; NEVER_MIND leaves no pair, so it reads the
 * same as no choice.
 */
const getFilterPairs = (filter: Partial<FilterParams>): Pair[] => [
  [FilterKeys.areaId, id(filter.areaId)],
  [FilterKeys.lessonPlace, oneOf(LESSON_PLACES, filter.lessonPlace)],
  [FilterKeys.teacherStatusIds, ids(filter.teacherStatusIds)],
  [FilterKeys.minExperience, oneOf(EXPERIENCES, filter.minExperience)],
  [FilterKeys.closestStationId, id(filter.closestStationId)],
  [FilterKeys.closestDistrictIds, ids(filter.closestDistrictIds)],
  [FilterKeys.sex, oneOf([Sex.MALE, Sex.FEMALE], filter.sex)],
];

/**
 * The subject may be missing from a partial search item, hence the optional access.
 */
const getSearchSubjectPairs = (searchSubject: Partial<SearchSubject>): Pair[] => [
  [SubjectKeys.subjectId, id(searchSubject.subject?.id)],
  [SubjectKeys.subjectName, searchSubject.subject?.name],
  [SubjectKeys.id, id(searchSubject.id)],
  [SubjectKeys.name, searchSubject.name],
  [SubjectKeys.categoryIds, ids(searchSubject.categoryIds)],
  [SubjectKeys.additionIds, ids(searchSubject.additionIds)],
  [SubjectKeys.divisionIds, ids(searchSubject.divisionIds)],
];

/**
 * Every pair passes through here, so this one test decides what is left out: null, undefined and
 * empty text. Pairs keep their order, and URLSearchParams escapes them when the query becomes
 * text; the plus of a phone number is written as %2B and doesn't turn into a space.
 */
const toQuery = (pairs: readonly Pair[]) =>
  new URLSearchParams(pairs.flatMap(([key, value]) => (value ? [[key, value]] : [])));

/** The state of the service's earlier site. Each section is announced, even when nothing in it is set. */
export const getURLSearchParamsFromOldDovrelaState = ({ order, filter, searchSubject }: PageState) =>
  toQuery([
    [URLSearchParamsKeys.StateFromOldDovrelaInURLSearchParams, MARKED],
    [URLSearchParamsKeys.OrderParamsStateFromOldDovrelaInURLSearchParams, order && MARKED],
    ...getOrderPairs(order ?? {}),
    [URLSearchParamsKeys.FilterParamsStateFromOldDovrelaInURLSearchParams, filter && MARKED],
    ...getFilterPairs(filter ?? {}),
    [URLSearchParamsKeys.SearchSubjectParamsStateFromOldDovrelaInURLSearchParams, searchSubject && MARKED],
    ...getSearchSubjectPairs(searchSubject ?? {}),
  ]);

/** Asks the app to fill in an order and create it. */
export const getURLSearchParamsForFillAndCreateOrder = ({ order, filter, searchSubject }: PageState) =>
  toQuery([
    [URLSearchParamsKeys.URLSearchParamsForFillAndCreateOrder, MARKED],
    ...getOrderPairs(order ?? {}),
    ...getFilterPairs(filter ?? {}),
    ...getSearchSubjectPairs(searchSubject ?? {}),
  ]);

/** The query of the page's address: there is one on the web only. */
export const getURLSearchParams = () => new URLSearchParams(window.location.search);
