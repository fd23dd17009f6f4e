import { beforeEach, describe, expect, it } from 'vitest';
import { createSandbox, type Sandbox } from '../../sandbox';
import { connectAs } from '../../sandbox/connectAs';
import { ANNA, DARIA, VERA } from '../../sandbox/phones';
import { getLessonPaymentUrl } from '../app/utils';
import { BankCardDataType } from '../enums';
import { createLessonPayment, getLessonPayment } from './clientLessons';
import * as api from './money';
import { getUnpaidLessonsForClientMW } from './schedule';

const COURSE_OF_ANNA = 100;

let sandbox: Sandbox;

beforeEach(() => {
  sandbox = createSandbox({ now: '2026-03-10T12:00:00' });
  connectAs(sandbox, ANNA);
});

describe('the balance', () => {
  const pay = async (amount: number) => {
    const payment = { paymentToken: 'token', paymentMethodType: 'BANK_CARD', idempotenceKey: 'key', description: '' };
    const { result } = (await api.createBalanceRefillPayment({ ...payment, amount })).json();
    const paymentId = result?.paymentId ?? '';
    const statuses = [result?.status];
    for (let times = 0; times < 3; times += 1)
      statuses.push((await api.getPayment({ paymentId })).json().result?.status);
    return statuses.join(' ');
  };

  it.each([
    { amount: 700, statuses: 'pending pending pending succeeded', credited: 700, expected: 700 },
    { amount: 1001, statuses: 'canceled canceled canceled canceled', credited: 0, expected: 0 },
    { amount: 1002, statuses: 'pending pending pending pending', credited: 0, expected: 1002 },
  ])('after a payment of $amount', async ({ amount, statuses, credited, expected }) => {
    const before = await api.getBalanceMW();
    expect(await pay(amount)).toBe(statuses);
    const { current } = before;
    expect(await api.getBalanceMW()).toEqual({ ...before, current: current + credited, expected: current + expected });
    const [last] = await api.getInvoicesMW({ offset: 0, length: 20 });
    expect(last?.saldo).toBe(current + credited);
  });

  it('has a history in pages, each line following from the one before it', async () => {
    const pages = [];
    for (const offset of [0, 20, 40, 45]) pages.push(await api.getInvoicesMW({ offset, length: 20 }));
    expect(pages.map(({ length }) => length)).toEqual([20, 20, 5, 0]);
    const invoices = pages.flat();
    expect(invoices.map(({ saldo, amount }) => saldo - amount)).toEqual([
      ...invoices.slice(1).map(({ saldo }) => saldo),
      0,
    ]);
  });
});

describe('cards', () => {
  it('are added for payouts, and deleted by their owner', async () => {
    connectAs(sandbox, VERA);
    const saved = await api.getBankCardsMW();
    expect(saved).toMatchObject([{ type: BankCardDataType.SavedPaymentMethod }]);
    await api.addBankCardForPayoutsMW({ alias: 'alias', mask: '2200****1234', paymentSystem: 'Mir' });
    const [, card] = await api.getBankCardsMW();
    const { id = 0 } = card ?? {};
    expect(card).toEqual({ id, type: BankCardDataType.ForPayouts, mask: '2200****1234', paymentSystem: 'Mir' });

    connectAs(sandbox, ANNA);
    await expect(api.deleteProfileBankCardMW({ cardId: id })).rejects.toThrow(
      'Произошла ошибка удаления банковской карты',
    );
    connectAs(sandbox, VERA);
    await api.deleteProfileBankCardMW({ cardId: id });
    expect(await api.getBankCardsMW()).toEqual(saved);
  });
});

describe('payments of pupils', () => {
  const find = async (query: Parameters<typeof api.getDealOperationsIdsMW>[0]) =>
    api.getDealOperationsByIdsMV({ ids: await api.getDealOperationsIdsMW(query) });

  it('are found by day and pupil, newest first', async () => {
    const all = await find({});
    expect(sandbox.requests('/api/teacher/dealOperations/ids')).toMatchObject([
      { query: '?dateFrom=&dateTo=&receiptNotSent=' },
    ]);
    const dates = all.map(({ date }) => date);
    expect(dates).toEqual(dates.toSorted().reverse());

    const [dateTo = '', dateFrom = ''] = [dates[3], dates[6]].map((date) => date?.slice(0, 10));
    const days = (await find({ dateFrom, dateTo })).map(({ date }) => date.slice(0, 10));
    expect([days[0], days.at(-1)]).toEqual([dateTo, dateFrom]);

    const lessonCourseIds = [COURSE_OF_ANNA];
    const ofPupil = await find({ lessonCourseIds });
    expect(ofPupil).toEqual(all.filter(({ lessons }) => lessons[0]?.course.id === COURSE_OF_ANNA));
    expect(ofPupil.length).toBeGreaterThan(0);
  });

  it('keep the mark of a sent receipt', async () => {
    const [operation] = await find({ receiptNotSent: true });
    const operationId = operation?.id ?? 0;
    await api.setReceiptStatusMW({ operationId, receiptSent: true });
    expect(await api.getDealOperationsByIdsMV({ ids: [operationId] })).toEqual([{ ...operation, receiptSent: true }]);
  });

  const payInApp = async (lessonIds: number[]) => {
    const { result } = (await createLessonPayment({ lessonIds })).json();
    for (let times = 0; times < 3; times += 1) await getLessonPayment({ paymentId: result?.paymentId ?? '' });
  };
  const openLink = (lessonIds: number[]) => sandbox.fetch(new Request(getLessonPaymentUrl(lessonIds)));

  it.each([
    { where: 'in the app', pay: payInApp },
    { where: 'by a link, once', pay: async (ids: number[]) => [await openLink(ids), await openLink(ids)] },
  ])('reach the teacher when a client pays for lessons $where', async ({ pay }) => {
    const before = await api.getDealStatisticsMW();
    connectAs(sandbox, DARIA);
    const lessons = await getUnpaidLessonsForClientMW({ lessonCourseId: COURSE_OF_ANNA });
    const ids = lessons.slice(0, 2).map(({ id }) => id);
    await pay(ids);
    expect(await getUnpaidLessonsForClientMW({ lessonCourseId: COURSE_OF_ANNA })).toEqual(lessons.slice(2));

    connectAs(sandbox, ANNA);
    const [newest] = await find({});
    expect(newest?.lessons.map(({ id }) => id)).toEqual(ids);
    const income = newest?.outcomeAmount ?? 0;
    expect(await api.getDealStatisticsMW()).toEqual({
      totalIncome: before.totalIncome + income,
      incomeThisMonth: before.incomeThisMonth + income,
    });
  });
});
