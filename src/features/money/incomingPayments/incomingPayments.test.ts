import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs } from '../../../../sandbox/connectAs';
import { BORIS, VERA } from '../../../../sandbox/phones';
import { bindSessionService } from '../../../app/sessionService';
import { createPlainStore } from '../../../app/store';
import { createIncomingPaymentsControls, initialState } from './incomingPayments';

const IDS = '/api/teacher/dealOperations/ids';
const PAGE = '/api/teacher/dealOperationsByIds';
const STATISTICS = '/api/teacher/dealStatistics';
const RECEIPT = '/api/teacher/dealOperations/setReceiptStatus';

let sandbox: Sandbox;

const start = () => {
  const [getState, setState] = createPlainStore()(initialState);
  const controls = createIncomingPaymentsControls(getState, setState);
  return {
    ...controls,
    getState,
    settled: () => vi.waitFor(() => expect(getState()).toMatchObject({ request: false, requestDealStatistics: false })),
    shownIds: () => getState().payments.map(({ id }) => id),
  };
};

const paymentsOf = (teacher: number) =>
  sandbox.world.incomingPayments
    .filter(({ teacherId }) => teacherId === teacher)
    .sort((one, other) => other.date.localeCompare(one.date));

beforeEach(() => {
  sandbox = createSandbox();
  connectAs(sandbox, BORIS);
});

afterEach(() => bindSessionService());

it('shows the payments of a period, and of the chosen pupils', async () => {
  const payments = start();
  payments.initialize();
  await payments.settled();
  const all = paymentsOf(2);
  expect(payments.shownIds()).toEqual(all.slice(0, 20).map(({ id }) => id));

  const day = all[3]?.date.slice(0, 10) ?? '';
  await payments.setFilter({ dateFrom: day, dateTo: day, selectedPupils: [] });
  expect(payments.shownIds()).toEqual(all.filter(({ date }) => date.startsWith(day)).map(({ id }) => id));

  const pupil = payments.getState().payments[0]?.lessons[0]?.course;
  if (!pupil) throw new Error('the payment has no lesson');
  await payments.setFilter({ dateFrom: null, dateTo: null, selectedPupils: [pupil] });
  const pupils = payments.getState().payments.map(({ lessons }) => lessons[0]?.course.id);
  expect(new Set(pupils)).toEqual(new Set([pupil.id]));
});

it('shows nothing of the filter before, whose page was still on its way', async () => {
  const payments = start();
  sandbox.next(PAGE, { overtaken: true });
  payments.initialize();
  await vi.waitFor(() => expect(sandbox.requests(PAGE)).toHaveLength(1));
  const oldest = paymentsOf(2).at(-1);
  const day = oldest?.date.slice(0, 10) ?? '';
  await payments.setFilter({ dateFrom: null, dateTo: day, selectedPupils: [] });
  // The first reply comes right after the second.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(payments.shownIds()).toEqual([oldest?.id]);
});

it('tells that the ids have failed, and loads them again with the retry', async () => {
  const payments = start();
  sandbox.next(IDS, { status: 500 });
  payments.initialize();
  await payments.settled();
  expect(payments.getState()).toMatchObject({ loadingDealOperationsError: true, empty: false });
  payments.reload();
  await payments.settled();
  expect(payments.shownIds()).toHaveLength(20);
  expect(sandbox.requests(STATISTICS)).toHaveLength(1);
});

it('loads the statistics again, and leaves the list alone', async () => {
  const payments = start();
  sandbox.next(STATISTICS, { status: 500 });
  payments.initialize();
  await payments.settled();
  expect(payments.getState().loadingDealStatisticsError).toBe(true);
  payments.reload();
  await payments.settled();
  const totalIncome = paymentsOf(2).reduce((sum, { outcomeAmount }) => sum + outcomeAmount, 0);
  expect(payments.getState()).toMatchObject({ loadingDealStatisticsError: false, totalIncome });
  expect(sandbox.requests(IDS)).toHaveLength(1);
});

it('marks a receipt once the server has', async () => {
  const payments = start();
  payments.initialize();
  await payments.settled();
  const [first] = payments.getState().payments;
  const operationId = first?.id ?? 0;
  const isMarked = () => payments.getState().payments[0]?.receiptSent;
  sandbox.next(RECEIPT, { refuse: {} });
  await payments.toggleReceiptStatus({ operationId });
  expect(isMarked()).toBe(first?.receiptSent);
  await payments.toggleReceiptStatus({ operationId });
  expect(isMarked()).toBe(!first?.receiptSent);
  expect(paymentsOf(2)[0]?.receiptSent).toBe(!first?.receiptSent);
});

it.each([
  { who: 'a card for payouts', phone: BORIS, bankCardNotAdded: false },
  { who: 'only a card that pays', phone: VERA, bankCardNotAdded: true },
])('knows of a missing card: a teacher with $who', async ({ phone, bankCardNotAdded }) => {
  connectAs(sandbox, phone);
  const payments = start();
  payments.initialize();
  await vi.waitFor(() => expect(sandbox.requests('/api/teacher/cards')).toHaveLength(1));
  await payments.settled();
  expect(payments.getState().bankCardNotAdded).toBe(bankCardNotAdded);
});
