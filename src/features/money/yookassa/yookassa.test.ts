import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { createSandbox, type Effect, type Sandbox } from '../../../../sandbox';
import { connect } from '../../../../sandbox/connect';
import { connectAs } from '../../../../sandbox/connectAs';
import { BORIS } from '../../../../sandbox/phones';
import { bindAlerts } from '../../../app/notices';
import { bindSessionService } from '../../../app/sessionService';
import { createPlainStore } from '../../../app/store';
import { plainAlert } from '../../../platform/alert';
import { Yookassa } from '../../../platform/yookassa';
import { balanceRefillApi } from '.';
import { NOT_PAID } from './outcomes';
import { createYookassaControls, initialState } from './yookassa';

vi.mock('../../../platform/alert');
vi.mock('../../../platform/yookassa', () => ({
  Yookassa: { startTokenize: vi.fn(), startConfirmation: vi.fn(), dismiss: vi.fn() },
}));

const SETTINGS = '/api/payments/yookassa/settings';
const CREATE = 'POST /api/payments/yookassa/create';
const STATUS = '/api/payments/yookassa/getPayment';
const CONFIRMATION = '/api/payments/confirmation';

const UNKNOWN = 'Статус платежа неизвестен.';
const CANCELED_BY_BANK = 'Платеж отменен, возможно, на карте недостаточно средств.';
const NOT_CREATED = /^Ошибка создания платежа\./;
const purchase = { title: 'DOVRELA', subtitle: 'Подбор учеников - 1 шт.', customerId: '' };

const sdk = vi.mocked(Yookassa);
const showAlert = vi.fn();
let sandbox: Sandbox;

const open = () => {
  const [getState, setState] = createPlainStore()(initialState);
  return { ...createYookassaControls(balanceRefillApi, setState), getState };
};

const payInTime = async (payment: ReturnType<typeof open>, amount: number) => {
  const end = payment.pay({ ...purchase, amount });
  await vi.runAllTimersAsync();
  await end;
  const { paymentSuccess, paymentError, ...busy } = payment.getState();
  expect(busy).toEqual({ loadPaymentSettings: false, paymentInProgress: false });
  return paymentSuccess ? 'paid' : paymentError;
};

/** The person answers on the bank's page. */
const answerBank = async (confirmationUrl: string, decision: string) => {
  await sandbox.fetch(new Request(`${confirmationUrl}&decision=${decision}`));
};

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  sandbox = createSandbox({ now: '2026-03-10T12:00:00' });
  connectAs(sandbox, BORIS);
  bindAlerts(showAlert);
  sdk.startTokenize.mockResolvedValue({ result: 'OK', paymentToken: 'secret-token', paymentMethodType: 'BANK_CARD' });
  sdk.startConfirmation.mockResolvedValue({ result: 'FINISHED' });
  sdk.dismiss.mockResolvedValue();
});

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  bindAlerts();
  bindSessionService();
});

describe('what the person is told is what was booked', () => {
  /** Each request arrives twice, as when a proxy repeats it. */
  const repeatRequests = () =>
    connect({
      fetch: async (request) => {
        await sandbox.fetch(request.clone());
        return sandbox.fetch(request);
      },
    });

  const faults: [string, Effect | undefined][] = [
    ['is usual', {}],
    ['never arrives', { drop: true }],
    ['gets its reply lost', { lost: true }],
    ['runs out of a gateway’s time', { lost: true, status: 504 }],
    ['gets a broken gateway', { status: 502 }],
    ['is done, and fails all the same', { lost: true, status: 500 }],
    ['takes more than a minute', { delay: 70_000 }],
    ['is refused', { refuse: {} }],
    ['arrives twice', undefined],
  ];
  const confirmations = ['FINISHED', 'CANCELED', 'ERROR', 'another code', 'a failure'];
  const decisions = ['pay', 'refuse', 'leave'];

  const tryAttempt = async (amount: number, confirmation: string, decision: string) => {
    const operations = sandbox.world.balanceOperations.length;
    const payments = sandbox.world.payments.length;
    sdk.startConfirmation.mockImplementation(async ({ confirmationUrl }) => {
      await answerBank(confirmationUrl, decision);
      if (confirmation === 'a failure') throw new Error('SDK');
      return { result: confirmation };
    });
    const told = await payInTime(open(), amount);
    const booked = sandbox.world.balanceOperations.length - operations;
    const way = { amount, confirmation, decision, told };
    if (told === 'paid') expect({ ...way, booked }).toEqual({ ...way, booked: 1 });
    else if (told !== UNKNOWN) expect({ ...way, booked }).toEqual({ ...way, booked: 0 });
    expect(sandbox.world.payments.length - payments).toBeLessThan(2);
  };

  describe.each([SETTINGS, CREATE, STATUS])('when %s', (call) => {
    it.each(faults)('%s', async (_name, fault) => {
      if (!fault) repeatRequests();
      for (const confirmation of confirmations)
        for (const decision of decisions) {
          if (fault) sandbox.next(call, fault);
          await tryAttempt(700, confirmation, decision);
        }
      if (fault) sandbox.always(call, fault);
      for (const amount of [700, 1001, 1002, 1003, 1004]) await tryAttempt(amount, 'FINISHED', 'pay');
    });
  });
});

describe('the server', () => {
  it.each<{ name: string; call?: string; effects: Effect[]; amount?: number; told: string | RegExp; asked: number }>([
    { name: 'pays at once', effects: [], amount: 1003, told: 'paid', asked: 1 },
    { name: 'cancels', effects: [], amount: 1001, told: CANCELED_BY_BANK, asked: 1 },
    { name: 'refuses', effects: [{ refuse: {} }], told: NOT_CREATED, asked: 1 },
    { name: 'does not know the call', effects: [{ status: 404 }], told: NOT_PAID, asked: 1 },
    { name: 'fails once', effects: [{ status: 500 }], told: 'paid', asked: 2 },
    { name: 'fails again', effects: [{ lost: true, status: 500 }, { status: 503 }], told: UNKNOWN, asked: 2 },
    { name: 'has no settings', call: SETTINGS, effects: [{ refuse: {} }], told: NOT_PAID, asked: 0 },
    { name: 'gives no address', effects: [], amount: 1004, told: /^Ошибка страницы подтверждения оплаты\./, asked: 1 },
    { name: 'answers the repeated request', effects: [{ lost: true }], told: 'paid', asked: 2 },
    { name: 'answers neither', effects: [{ lost: true }, { drop: true }], told: UNKNOWN, asked: 2 },
    { name: 'refuses what it has done', effects: [{ lost: true }, { refuse: {} }], told: UNKNOWN, asked: 2 },
  ])('$name', async ({ call = CREATE, effects, amount = 700, told, asked }) => {
    for (const effect of effects) sandbox.next(call, effect);
    expect(await payInTime(open(), amount)).toEqual(told instanceof RegExp ? expect.stringMatching(told) : told);
    const keys = sandbox.requests(CREATE).map(({ body }) => (body as { idempotenceKey: string }).idempotenceKey);
    expect(keys).toHaveLength(asked);
    expect(new Set(keys).size).toBe(Math.min(asked, 1));
    // "Try again" would mean to pay again.
    expect(showAlert).not.toHaveBeenCalled();
    expect(sdk.dismiss).toHaveBeenCalledTimes(call === CREATE ? 1 : 0);
  });

  it('is asked about the payment at once, and then every three seconds for half a minute', async () => {
    const moments: number[] = [];
    const start = Date.now();
    connect({
      fetch: (request) => {
        if (request.url.includes(STATUS)) moments.push(Date.now() - start);
        return sandbox.fetch(request);
      },
    });
    expect(await payInTime(open(), 1002)).toBe(UNKNOWN);
    expect(moments).toEqual(Array.from({ length: 11 }, (_, check) => check * 3000));
  });
});

describe('the SDK', () => {
  it('is told what is paid for, and how', async () => {
    const payment = open();
    await payInTime(payment, 0.5);
    expect(sdk.startTokenize).toHaveBeenCalledWith({
      clientApplicationKey: 'sandbox-key',
      shopId: '1',
      authCenterClientId: 'sandbox',
      amount: { value: 0.5, currency: 'RUB' },
      title: 'DOVRELA',
      subtitle: 'Подбор учеников - 1 шт.',
      savePaymentMethod: 'OFF',
      applicationScheme: 'ziveviravivezuze://',
      paymentMethodTypes: ['SBERBANK', 'BANK_CARD', 'YOO_MONEY', 'SBP'],
      primaryColor: '#0e948c',
    });
    expect(sdk.startConfirmation).toHaveBeenCalledWith({
      shopId: '1',
      confirmationUrl: expect.stringContaining(CONFIRMATION),
      paymentMethodType: 'BANK_CARD',
      clientApplicationKey: 'sandbox-key',
    });
    await payInTime(payment, 0.5);
    const bodies = sandbox.requests(CREATE).map(({ body }) => body as { amount: number; idempotenceKey: string });
    expect(bodies.map(({ amount }) => amount)).toEqual([0.5, 0.5]);
    expect(bodies[0]?.idempotenceKey).not.toBe(bodies[1]?.idempotenceKey);
  });

  it.each([
    ['was closed', { result: 'CANCELED' }, ''],
    ['failed', { result: 'ERROR' }, expect.stringMatching(/^Ошибка обмена данными с Ю-кассой\./)],
  ])('%s, and nothing was created', async (_name, reply, told) => {
    sdk.startTokenize.mockResolvedValue(reply);
    expect(await payInTime(open(), 700)).toEqual(told);
    expect(sandbox.requests(CREATE)).toEqual([]);
  });

  it('leaves the confirmation to the bank’s app', async () => {
    sdk.startTokenize.mockResolvedValue({ result: 'OK', paymentToken: 'token', paymentMethodType: 'SBERBANK' });
    expect(await payInTime(open(), 1004)).toBe('');
    expect(plainAlert).toHaveBeenCalledExactlyOnceWith({
      title: 'Внимание',
      message: 'Платеж необходимо подтвердить в приложении банка.',
    });
  });

  it('changes nothing by failing to close', async () => {
    sdk.dismiss.mockRejectedValue(new Error('SDK'));
    expect(await payInTime(open(), 700)).toBe('paid');
  });
});

it('pays once, however often it is asked to', async () => {
  const payment = open();
  payment.pay({ ...purchase, amount: 700 });
  expect(await payInTime(payment, 700)).toBe('paid');
  expect(sandbox.world.payments).toHaveLength(1);
});

describe('a screen that has closed', () => {
  it('opens no SDK when the settings come', async () => {
    const payment = open();
    const end = payment.pay({ ...purchase, amount: 700 });
    const reload = vi.fn();
    expect(payment.leave(reload)).toBe(false);
    await end;
    expect(sdk.startTokenize).not.toHaveBeenCalled();
    expect(reload).not.toHaveBeenCalled();
  });

  it('opens no bank’s page when the payment is created, and has the balance read then', async () => {
    const payment = open();
    const letGo = sandbox.hold(CREATE);
    const end = payment.pay({ ...purchase, amount: 700 });
    await vi.waitFor(() => expect(sandbox.requests(CREATE)).toHaveLength(1));
    const reload = vi.fn();
    expect(payment.leave(reload)).toBe(true);
    expect(reload).toHaveBeenCalledTimes(1);
    letGo();
    await end;
    expect(reload).toHaveBeenCalledTimes(2);
    expect(sdk.startConfirmation).not.toHaveBeenCalled();
    expect(sdk.dismiss).toHaveBeenCalledOnce();
  });

  it('asks no more about the payment', async () => {
    const payment = open();
    const end = payment.pay({ ...purchase, amount: 1002 });
    await vi.waitFor(() => expect(sandbox.requests(STATUS)).toHaveLength(1));
    payment.leave(() => {});
    await vi.runAllTimersAsync();
    await end;
    expect(sandbox.requests(STATUS)).toHaveLength(1);
  });
});

it('prints neither keys nor tokens nor what was paid', async () => {
  const printed: unknown[] = [];
  for (const method of ['log', 'groupCollapsed', 'warn', 'error'] as const)
    vi.spyOn(console, method).mockImplementation((...values: unknown[]) => void printed.push(...values));
  sdk.startConfirmation.mockRejectedValue(new Error('secret-token'));
  sandbox.next(STATUS, { status: 500 });
  await payInTime(open(), 777);
  const text = JSON.stringify(printed, (_, value) =>
    value instanceof Error ? { message: value.message, cause: value.cause } : value,
  );
  expect(text).toContain(STATUS);
  expect(text).not.toMatch(/secret-token|sandbox-key|777|pending/);
});
