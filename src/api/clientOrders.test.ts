import { beforeEach, describe, expect, it } from 'vitest';
import { createSandbox, type Sandbox } from '../../sandbox';
import { connect } from '../../sandbox/connect';
import { connectAs } from '../../sandbox/connectAs';
import { BORIS, DARIA } from '../../sandbox/phones';
import { AdditionalOrderStatusCode, CommonRemoteApiErrors, LessonPlace, OrderState } from '../enums';
import { DEFAULT_ORDER_PARAMS } from '../orderParams/constants';
import * as api from './clientOrders';
import type { OrderParams } from './records';
import { loginWithPasswordMW, sendShortCodeToPhoneMW, verifyPhoneAndLoginMW } from './session';
import { searchOrdersMW } from './teacherOrders';

const PUBLISHED = 540_001;
const NEW = 540_002;
const WITHOUT_REGION = 540_000;
const FINISHED = 540_020;

const order: OrderParams = {
  ...DEFAULT_ORDER_PARAMS,
  areaId: 1,
  subjectId: 8,
  lessonPlace: LessonPlace.REMOTE,
  contactName: 'Ольга',
  phone: DARIA,
  orderSource: 99,
};

let sandbox: Sandbox;

beforeEach(() => {
  sandbox = createSandbox({ now: '2026-03-10T12:00:00' });
  connectAs(sandbox, DARIA);
});

const publish = async (orderId: number) => {
  expect(await api.isOrderReadyToPublishMW({ orderId })).toEqual({ permission: true, comments: '' });
  await api.publishOrderMW({ orderId });
};

/** The new orders of a teacher who has not narrowed them. */
const seenByTeachers = async () => {
  connectAs(sandbox, BORIS);
  const filter = {
    searchingSubjects: [],
    districts: [],
    areaId: 1,
    filterEnabled: false,
    lessonPlace: LessonPlace.NOT_SET,
    minPrice: null,
    maxPrice: null,
    searchRemoteFromAllAreas: true,
    sexAgeEtcFilterIsEnabled: false,
    subscribeForMatches: null,
  };
  const ids = await searchOrdersMW({ filter });
  connectAs(sandbox, DARIA);
  return ids;
};

describe('every call', () => {
  type Wrapper = Extract<keyof typeof api, `${string}MW` | `${string}Middleware`>;

  const outcome = { success: true, errorCode: CommonRemoteApiErrors.Ok, errorMessage: '', errors: null };
  const published = expect.objectContaining({
    id: PUBLISHED,
    state: OrderState.InProgress,
    subject: { id: 8, name: 'Математика' },
    lessonPlaceRemote: true,
  });

  const calls: Record<Wrapper, { call: () => Promise<unknown>; gives: unknown }> = {
    createNewOrderMW: {
      call: () => api.createNewOrderMW({ orderParams: order }),
      gives: { createOrderResponse: { order: { id: expect.any(Number) } }, ...outcome },
    },
    editOrderMiddleware: {
      call: () => api.editOrderMiddleware({ editableOrderParams: { ...order, id: NEW } }),
      gives: { editableOrder: expect.objectContaining({ id: NEW, contactName: 'Ольга' }), ...outcome },
    },
    getEditableOrderMiddleware: {
      call: () => api.getEditableOrderMiddleware({ orderId: PUBLISHED }),
      gives: expect.objectContaining({ id: PUBLISHED, subjectId: 8, additionalProperties: expect.any(Array) }),
    },
    isOrderReadyToPublishMW: {
      call: () => api.isOrderReadyToPublishMW({ orderId: WITHOUT_REGION }),
      gives: { permission: false, comments: expect.stringContaining('регион') },
    },
    publishOrderMW: { call: () => api.publishOrderMW({ orderId: NEW }), gives: undefined },
    hideOrderMW: { call: () => api.hideOrderMW({ orderId: PUBLISHED }), gives: outcome },
    showOrderMW: { call: () => api.showOrderMW({ orderId: PUBLISHED }), gives: { order: published, ...outcome } },
    cancelOrderMiddleware: { call: () => api.cancelOrderMiddleware({ orderId: PUBLISHED }), gives: outcome },
    createDuplicateOrderMiddleware: {
      call: () => api.createDuplicateOrderMiddleware({ orderId: FINISHED }),
      gives: { duplicateOrderId: expect.any(Number), ...outcome },
    },
    getOrderMiddleware: {
      call: () => api.getOrderMiddleware({ orderId: PUBLISHED }),
      gives: { order: published, ...outcome },
    },
    getClientOrdersMW: { call: () => api.getClientOrdersMW({ ids: [PUBLISHED] }), gives: [published] },
    getClientOrdersIdsMW: { call: () => api.getClientOrdersIdsMW(), gives: expect.arrayContaining([PUBLISHED, NEW]) },
    getOrdersForClientMiddleware: {
      call: () => api.getOrdersForClientMiddleware({ onlyWorkingStatuses: true }),
      gives: expect.arrayContaining([published]),
    },
    getClientOrderUpdateMW: {
      call: () => api.getClientOrderUpdateMW({ orderId: PUBLISHED }),
      gives: { lastRelevanceDate: '2026-03-10T11:30:00' },
    },
  };

  it.each(Object.entries(calls))('%s', async (_name, { call, gives }) => {
    expect(await call()).toEqual(gives);
  });
});

describe('the life of an order', () => {
  it('goes from the list of the client to the teachers and back', async () => {
    const { createOrderResponse } = await api.createNewOrderMW({ orderParams: order });
    const orderId = createOrderResponse?.order.id ?? 0;
    expect((await api.getClientOrdersIdsMW())[0]).toBe(orderId);
    expect(await seenByTeachers()).not.toContain(orderId);

    await publish(orderId);
    expect(await seenByTeachers()).toContain(orderId);

    await api.hideOrderMW({ orderId });
    expect((await api.getOrderMiddleware({ orderId })).order).toMatchObject({ isRequestsEnabled: false });
    expect(await seenByTeachers()).not.toContain(orderId);

    await api.showOrderMW({ orderId });
    expect(await seenByTeachers()).toContain(orderId);

    await api.cancelOrderMiddleware({ orderId, additionalOrderStatusCode: AdditionalOrderStatusCode.Rest });
    expect((await api.getOrderMiddleware({ orderId })).order).toMatchObject({ state: OrderState.Finished });
    expect(await seenByTeachers()).not.toContain(orderId);
    expect(await api.showOrderMW({ orderId })).toMatchObject({ success: false, order: null });

    const { duplicateOrderId } = await api.createDuplicateOrderMiddleware({ orderId });
    expect(await seenByTeachers()).toContain(duplicateOrderId);
  });

  it('keeps everything that was edited', async () => {
    const additionalProperties = order.additionalProperties.map((property) =>
      property.name === 'comments' ? { ...property, value: 'Домофон не работает' } : property,
    );
    const edited = { ...order, id: NEW, minPrice: 700, subjectAdditionIds: [2], additionalProperties };
    await api.editOrderMiddleware({ editableOrderParams: edited });
    // Empty fields are left out.
    expect({ ...order, ...(await api.getEditableOrderMiddleware({ orderId: NEW })) }).toEqual({
      ...edited,
      additionalProperties: additionalProperties.map((property) => ({ ...property, id: expect.any(Number) })),
    });
    expect((await api.getOrderMiddleware({ orderId: NEW })).order).toMatchObject({
      minPrice: 700,
      subjectAdditions: [{ id: 2 }],
      properties: expect.arrayContaining([expect.objectContaining({ value: 'Домофон не работает' })]),
    });
  });

  it('begins with a guest, and goes on with whoever signs in with its phone', async () => {
    const phone = '+79000000008';
    connectAs(sandbox);
    const { createOrderResponse } = await api.createNewOrderMW({ orderParams: { ...order, phone } });
    const orderId = createOrderResponse?.order.id ?? 0;
    expect(await api.getEditableOrderMiddleware({ orderId })).toMatchObject({ contactName: 'Ольга' });

    const { result } = await sendShortCodeToPhoneMW({ phoneNumber: phone });
    const confirmation = { hash: result?.hash ?? '', phoneNumber: phone, confirmationCode: '1234' };
    expect(await verifyPhoneAndLoginMW(confirmation)).toMatchObject({ userInfo: { firstName: 'Ольга' } });
    await expect(api.getEditableOrderMiddleware({ orderId })).rejects.toThrow('Status code: 404');
    connectAs(sandbox, phone);
    expect(await api.getClientOrdersIdsMW()).toEqual([orderId]);
  });

  it('begins with a guest who then signs in with his password', async () => {
    connectAs(sandbox);
    const { createOrderResponse } = await api.createNewOrderMW({ orderParams: order });
    await loginWithPasswordMW({ login: DARIA, password: 'sandbox1' });
    connectAs(sandbox, DARIA);
    expect(await api.getClientOrdersIdsMW()).toContain(createOrderResponse?.order.id);
  });

  it('is refused without a phone number, with a text for the user', async () => {
    expect(await api.createNewOrderMW({ orderParams: { ...order, phone: '' } })).toEqual({
      createOrderResponse: null,
      success: false,
      errorCode: CommonRemoteApiErrors.PhoneNumberRequired,
      errorMessage: 'Укажите номер телефона.',
      errors: null,
    });
  });
});

it('tells the server where an order was made, whatever the record said', async () => {
  await api.createNewOrderMW({ orderParams: order });
  expect(sandbox.requests('/api/orders/new')).toMatchObject([{ body: { orderSource: 23, subjectId: 8 } }]);
});

it.each([
  { path: '/api/client/order', query: '?orderId=1&getRelevantOrder=false', call: () => api.getOrder({ orderId: 1 }) },
  {
    path: '/api/client/order/cancel',
    query: '?orderId=1&additionalStatusId=',
    call: () => api.cancelOrder({ orderId: 1 }),
  },
  { path: '/api/client/orders', query: '', call: () => api.getClientOrders({ ids: [] }) },
])('asks $path with the query "$query"', async ({ path, query, call }) => {
  await call();
  expect(sandbox.requests(path)).toMatchObject([{ query }]);
});

describe('a failure', () => {
  it.each([
    {
      path: '/api/client/order/cancel',
      call: () => api.cancelOrderMiddleware({ orderId: 1, additionalOrderStatusCode: AdditionalOrderStatusCode.Rest }),
      message: 'Произошла ошибка при снятии заявки. Additional order status code: 19. Status code: 500',
    },
    {
      path: '/api/client/orders/relevant',
      call: () => api.getOrdersForClientMiddleware({ onlyWorkingStatuses: false }),
      message: 'Произошла ошибка загрузки отмененных заявок. Status code: 500',
    },
  ])('of $path is told with its details', async ({ path, call, message }) => {
    sandbox.next(path, { status: 500 });
    await expect(call()).rejects.toThrow(message);
  });

  it('is an empty list where the order to edit should be', async () => {
    connect({ fetch: async () => Response.json([]) });
    await expect(api.getEditableOrderMiddleware({ orderId: 1 })).rejects.toThrow(
      'Произошла ошибка загрузки редактируемой заявки. Status code: 200',
    );
  });

  it('is no duplicate without a number for an id', async () => {
    connect({ fetch: async () => Response.json({ success: true, result: { id: '5' }, errorCode: 0 }) });
    expect(await api.createDuplicateOrderMiddleware({ orderId: 1 })).toMatchObject({
      success: true,
      duplicateOrderId: null,
    });
  });
});
