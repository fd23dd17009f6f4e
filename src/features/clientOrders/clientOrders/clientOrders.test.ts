import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs } from '../../../../sandbox/connectAs';
import { DARIA } from '../../../../sandbox/phones';
import { bindSessionService } from '../../../app/sessionService';
import { createPlainStore } from '../../../app/store';
import { createClientOrdersControls, initialState } from './clientOrders';

let sandbox: Sandbox;
let ids: number[];

const start = () => {
  const [getState, setState] = createPlainStore()(initialState);
  return {
    ...createClientOrdersControls(getState, setState),
    getState,
    loadedIds: () => getState().orders.map(({ id }) => id),
  };
};

const pagesAsked = () => sandbox.requests('/api/client/orders').length;

beforeEach(async () => {
  sandbox = createSandbox();
  connectAs(sandbox, DARIA);
  const list = start();
  await list.loadOrders();
  ids = list.getState().ordersIds;
});

afterEach(() => bindSessionService());

it('keeps what is there when a page fails, and goes on from it after the retry', async () => {
  const { loadOrders, retryLoadOrders, getState, loadedIds } = start();
  await loadOrders();
  sandbox.next('/api/client/orders', { status: 500 });
  await loadOrders();
  expect(getState()).toMatchObject({ loading: false, errorLoading: expect.any(Error) });
  await loadOrders();
  expect(loadedIds()).toEqual(ids.slice(0, 20));

  retryLoadOrders();
  await vi.waitFor(() => expect(loadedIds()).toEqual(ids));
  expect(getState()).toMatchObject({ loading: false, errorLoading: undefined });
});

it.each([
  ['shown', 3],
  ['under way', 22],
])('takes out an order cancelled while a page loads: %s', async (_where, place) => {
  const { loadOrders, filterOrders, getState, loadedIds } = start();
  await loadOrders();
  const asked = pagesAsked();
  sandbox.next('/api/client/orders', { delay: 20 });
  const page = loadOrders();
  await vi.waitFor(() => expect(pagesAsked()).toBe(asked + 1));
  filterOrders(ids[place] ?? 0);
  await page;
  await vi.waitFor(() => expect(getState().loading).toBe(false));
  expect(loadedIds()).toEqual(ids.toSpliced(place, 1));
});

it('takes no notice of replies to a list that has been closed', async () => {
  const { initialize, loadOrders, getState, loadedIds } = start();
  const late = loadOrders();
  initialize()();
  await loadOrders();
  await late;
  expect(loadedIds()).toEqual(ids.slice(0, 20));
  expect(getState().loading).toBe(false);
});
