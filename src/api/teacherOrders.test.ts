import { beforeEach, describe, expect, it } from 'vitest';
import { createSandbox, type Sandbox } from '../../sandbox';
import { connectAs } from '../../sandbox/connectAs';
import { ANNA, EGOR } from '../../sandbox/phones';
import { CommonRemoteApiErrors, LessonPlace, OrderStatusCode, UserPerk } from '../enums';
import type { RemoteOrdersFilter } from './records';
import {
  appointToOrderMW,
  availableTeacherDisableMW,
  availableTeacherEnableMW,
  declineOrderMW,
  declineTeacherRequestMW,
  getMyOrderIdsForTeacherMW,
  getMyOrdersForTeacherByIdsMW,
  getNewOrderForTeacherMW,
  getNewOrdersMW,
  getOrdersFilterForTeacherMW,
  getReportsMW,
  getTeacherRequestMW,
  getTeacherRequestsMW,
  reportOptionsMW,
  searchOrdersMW,
  sendReportMW,
  submitRequestMW,
  TeacherRequestStatus,
} from './teacherOrders';

let sandbox: Sandbox;

beforeEach(() => {
  sandbox = createSandbox({ now: '2026-03-10T12:00:00' });
  connectAs(sandbox, ANNA);
});

const storedFilter = async (): Promise<RemoteOrdersFilter> => {
  const filter = await getOrdersFilterForTeacherMW();
  if (!filter) throw new Error('No filter is stored');
  return filter;
};

const newOrderIds = async () => searchOrdersMW({ filter: await storedFilter() });

const allRequests = { span: 0, status: TeacherRequestStatus.NotSet, sequenceLength: 20, offset: 0 };

/** The first new order that may, or may not, be taken at once. */
const findOrder = async (enableAutoAssign: boolean) => {
  const orders = await getNewOrdersMW({ ids: await newOrderIds() });
  const order = orders.find(({ forTeacher }) => forTeacher?.enableAutoAssign === enableAutoAssign);
  if (!order) throw new Error('No such order');
  return order;
};

describe('new orders', () => {
  it('are searched by the filter, which the server keeps', async () => {
    const filter = { ...(await storedFilter()), filterEnabled: true, lessonPlace: LessonPlace.REMOTE };
    const ids = await searchOrdersMW({ filter });
    expect(await getOrdersFilterForTeacherMW()).toEqual(filter);
    const orders = await getNewOrdersMW({ ids });
    expect(orders.length).toBeGreaterThan(0);
    for (const order of orders) {
      expect(order.subject?.id).toBe(filter.searchingSubjects[0]?.subjectId);
      expect(order.lessonPlace & LessonPlace.REMOTE).toBeTruthy();
    }
    expect((await searchOrdersMW({ filter: { ...filter, filterEnabled: false } })).length).toBeGreaterThan(ids.length);
  });

  it('have no filter for a beginner', async () => {
    connectAs(sandbox, EGOR);
    expect(await getOrdersFilterForTeacherMW()).toBeNull();
  });

  it('are read one by one, with the message that led there', async () => {
    const { id } = await findOrder(false);
    await getNewOrderForTeacherMW({ id, recipientId: 0 });
    expect(await getNewOrderForTeacherMW({ id, recipientId: 77 })).toMatchObject({ success: true, result: { id } });
    expect(sandbox.requests('/api/teacher/orders/:id').map(({ query }) => query)).toEqual(['', '?recipientId=77']);
  });

  it('never return once declined', async () => {
    const { id } = await findOrder(false);
    await declineOrderMW({ id });
    expect(await newOrderIds()).not.toContain(id);
    expect(await getNewOrderForTeacherMW({ id })).toMatchObject({
      success: false,
      errorCode: CommonRemoteApiErrors.OrderUnavailable,
    });
  });
});

describe('requests', () => {
  it('take the order out of the feed, are listed first, and can be withdrawn', async () => {
    const { id } = await findOrder(false);
    expect(await submitRequestMW({ order: { id }, comments: 'Готова начать', coef: 1 })).toMatchObject({
      success: true,
    });
    expect(await newOrderIds()).not.toContain(id);
    expect(await submitRequestMW({ order: { id }, comments: '' })).toMatchObject({
      success: false,
      errorCode: CommonRemoteApiErrors.RequestAlreadyExists,
    });

    const [request] = await getTeacherRequestsMW(allRequests);
    expect(request).toMatchObject({ order: { id }, comments: 'Готова начать', coefOriginal: 1, status: 1 });
    expect(await getTeacherRequestMW(request?.id ?? 0)).toEqual(request);

    await declineTeacherRequestMW(request?.id ?? 0);
    expect(await newOrderIds()).toContain(id);
    await expect(getTeacherRequestMW(request?.id ?? 0)).rejects.toMatchObject({
      message: 'Ошибка при запросе отправленного запроса',
      cause: { requestParams: { id: request?.id }, response: { status: 404 } },
    });
  });

  it('are listed in pages by a set of statuses', async () => {
    const { Accepted, ViewedByClient } = TeacherRequestStatus;
    const pages = [];
    for (const offset of [0, 20, 40]) pages.push(await getTeacherRequestsMW({ ...allRequests, offset }));
    expect(pages.map(({ length }) => length)).toEqual([20, 20, 6]);
    expect(new Set(pages.flat().map(({ id }) => id)).size).toBe(46);
    const some = await getTeacherRequestsMW({ ...allRequests, status: Accepted + ViewedByClient });
    expect(new Set(some.map(({ status }) => status))).toEqual(new Set([Accepted, ViewedByClient]));
  });
});

describe('taken orders', () => {
  it('begin with one that was taken at once, whose client is now a pupil', async () => {
    const { id } = await findOrder(true);
    const { result } = await appointToOrderMW({ orderId: id });
    const [first = 0] = await getMyOrderIdsForTeacherMW();
    const [order] = await getMyOrdersForTeacherByIdsMW({ ids: [first] });
    expect(order).toMatchObject({ id, client: { orderPhoneNumber: result?.userAccount?.phoneNumber } });
    expect(sandbox.world.courses.filter(({ orderId }) => orderId === id)).toHaveLength(1);
    expect(await newOrderIds()).not.toContain(id);
  });

  it('are refused where a request is needed', async () => {
    const { id } = await findOrder(false);
    expect(await appointToOrderMW({ orderId: id })).toMatchObject({ success: false });
    expect(await getMyOrderIdsForTeacherMW()).not.toContain(id);
  });

  it('keep the reports sent on them and change their status', async () => {
    const [orderId = 0] = await getMyOrderIdsForTeacherMW();
    const before = await getReportsMW({ orderId });
    const [option] = await reportOptionsMW({ orderId });
    if (!option) throw new Error('No form');
    const values = ['2026-03-12T00:00:00', '18:30:00', 'По скайпу'];
    const reportFields = option.reportFields.map((field, index) => ({ ...field, value: values[index] ?? null }));
    const answer = await sendReportMW({ reportOption: { ...option, reportFields } });
    expect(answer).toMatchObject({ showNextReport: true });
    expect(answer.errorMessage).toBeUndefined();

    const [report, ...earlier] = await getReportsMW({ orderId });
    expect(report).toMatchObject({ date: '10.03.2026 12:00', text: expect.stringContaining('12.03.2026') });
    expect(earlier).toEqual(before);
    const [order] = await getMyOrdersForTeacherByIdsMW({ ids: [orderId] });
    expect(order?.statusObject.id).toBe(OrderStatusCode.Arranged);
  });
});

it('switches the automatic appointment, which the user record then shows', async () => {
  const perks = () => sandbox.world.people.find(({ phoneNumber }) => phoneNumber === ANNA)?.perks;
  await availableTeacherEnableMW();
  expect(perks()).toContain(UserPerk.AvailableTeacherEnabled);
  await availableTeacherDisableMW();
  expect(perks()).not.toContain(UserPerk.AvailableTeacherEnabled);
  sandbox.next('/api/teacher/availableTeacher/enable', { status: 500 });
  await expect(availableTeacherEnableMW()).rejects.toMatchObject({
    message: 'Произошла ошибка при включении автоназначения. Status code: 500',
    cause: { status: 500 },
  });
});
