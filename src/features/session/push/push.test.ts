import { beforeEach, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connect } from '../../../../sandbox/connect';
import { AppEvents, BellMessagesEvents, subscribe } from '../../../app/events';
import { plainAlert } from '../../../platform/alert';
import type { PhonePush, PushData } from '../../../platform/push.types';
import { createNotificationService, handleMessage } from './service';

vi.mock('../../../platform/alert');

/** A phone whose services note what is asked of them; `press`, `receive` and `renewToken` are the user's and vendor's part. */
const createPhone = () => {
  const listeners = { message: new Set<(data?: PushData) => void>(), token: new Set<(token: string) => void>() };
  const presses: ((data: PushData) => void)[] = [];
  const listenTo =
    <Listener>(set: Set<Listener>) =>
    (listener: Listener) => {
      set.add(listener);
      return () => void set.delete(listener);
    };
  const phone = {
    requestPermission: vi.fn(async () => ({ granted: true, status: 'granted' })),
    getToken: vi.fn(async () => 'push-token'),
    onMessage: listenTo(listeners.message),
    onTokenRefresh: listenTo(listeners.token),
    onBackgroundMessage: vi.fn(),
    createChannels: vi.fn(async () => {}),
    show: vi.fn(async () => {}),
    cancel: vi.fn(async () => {}),
    getShown: vi.fn(async () => [
      { id: 'a', data: { id: '17', action: 'ORDER' } },
      { id: 'b', data: { id: '18', action: 'NEW_CHAT_MESSAGE' } },
    ]),
    getOpeningPress: vi.fn(async () => undefined),
    onPress: (listener: (data: PushData) => void) => void presses.push(listener),
    areNotificationsAllowed: vi.fn(async () => true),
    openNotificationSettings: vi.fn(async () => {}),
    isBatteryRestricted: vi.fn(async () => false),
    openBatterySettings: vi.fn(async () => {}),
    onNextActive: vi.fn((listener: () => void) => listener()),
  } satisfies PhonePush;
  return {
    ...phone,
    press: (data: PushData) => presses.map((listener) => listener(data)),
    receive: (data: PushData) => [...listeners.message].map((listener) => listener(data)),
    renewToken: (token: string) => [...listeners.token].map((listener) => listener(token)),
  };
};

let sandbox: Sandbox;
let phone: ReturnType<typeof createPhone>;
const heard: unknown[][] = [];

beforeEach(() => {
  sandbox = createSandbox();
  connect(sandbox);
  phone = createPhone();
  heard.length = 0;
  vi.mocked(plainAlert).mockReset();
});

for (const event of [
  AppEvents.EXTERNAL_ACTION,
  AppEvents.FCM_TOKEN_CHANGED,
  AppEvents.LOG_ERROR,
  BellMessagesEvents.CHECK_FOR_UNREAD,
]) {
  subscribe(event, (payload) => heard.push(payload === undefined ? [event] : [event, payload]));
}

it('reports the push token and each newer one, and stops at the sign-out', async () => {
  const service = createNotificationService(phone);
  await service.subscribe();
  await service.subscribe();
  await vi.waitFor(() => expect(heard).toHaveLength(4));
  phone.renewToken('newer');
  expect(heard.filter(([event]) => event === AppEvents.FCM_TOKEN_CHANGED).map(([, token]) => token)).toEqual([
    'push-token',
    'push-token',
    'newer',
  ]);
  service.unsubscribe();
  expect(phone.renewToken('unheard')).toEqual([]);
});

it('asks the user once, whoever wants to know at the same time', async () => {
  let answer = (_answer: { granted: boolean; status: string }) => {};
  phone.requestPermission.mockImplementation(() => new Promise((resolve) => (answer = resolve)));
  const { requestUserPermission, subscribe } = createNotificationService(phone);
  const asked = Promise.all([requestUserPermission(), subscribe()]);
  await vi.waitFor(() => expect(heard).toHaveLength(1));
  answer({ granted: true, status: 'granted' });
  await asked;
  expect(phone.requestPermission).toHaveBeenCalledOnce();
});

it('fetches no token without the permission, and says why', async () => {
  phone.requestPermission.mockResolvedValue({ granted: false, status: 'denied' });
  await createNotificationService(phone).subscribe();
  expect(heard).toEqual([[BellMessagesEvents.CHECK_FOR_UNREAD], [AppEvents.LOG_ERROR, expect.any(Error)]]);
  expect(phone.getToken).not.toHaveBeenCalled();
});

const shown = JSON.stringify({ title: 'Новая заявка', body: 'Математика' });

it.each<[string, PushData, { cancelled?: string; title?: string; receipts: number }]>([
  [
    'recalls a notification',
    { action: 'CANCEL_NOTIFICATION', actionParams: '{"id":"17"}' },
    { cancelled: '17', receipts: 0 },
  ],
  ['shows without a receipt', { recipientId: '0', custom_notification: shown }, { title: 'Новая заявка', receipts: 0 }],
  ['shows and confirms', { recipientId: '123', custom_notification: shown }, { title: 'Новая заявка', receipts: 1 }],
  ['ends at a broken message', { custom_notification: '{' }, { receipts: 0 }],
])('%s', async (_what, data, { cancelled, title, receipts }) => {
  await handleMessage(phone, { id: '5', ...data });
  expect(sandbox.requests('/api/push/markAsDelivered')).toHaveLength(receipts);
  if (cancelled) expect(phone.cancel).toHaveBeenCalledWith(cancelled);
  if (title) expect(phone.show).toHaveBeenCalledWith(expect.objectContaining({ id: '5', title, channelId: 'default' }));
  else expect(phone.show).not.toHaveBeenCalled();
});

it('follows a press once, however often the session has started', async () => {
  const service = createNotificationService(phone);
  service.handleMessagesInteractions();
  service.handleMessagesInteractions();
  phone.press({ action: 'ORDER' });
  phone.press({ action: 'ORDER', actionParams: '{"orderId":5}', recipientId: '0' });
  expect(heard).toEqual([
    [AppEvents.EXTERNAL_ACTION, { action: 'ORDER', actionParams: '{"orderId":5}', recipientId: '0' }],
  ]);
});

it('takes away the notifications that are meant', async () => {
  const service = createNotificationService(phone);
  await service.cancelBellNotifications();
  await service.cancelMessageById(18);
  expect(phone.cancel.mock.calls).toEqual([['a'], ['b']]);
});

it('leads the user through the settings before an option that needs notifications', async () => {
  const service = createNotificationService(phone);
  const choose = (button: number) =>
    vi.mocked(plainAlert).mockImplementationOnce(({ buttons }) => buttons?.[button]?.onPress?.());

  phone.areNotificationsAllowed.mockResolvedValueOnce(false);
  choose(0);
  expect(await service.checkAndRequestUserPermission()).toBe(false);
  expect(phone.isBatteryRestricted).not.toHaveBeenCalled();

  phone.areNotificationsAllowed.mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  phone.isBatteryRestricted.mockResolvedValue(true);
  choose(1);
  choose(1);
  expect(await service.checkAndRequestUserPermission()).toBe(true);
  expect(phone.createChannels).toHaveBeenCalledOnce();
  expect(phone.openBatterySettings).toHaveBeenCalledOnce();
});
