/*
 * Checks the calls that search for teachers and manage the teachers of one order, as the client
 * DARIA makes them against a sandbox server. The first group runs each wrapped call once and
 * compares the shape of its reply; the next compares searches with counts and price ranges; the
 * last follows an order through preferring, removing, appointing and viewing. Each test starts
 * from a new sandbox at the same clock time, so changes do not leak between tests. Some tests sign
 * in as a teacher afterwards to see the same order from the other side.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { createSandbox, type Sandbox } from '../../sandbox';
import { connect } from '../../sandbox/connect';
import { connectAs } from '../../sandbox/connectAs';
import { DARIA, GLEB } from '../../sandbox/phones';
import { CommonRemoteApiErrors, LessonPlace, Sex, TeacherRequestStatus } from '../enums';
import { DEFAULT_FILTER_PARAMS } from '../orderParams/constants';
import { getLessonCoursesForClientMW } from './clientLessons';
import { getClientOrderUpdateMW } from './clientOrders';
import type { FilterParams, PriceRange } from './records';
import { getMyOrderIdsForTeacherMW, getTeacherRequestMW } from './teacherOrders';
import * as api from './teacherSearch';

const MATHS = 8;
const orderId = 540_001;
/** The teachers of the order, by their relation to it. */
const APPOINTED = 1;
/**
 * Starts out preferred by the client but has sent no request, so appointing this teacher is
 * refused.
 */
const CHOSEN = 2;
/**
 * Can be appointed without having sent a request.
 */
const ANSWERS_AT_ONCE = 4;
const RESPONDED = 101;
const ALSO_RESPONDED = 102;
const UNAVAILABLE = 103;
/**
 * Has no tie to the order at the start, so any relation found later was made by the test.
 */
const UNRELATED = 110;

/**
 * The base for the catalogue searches; tests spread it and override single fields. The price range
 * test relies on this filter finding at least ten teachers.
 */
const filterParams: FilterParams = { ...DEFAULT_FILTER_PARAMS, subjectId: MATHS, areaId: 1 };

let sandbox: Sandbox;

// The time matters: a test that never moves the clock expects this very moment as the date a
// request was viewed.
beforeEach(() => {
  sandbox = createSandbox({ now: '2026-03-10T12:00:00' });
  connectAs(sandbox, DARIA);
});

const idsOf = (teachers: { id: number }[]) => teachers.map(({ id }) => id);
const orderTeachers = async () => idsOf(await api.getOrderTeachersMW({ orderId }));

describe('every call', () => {
  // Takes the names from the module's own exports, so a new MW or Middleware export without an
  // entry in calls is a type error. getOrderRelatedTeacherFull has neither suffix and is added by
  // hand.
  type Call = Extract<keyof typeof api, `${string}MW` | `${string}Middleware`> | 'getOrderRelatedTeacherFull';

  // Matches loosely: only the relation flags passed in are compared, and other fields of the
  // teacher may hold whatever they like.
  const teacher = (id: number, relation: object) =>
    expect.objectContaining({
      id,
      fullName: expect.any(String),
      isAvailable: true,
      orderData: expect.objectContaining(relation),
    });
  // The full reply of a successful change. There is no objectContaining around it, so an extra
  // field in the envelope would fail the comparison.
  const changed = (id: number, relation: object) => ({
    teacher: teacher(id, relation),
    success: true,
    errorCode: CommonRemoteApiErrors.Ok,
    errorMessage: '',
    errors: null,
  });
  const profile = expect.objectContaining({
    id: RESPONDED,
    lastName: expect.any(String),
    information: expect.any(String),
    teachingPlaces: expect.any(Array),
    certificates: expect.any(Array),
    clientReviews: expect.any(Array),
    orderData: expect.objectContaining({ isRequested: true }),
  });

  // The entries hold functions because this table is built while tests are being collected, before
  // beforeEach has made a sandbox or signed anybody in.
  const calls: Record<Call, { call: () => Promise<unknown>; gives: unknown }> = {
    searchTeachersMW: {
      // Asks for 110 before 101 and expects them back in that order, so the reply has to follow
      // teachersIds and not sort by id.
      call: () => api.searchTeachersMW({ teachersIds: [UNRELATED, RESPONDED], orderId }),
      gives: [
        expect.objectContaining({ id: UNRELATED, orderData: expect.objectContaining({ isAppointable: false }) }),
        expect.objectContaining({ id: RESPONDED, orderData: expect.objectContaining({ isAppointable: true }) }),
      ],
    },
    searchTeachersIdsMW: {
      call: () => api.searchTeachersIdsMW({ filterParams }),
      gives: expect.arrayContaining([APPOINTED, UNRELATED]),
    },
    searchTeachersIdsForOrderMW: {
      call: () => api.searchTeachersIdsForOrderMW({ orderId }),
      gives: expect.arrayContaining([APPOINTED, UNRELATED]),
    },
    getNumberOfTeachersMW: {
      // The name is a label that returns with the count. The filter sent here is not narrowed by
      // sex.
      call: () => api.getNumberOfTeachersMW({ numberOfTeachers: [{ name: 'FemaleSex', filter: filterParams }] }),
      gives: [{ name: 'FemaleSex', resultsNum: expect.any(Number) }],
    },
    getPriceRangesWithNumberOfTeachersMW: {
      call: () => api.getPriceRangesWithNumberOfTeachersMW({ filterParams }),
      gives: expect.arrayContaining([{ priceFrom: 0, priceTo: expect.any(Number), resultsNum: expect.any(Number) }]),
    },
    getTeacherFullMW: { call: () => api.getTeacherFullMW({ id: RESPONDED, orderId }), gives: profile },
    getOrderRelatedTeacherFull: {
      // This call has no throwing wrapper, so its raw result is parsed before it is compared with
      // the same profile as getTeacherFullMW.
      call: async () => (await api.getOrderRelatedTeacherFull({ teacherId: RESPONDED, orderId })).json(),
      gives: profile,
    },
    getOrderTeachersMW: {
      call: () => api.getOrderTeachersMW({ orderId }),
      gives: expect.arrayContaining([
        teacher(APPOINTED, { isAppointed: true, isAppointable: false }),
        teacher(CHOSEN, { isPreferred: true, isRequested: false }),
        teacher(RESPONDED, { isRequested: true, isAppointable: true, requestViewedDate: null }),
      ]),
    },
    getOrderRelatedTeachersMW: {
      call: () => api.getOrderRelatedTeachersMW({ orderId }),
      gives: expect.arrayContaining([teacher(130, { isUnsuitableForClient: true })]),
    },
    appointTeacherMW: {
      call: () => api.appointTeacherMW({ orderId, teacherId: RESPONDED }),
      gives: changed(RESPONDED, { isAppointed: true }),
    },
    addTeacherToPreferredMiddleware: {
      call: () => api.addTeacherToPreferredMiddleware({ orderId, teacherId: UNRELATED }),
      gives: changed(UNRELATED, { isPreferred: true }),
    },
    removeTeacherFromPreferredMiddleware: {
      call: () => api.removeTeacherFromPreferredMiddleware({ orderId, teacherId: CHOSEN }),
      gives: changed(CHOSEN, { isPreferred: false }),
    },
    addTeacherToUnsuitableForClientMiddleware: {
      // One mark sets both unsuitable flags and also takes away isAppointable, although this
      // teacher had sent a request.
      call: () => api.addTeacherToUnsuitableForClientMiddleware({ orderId, teacherId: RESPONDED }),
      gives: changed(RESPONDED, { isUnsuitableForClient: true, isUnsuitable: true, isAppointable: false }),
    },
    removeTeacherFromUnsuitableForClientMiddleware: {
      call: () => api.removeTeacherFromUnsuitableForClientMiddleware({ orderId, teacherId: 130 }),
      gives: changed(130, { isUnsuitableForClient: false }),
    },
    markTeacherRequestsAsViewedMW: {
      call: () => api.markTeacherRequestsAsViewedMW({ requestIds: [9001] }),
      gives: expect.objectContaining({ success: true }),
    },
  };

  it.each(Object.entries(calls))('%s', async (_name, { call, gives }) => {
    expect(await call()).toEqual(gives);
  });
});

describe('the catalogue', () => {
  it('finds as many teachers as it counts', async () => {
    const filters = {
      all: filterParams,
      men: { ...filterParams, sex: Sex.MALE },
      atPupil: { ...filterParams, lessonPlace: LessonPlace.AT_PUPIL, maxPricePerHour: 2000 },
      nobody: { ...filterParams, subjectId: 42 },
    };
    const counts = await api.getNumberOfTeachersMW({
      numberOfTeachers: Object.entries(filters).map(([name, filter]) => ({ name, filter })),
    });
    const found = await Promise.all(
      Object.values(filters).map((filter) => api.searchTeachersIds({ filterParams: filter })),
    );
    // Both lists come from Object.entries and Object.values of one object, so they share an order
    // and can be compared by position.
    expect(counts.map(({ resultsNum }) => resultsNum)).toEqual(found.map((result) => result.json().length));
    // Four different counts prove that each filter has an effect; if the filters were ignored,
    // counts and searches would still agree.
    expect(new Set(counts.map(({ resultsNum }) => resultsNum)).size).toBe(4);

    // Searches again within each offered range, so the bounds must select exactly the teachers
    // that were counted, including the first range, which starts at 0.
    for (const { priceFrom, priceTo, resultsNum } of await api.getPriceRangesWithNumberOfTeachersMW({ filterParams })) {
      const inRange = { ...filterParams, minPricePerHour: priceFrom, maxPricePerHour: priceTo };
      expect(await api.searchTeachersIdsMW({ filterParams: inRange })).toHaveLength(resultsNum);
    }
  });

  // The upper bound defaults to 500 above the lower one: range(500, 5) ends at 1000. An explicit
  // null does not trigger the default and stands for a range without an upper bound.
  const range = (priceFrom: number, resultsNum: number, priceTo: number | null = priceFrom + 500): PriceRange => ({
    priceFrom,
    priceTo,
    resultsNum,
  });

  // The counts sit around the limit of ten: 5 + 4 = 9 offers nothing, while 5 + 0 + 5 = 10 offers
  // ranges. In the second case 500 to 1000 becomes 0 to 1000 and the empty range goes. In the
  // third the first range is empty, so 1000 to 1500 keeps its lower bound.
  it.each([
    { name: 'none for fewer than ten teachers', sent: [range(500, 5), range(1000, 4)], offered: [] },
    {
      name: 'the cheapest from 0, and those with teachers only',
      sent: [range(500, 5), range(1000, 0), range(1500, 5, null)],
      offered: [range(0, 5, 1000), range(1500, 5, null)],
    },
    {
      name: 'the second as it is when the first has no teachers',
      sent: [range(500, 0), range(1000, 10)],
      offered: [range(1000, 10)],
    },
  ])('offers price ranges: $name', async ({ sent, offered }) => {
    // Replaces the sandbox connection with a fetch that returns the given ranges, so what comes
    // out differs from sent only by what the client code does.
    connect({ fetch: async () => Response.json(sent) });
    expect(await api.getPriceRangesWithNumberOfTeachersMW({ filterParams })).toEqual(offered);
  });

  // One case omits orderId and the other passes 0; both must leave it out of the query. The exact
  // strings also show that ids are sent as a repeated parameter.
  it.each([
    {
      path: '/api/search/teachers/short',
      query: '?ids=1&ids=2',
      call: () => api.searchTeachers({ teachersIds: [1, 2] }),
    },
    { path: '/api/teachers/full/:id', query: '', call: () => api.getTeacherFull({ id: 1, orderId: 0 }) },
  ])('names no order to $path without one', async ({ path, query, call }) => {
    await call();
    expect(sandbox.requests(path)).toMatchObject([{ query }]);
  });
});

describe('the teachers of an order', () => {
  it('change with what the client does, which the order tells', async () => {
    // Moving the clock five minutes on makes the new lastRelevanceDate differ from the starting
    // time, so the update must come from the change itself.
    sandbox.setClock('2026-03-10T12:05:00');
    await api.addTeacherToPreferredMiddleware({ orderId, teacherId: UNRELATED });
    expect(await orderTeachers()).toContain(UNRELATED);
    expect(await getClientOrderUpdateMW({ orderId })).toEqual({ lastRelevanceDate: '2026-03-10T12:05:00' });
    await api.removeTeacherFromPreferredMiddleware({ orderId, teacherId: UNRELATED });
    expect(await orderTeachers()).not.toContain(UNRELATED);

    await api.addTeacherToUnsuitableForClientMiddleware({ orderId, teacherId: RESPONDED });
    // Removal works in two places, the order's own list and the search made for the order, and
    // undoing it must restore both.
    expect(await orderTeachers()).not.toContain(RESPONDED);
    expect(await api.searchTeachersIdsForOrderMW({ orderId })).not.toContain(RESPONDED);
    await api.removeTeacherFromUnsuitableForClientMiddleware({ orderId, teacherId: RESPONDED });
    expect(await orderTeachers()).toContain(RESPONDED);
    expect(await api.searchTeachersIdsForOrderMW({ orderId })).toContain(RESPONDED);
  });

  it('show their phone once contacts are exchanged, and get the order and a pupil', async () => {
    // Taken before the appointment to show that the phone is hidden until then and that no request
    // is needed to appoint this teacher.
    const [before] = await api.searchTeachersMW({ teachersIds: [ANSWERS_AT_ONCE], orderId });
    expect(before).toMatchObject({ cellPhone: null, orderData: { isRequested: false, isAppointable: true } });

    await api.appointTeacherMW({ orderId, teacherId: ANSWERS_AT_ONCE });
    expect(await api.getTeacherFullMW({ id: ANSWERS_AT_ONCE, orderId })).toMatchObject({ cellPhone: '+79000000004' });
    expect(await getLessonCoursesForClientMW()).toContainEqual(
      expect.objectContaining({ orderId, teacherId: ANSWERS_AT_ONCE }),
    );
    // The same order is now read from the teacher's side, where it must be listed among the
    // teacher's own.
    connectAs(sandbox, GLEB);
    expect(await getMyOrderIdsForTeacherMW()).toContain(orderId);
  });

  it('cannot all be appointed', async () => {
    const appoint = async (teacherId: number) => {
      const { teacher, errorCode, errorMessage } = await api.appointTeacherMW({ orderId, teacherId });
      // A refusal has a null teacher and a message; a success has a teacher and an empty message.
      // The choice relies on Ok being falsy, so errorCode itself tells which pair to expect.
      expect([teacher === null, errorMessage === '']).toEqual(errorCode ? [true, false] : [false, true]);
      return errorCode;
    };
    const { ClientMaxAvailableAppointmentsNumExceeded, NoRequestFromTeacher, Ok, TeacherNotAvailable } =
      CommonRemoteApiErrors;
    expect(await appoint(UNAVAILABLE)).toBe(TeacherNotAvailable);
    expect(await appoint(CHOSEN)).toBe(NoRequestFromTeacher);
    // The order matters from here on. APPOINTED already holds a place, and these two successes
    // bring the number to three, so the next teacher is refused for the limit, although the same
    // teacher can be appointed in a fresh sandbox.
    expect(await appoint(RESPONDED)).toBe(Ok);
    expect(await appoint(ALSO_RESPONDED)).toBe(Ok);
    expect(await appoint(ANSWERS_AT_ONCE)).toBe(ClientMaxAvailableAppointmentsNumExceeded);
  });

  it('learn that the client removed them', async () => {
    await api.addTeacherToUnsuitableForClientMiddleware({ orderId, teacherId: RESPONDED });
    // Signs in as the teacher RESPONDED, whose request is 9001, since a request is read from the
    // teacher's own session.
    connectAs(sandbox, '+79010000101');
    expect(await getTeacherRequestMW(9001)).toMatchObject({ status: TeacherRequestStatus.Rejected });
  });

  it('learn that their response was seen, which is no change of the order', async () => {
    // Read beforehand so that the two updates can be compared: viewing a response must not look
    // like a change to a client that watches the order.
    const update = await getClientOrderUpdateMW({ orderId });
    await api.markTeacherRequestsAsViewedMW({ requestIds: [9001] });
    expect(await getClientOrderUpdateMW({ orderId })).toEqual(update);
    const teachers = await api.getOrderTeachersMW({ orderId });
    // The clock was not moved in this test, so the date equals the start time set in beforeEach.
    expect(teachers.find(({ id }) => id === RESPONDED)?.orderData.requestViewedDate).toBe('2026-03-10T12:00:00');
    connectAs(sandbox, '+79010000101');
    expect(await getTeacherRequestMW(9001)).toMatchObject({ status: TeacherRequestStatus.ViewedByClient });
  });
});
