import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs } from '../../../../sandbox/connectAs';
import { BORIS } from '../../../../sandbox/phones';
import { AppEvents, emit } from '../../../app/events';
import { bindSessionService } from '../../../app/sessionService';
import { createPlainStore } from '../../../app/store';
import { createBalanceControls, initialState } from './balance';

const BALANCE = '/api/teacher/balance';
const INVOICES = '/api/teacher/invoices';
const OPERATIONS = 45;

let sandbox: Sandbox;

const start = () => {
  const [getState, setState] = createPlainStore()(initialState);
  return { ...createBalanceControls(getState, setState), getState };
};

const settled = ({ getState }: ReturnType<typeof start>) =>
  vi.waitFor(() => expect(getState()).toMatchObject({ requestBalance: false, requestInvoices: false }));

const askedOffsets = () => sandbox.requests(INVOICES).map(({ query }) => new URLSearchParams(query).get('offset'));

beforeEach(() => {
  sandbox = createSandbox();
  connectAs(sandbox, BORIS);
});

afterEach(() => bindSessionService());

it('loads every operation once, though another arrives meanwhile, and then asks for no more', async () => {
  const balance = start();
  balance.loadBalanceAndInvoices();
  await settled(balance);
  const now = sandbox.world.clock.now().format();
  sandbox.world.balanceOperations.push({ teacherId: 2, dateOfCreation: now, amount: 5000, description: '' });
  for (let page = 0; page < 4; page += 1) await balance.loadInvoices();
  const { invoices, current, isEmpty } = balance.getState();
  expect(new Set(invoices.map(({ saldo }) => saldo)).size).toBeGreaterThan(20);
  expect(new Set(invoices.map(({ id }) => id)).size).toBe(OPERATIONS);
  expect(invoices).toHaveLength(OPERATIONS);
  expect(invoices[0]?.saldo).toBe(current);
  expect(isEmpty).toBe(false);
  expect(askedOffsets()).toEqual(['0', '20', '40', '46']);
});

it('shows the newest balance, whichever reply comes last', async () => {
  const balance = start();
  sandbox.next(BALANCE, { overtaken: true });
  const old = balance.loadBalance();
  await vi.waitFor(() => expect(sandbox.requests(BALANCE)).toHaveLength(1));
  const now = sandbox.world.clock.now().format();
  sandbox.world.balanceOperations.push({ teacherId: 2, dateOfCreation: now, amount: 5000, description: '' });
  await balance.loadBalance();
  const { current } = balance.getState();
  await old;
  expect(balance.getState()).toMatchObject({ current, requestBalance: false });
});

it('begins anew with the first page, though one is still on its way', async () => {
  const balance = start();
  await balance.loadInvoices();
  sandbox.next(INVOICES, { overtaken: true });
  const late = balance.loadInvoices();
  await vi.waitFor(() => expect(sandbox.requests(INVOICES)).toHaveLength(2));
  balance.loadBalanceAndInvoices();
  await settled(balance);
  await late;
  expect(balance.getState().invoices.map(({ id }) => id)).toEqual(Array.from({ length: 20 }, (_, index) => index));
});

it('loads again only what has failed', async () => {
  const balance = start();
  sandbox.next(BALANCE, { refuse: {} });
  balance.loadBalanceAndInvoices();
  await settled(balance);
  expect(balance.getState()).toMatchObject({ loadingBalanceError: true, loadingInvoicesError: false });
  balance.reload();
  await settled(balance);
  expect(balance.getState()).toMatchObject({ loadingBalanceError: false, current: expect.any(Number) });
  expect(askedOffsets()).toEqual(['0']);

  sandbox.next(INVOICES, { status: 500 });
  await balance.loadInvoices();
  expect(balance.getState().loadingInvoicesError).toBe(true);
  balance.reload();
  await settled(balance);
  expect(balance.getState().invoices).toHaveLength(40);
  expect(sandbox.requests(BALANCE)).toHaveLength(2);
});

it('has, after a return, what is new above the rows that were there, and forgets a failure', async () => {
  const balance = start();
  sandbox.next(BALANCE, { status: 502 });
  const close = balance.initialize();
  await settled(balance);
  const { invoices } = balance.getState();
  const now = sandbox.world.clock.now().format();
  sandbox.world.balanceOperations.push({ teacherId: 2, dateOfCreation: now, amount: 700, description: '' });
  emit(AppEvents.FOREGROUND_STATE);
  await vi.waitFor(() => expect(balance.getState()).toMatchObject({ current: expect.any(Number) }));
  await vi.waitFor(() => expect(balance.getState().invoices.slice(1)).toEqual(invoices.slice(0, -1)));
  expect(balance.getState()).toMatchObject({
    loadingBalanceError: false,
    current: balance.getState().invoices[0]?.saldo,
  });
  close();
});
