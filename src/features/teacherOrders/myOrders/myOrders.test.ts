import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs } from '../../../../sandbox/connectAs';
import { BORIS } from '../../../../sandbox/phones';
import { bindSessionService } from '../../../app/sessionService';
import { createPlainStore } from '../../../app/store';
import { OrderStatusCode } from '../../../enums';
import { createMyOrdersControls, initialState } from './myOrders';

let sandbox: Sandbox;

const start = () => {
  const [getState, setState] = createPlainStore()(initialState);
  return {
    ...createMyOrdersControls(getState, setState),
    getState,
    loadedIds: () => getState().myOrders.map(({ id }) => id),
  };
};

beforeEach(() => {
  sandbox = createSandbox();
  connectAs(sandbox, BORIS);
});

afterEach(() => bindSessionService());

it('loads every order once, though one was withdrawn after the ids had come', async () => {
  const { getMyOrders, getState, loadedIds } = start();
  await getMyOrders();
  const { ids = [] } = getState();
  expect(loadedIds()).toEqual(ids.slice(0, 20));

  const withdrawn = ids[25];
  sandbox.world.relations = sandbox.world.relations.filter(({ orderId }) => orderId !== withdrawn);
  await getMyOrders();
  await getMyOrders();
  expect(loadedIds()).toEqual(ids.filter((id) => id !== withdrawn));

  const sent = sandbox.requests('/api/teacher/myOrders').length;
  await getMyOrders();
  expect(sandbox.requests('/api/teacher/myOrders')).toHaveLength(sent);
  expect(getState().loading).toBe(false);
});

it('keeps what is there when a page fails, and goes on from it after the retry', async () => {
  const { getMyOrders, reloadOrders, getState, loadedIds } = start();
  await getMyOrders();
  sandbox.next('/api/teacher/myOrders', { status: 500 });
  await getMyOrders();
  expect(getState()).toMatchObject({ loading: false, loadingError: true });
  await getMyOrders();
  expect(loadedIds()).toHaveLength(20);

  reloadOrders();
  await vi.waitFor(() => expect(loadedIds()).toEqual(getState().ids?.slice(0, 40)));
  expect(getState()).toMatchObject({ loading: false, loadingError: false });
});

it('takes no notice of replies to a list that has been closed', async () => {
  const { initialize, getMyOrders, getState, loadedIds } = start();
  sandbox.next('/api/teacher/myOrders', { overtaken: true });
  const late = getMyOrders();
  await vi.waitFor(() => expect(sandbox.requests('/api/teacher/myOrders')).toHaveLength(1));
  initialize()();
  await getMyOrders();
  await late;
  expect(loadedIds()).toEqual(getState().ids?.slice(0, 20));
});

it('shows the order that was opened last, though the one before it is closed later', async () => {
  const { getMyOrders, initializeMyOrderFull, getState, loadedIds } = start();
  await getMyOrders();
  const [first = 0, second = 0] = loadedIds();
  sandbox.next('/api/teacher/myOrders', { overtaken: true });
  const closeFirst = initializeMyOrderFull(first);
  const closeSecond = initializeMyOrderFull(second);
  closeFirst();
  // The first reply comes right after the second.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(getState()).toMatchObject({ loadingOrder: false, myOrder: { id: second } });
  closeSecond();
  expect(getState()).toMatchObject({ loadingOrder: true, myOrder: undefined });
});

it('shows the new status of an order in the list and on its page', async () => {
  const { getMyOrders, initializeMyOrderFull, rereadOrder, getState } = start();
  await getMyOrders();
  const { id = 0 } = getState().myOrders[3] ?? {};
  initializeMyOrderFull(id);
  await vi.waitFor(() => expect(getState().myOrder?.id).toBe(id));
  const { taken } = sandbox.world.relations.find(({ orderId, taken: own }) => orderId === id && own) ?? {};
  if (taken) taken.status = OrderStatusCode.Canceled;
  await rereadOrder(id);
  const { myOrders, myOrder } = getState();
  const canceled = myOrders.filter(({ statusObject }) => statusObject.id === OrderStatusCode.Canceled);
  expect(canceled.map((order) => order.id)).toContain(id);
  expect(myOrder?.statusObject.id).toBe(OrderStatusCode.Canceled);
});

it('tells a failure from an order that is not there', async () => {
  const { reloadMyOrderFull, getState } = start();
  sandbox.next('/api/teacher/myOrders', { status: 500 });
  await reloadMyOrderFull(-1);
  expect(getState()).toMatchObject({ loadingOrder: false, loadingOrderError: true });
  await reloadMyOrderFull(-1);
  expect(getState()).toMatchObject({ loadingOrder: false, loadingOrderError: false, myOrder: undefined });
});
