/*
 * Builds the requests that find teachers, count them per filter, and read or change how teachers
 * relate to an order. The plain functions send one request through `requestNew` and hand back its
 * raw result. The wrapped constants pass such a function to `listOrThrow` or `parsedOrThrow`, so
 * their callers get the parsed body or an error with a Russian text. Where callers need another
 * shape, `converted` comes last and sees only a body that has passed the check. The module keeps
 * no state of its own.
 */
import { quietly } from '../app/quietly';
import type {
  ApiEnvelope,
  CatalogueTeacher,
  FilterParams,
  NamedFilter,
  NumberOfTeachers,
  OrderAndTeacher,
  OrderRelatedTeacher,
  PriceRange,
  TeacherFull,
} from './records';
import { type RequestSettings, requestNew } from './request';
import { converted, listOrThrow, parsedOrThrow, withStatus } from './wrapper';

type OrderId = { orderId: number };

/* The catalogue */

export const searchTeachersIds = (
  { filterParams }: { filterParams: FilterParams },
  requestSettings?: RequestSettings,
) => requestNew<number[]>({ url: '/api/search/teachers/ids', method: 'POST', body: filterParams, requestSettings });

/**
 * An empty list is a valid answer, and a falsy body passes too; a record in place of the list
 * throws even when its status tells of success.
 */
export const searchTeachersIdsMW = listOrThrow(
  searchTeachersIds,
  withStatus('Произошла ошибка при загрузке ids репетиторов.'),
);

export const searchTeachersIdsForOrder = ({ orderId }: OrderId, requestSettings?: RequestSettings) =>
  requestNew<number[]>({ url: '/api/search/teachers/forOrder/ids', queryParams: { orderId }, requestSettings });

export const searchTeachersIdsForOrderMW = listOrThrow(
  searchTeachersIdsForOrder,
  withStatus('Произошла ошибка загрузки ids репетиторов для заявки.'),
);

/** With an order the teachers also tell their relation to it. */
export const searchTeachers = (
  { teachersIds, orderId }: { teachersIds: readonly number[]; orderId?: number | null },
  requestSettings?: RequestSettings,
) =>
  requestNew<CatalogueTeacher[]>({
    url: '/api/search/teachers/short',
    queryParams: { ids: teachersIds, ...(typeof orderId === 'number' && { orderId }) },
    requestSettings,
  });

export const searchTeachersMW = parsedOrThrow(
  searchTeachers,
  withStatus('Произошла ошибка загрузки данных репетиторов по их ids.'),
);

/**
 * An `orderId` of 0 is left out of the query here, as null is, while `searchTeachers` would send 0
 * because it tests for a number.
 */
export const getTeacherFull = (
  { id, orderId }: { id: number; orderId?: number | null },
  requestSettings?: RequestSettings,
) =>
  requestNew<TeacherFull>({
    url: `/api/teachers/full/${id}`,
    queryParams: orderId ? { orderId } : {},
    requestSettings,
  });

/** A refusal comes as a record too, with a status that tells of success. */
export const getTeacherFullMW = parsedOrThrow(
  getTeacherFull,
  'Ошибка загрузки полной анкеты репетитора',
  (teacher) => !teacher || typeof teacher.id === 'number',
);

/* How many teachers each choice leaves */

export const getNumberOfTeachers = (
  { numberOfTeachers }: { numberOfTeachers: readonly NamedFilter[] },
  requestSettings?: RequestSettings,
) =>
  requestNew<NumberOfTeachers[]>({
    url: '/api/search/resultsNumber',
    method: 'POST',
    body: numberOfTeachers,
    requestSettings,
  });

export const getNumberOfTeachersMW = listOrThrow(
  getNumberOfTeachers,
  withStatus('Произошла ошибка при загрузке количества репетиторов.'),
);

/**
 * Keeps the price bounds out of a request that asks for counts per price range. An object literal
 * that names one of them does not compile, but a variable of type `FilterParams` is still
 * accepted.
 */
type FilterWithoutPrices = Omit<FilterParams, 'minPricePerHour' | 'maxPricePerHour'>;

export const getPriceRangesWithNumberOfTeachers = (
  { filterParams }: { filterParams: FilterWithoutPrices },
  requestSettings?: RequestSettings,
) =>
  requestNew<PriceRange[]>({
    url: '/api/search/resultsNumberByPrice',
    method: 'POST',
    body: filterParams,
    requestSettings,
  });

const FEWEST_TEACHERS_FOR_RANGES = 10;

/** The ranges that have teachers; the cheapest starts at 0. None when there are few teachers in all. */
const toOfferedRanges = (ranges: PriceRange[]) => {
  // Counts of 4, 0 and 5 make 9, so no range is offered; 4, 0 and 6 make 10, and the first and
  // third are returned. An empty reply sums to 0 and gives an empty list.
  const total = ranges.reduce((sum, { resultsNum }) => sum + resultsNum, 0);
  if (total < FEWEST_TEACHERS_FOR_RANGES) return [];
  // The map must run before the filter, so that position 0 means the first range of the reply.
  // With counts 0, 7 and 5 that first range is dropped, and the second keeps its own `priceFrom`.
  // The spread makes a copy, so the reply's object stays as it was.
  return ranges
    .map((range, position) => (position === 0 ? { ...range, priceFrom: 0 } : range))
    .filter(({ resultsNum }) => resultsNum > 0);
};

/**
 * The list check comes first: a refusal record throws there and never reaches `reduce`. An error
 * from the inner call passes through without being converted.
 */
export const getPriceRangesWithNumberOfTeachersMW = converted(
  listOrThrow(getPriceRangesWithNumberOfTeachers, withStatus('Произошла ошибка при загрузке диапазонов цен.')),
  toOfferedRanges,
);

/* The teachers of an order */

export const getOrderTeachers = ({ orderId }: OrderId, requestSettings?: RequestSettings) =>
  requestNew<OrderRelatedTeacher[]>({ url: '/api/client/order/teachers', queryParams: { orderId }, requestSettings });

export const getOrderTeachersMW = listOrThrow(
  getOrderTeachers,
  withStatus('Произошла ошибка при загрузке репетиторов заявки.'),
);

export const getOrderRelatedTeachers = ({ orderId }: OrderId, requestSettings?: RequestSettings) =>
  requestNew<OrderRelatedTeacher[]>({
    url: '/api/client/order/getRelatedTeachers',
    queryParams: { orderId },
    requestSettings,
  });

export const getOrderRelatedTeachersMW = listOrThrow(
  getOrderRelatedTeachers,
  withStatus('Произошла ошибка при загрузке репетиторов, которые относятся к заявке.'),
);

/**
 * It has no wrapped form in this module and takes no request settings, so a caller gets the raw
 * result and has to look at its status itself.
 */
export const getOrderRelatedTeacherFull = ({ teacherId, orderId }: OrderAndTeacher) =>
  requestNew<TeacherFull>({ url: '/api/client/teacher/related', queryParams: { orderId, teacherId } });

/* What the client does with them: the server changes its state on GET */

const changeRelation =
  (url: string) =>
  ({ orderId, teacherId }: OrderAndTeacher) =>
    requestNew<ApiEnvelope<OrderRelatedTeacher>>({ url, queryParams: { orderId, teacherId } });

/**
 * Turns `{ result: r, success: true }` into `{ teacher: r, success: true }`; the other fields keep
 * their names. The calls that use it have no answer check, so a refusal sent with a successful
 * status arrives here too, and callers must read the outcome fields.
 */
const withTeacher = ({ result, ...outcome }: ApiEnvelope<OrderRelatedTeacher>) => ({ teacher: result, ...outcome });

/** Exchanges contacts with the teacher. */
export const appointTeacher = changeRelation('/api/client/order/appointTeacher');

export const appointTeacherMW = converted(
  parsedOrThrow(appointTeacher, withStatus('Произошла ошибка при назначении репетитора на заявку.')),
  withTeacher,
);

/**
 * Each use of `changeRelation` makes a function of its own. `parsedOrThrow` hands that very
 * function to `takeBackFailure` and `asFailureOf`, so sharing one between two relations would make
 * their calls indistinguishable there.
 */
export const addTeacherToPreferred = changeRelation('/api/client/addTeacherToPreferred');

export const addTeacherToPreferredMiddleware = converted(
  parsedOrThrow(addTeacherToPreferred, withStatus('Произошла ошибка при добавлении репетитора в желаемые.')),
  withTeacher,
);

export const removeTeacherFromPreferred = changeRelation('/api/client/removeTeacherFromPreferred');

export const removeTeacherFromPreferredMiddleware = converted(
  parsedOrThrow(removeTeacherFromPreferred, withStatus('Произошла ошибка при удалении репетитора из желаемых.')),
  withTeacher,
);

export const addTeacherToUnsuitableForClient = changeRelation('/api/client/addTeacherToUnsuitable');

export const addTeacherToUnsuitableForClientMiddleware = converted(
  parsedOrThrow(
    addTeacherToUnsuitableForClient,
    withStatus('Произошла ошибка при добавлении репетитора в неподходящие.'),
  ),
  withTeacher,
);

export const removeTeacherFromUnsuitableForClient = changeRelation('/api/client/removeTeacherFromUnsuitable');

export const removeTeacherFromUnsuitableForClientMiddleware = converted(
  parsedOrThrow(
    removeTeacherFromUnsuitableForClient,
    withStatus('Произошла ошибка при удалении репетитора из неподходящих.'),
  ),
  withTeacher,
);

/**
 * The request starts inside the callback, so that `quietly` covers it: a failure still rejects but
 * shows no alert. The argument itself serves as the query, so its field name `requestIds` is also
 * the parameter's name.
 */
export const markTeacherRequestsAsViewed = (
  requests: { requestIds: readonly number[] },
  requestSettings?: RequestSettings,
) =>
  quietly(() => requestNew({ url: '/api/client/markTeacherRequestsAsViewed', queryParams: requests, requestSettings }));

export const markTeacherRequestsAsViewedMW = parsedOrThrow(
  markTeacherRequestsAsViewed,
  withStatus('Произошла ошибка при отправке увиденных запросов.'),
);
