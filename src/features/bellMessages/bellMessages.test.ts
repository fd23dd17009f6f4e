import { afterEach, beforeEach, expect, it } from 'vitest';
import { createSandbox, type Sandbox } from '../../../sandbox';
import { connect } from '../../../sandbox/connect';
import { AppEvents, emit, subscribe } from '../../app/events';
import { noteSignOut } from '../../app/latest';
import { bindSessionService, sessionService } from '../../app/sessionService';
import { createPlainStore } from '../../app/store';
import { createBellMessagesControls, initialState } from './bellMessages';

let sandbox: Sandbox;
const errors: unknown[] = [];

const start = () => {
  const [getState, setState] = createPlainStore()(initialState);
  return { ...createBellMessagesControls(getState, setState), getState };
};

const bodies = (call: string) => sandbox.requests(call).map(({ body }) => body);

beforeEach(() => {
  sandbox = createSandbox();
  connect(sandbox);
  const [anna] = sandbox.world.people;
  const token = anna && sandbox.world.accounts.issueToken(anna);
  bindSessionService({ ...sessionService, getSessionState: () => ({ token }) });
  errors.length = 0;
  return subscribe(AppEvents.LOG_ERROR, (error) => errors.push(error));
});

afterEach(() => {
  noteSignOut();
  bindSessionService();
});

it('loads page after page until one is empty', async () => {
  const { getState, getBellMessages } = start();
  const lengths: number[] = [];
  while (!getState().endReached) {
    await getBellMessages();
    lengths.push(getState().messages.length);
  }
  expect(lengths).toEqual([10, 20, 23, 23]);
  expect(getState()).toMatchObject({ request: false, empty: false, unreadCount: 0 });
});

it('marks unread messages as read, those without an id by their recipient', async () => {
  const [first, second, third, fourth] = sandbox.world.messages;
  if (!first || !second || !third || !fourth) throw new Error('The sample has too few messages');
  sandbox.world.messages = [
    { ...first, id: 5, isRead: false },
    { ...second, id: 0, recipientId: '81', isRead: false },
    { ...third, id: 7, isRead: false },
    { ...fourth, isRead: true },
  ];
  const { getState, getBellMessages } = start();
  sandbox.next('/api/message/markAsRead', { status: 500 });
  await getBellMessages();
  expect(bodies('/api/message/markAsRead')).toEqual([[5, 7]]);
  expect(bodies('/api/message/recipients/markAsRead')).toEqual([[81]]);
  expect(errors).toMatchObject([{ message: /ошибка/ }]);
  expect(getState().unreadCount).toBe(2);

  sandbox.world.messages = sandbox.world.messages.slice(3);
  await start().getBellMessages();
  expect(bodies('/api/message/markAsRead')).toHaveLength(1);
});

it('counts as read what came while the list was open and its reader away', async () => {
  const { getState, initialize } = start();
  const close = initialize();
  await expect.poll(() => sandbox.requests('/api/messages/unread/count')).toHaveLength(1);
  const [newest] = sandbox.world.messages;
  if (newest) sandbox.world.messages.unshift({ ...newest, id: 900, title: 'Новая заявка', isRead: false });
  emit(AppEvents.FOREGROUND_STATE);
  await expect.poll(() => getState().messages[0]?.id).toBe(900);
  await expect.poll(() => bodies('/api/message/markAsRead').at(-1)).toEqual([900]);
  close();
});

it('tells of a failed page and loads it again when asked; the count stays', async () => {
  const { getState, getBellMessages, checkForUnreadMessages, retry, reset } = start();
  await checkForUnreadMessages();
  const { unreadCount } = getState();
  sandbox.next('/api/messages', { status: 500 });
  await getBellMessages();
  expect(getState()).toMatchObject({ request: false, error: true, messages: [] });
  expect(errors).toHaveLength(1);
  reset();
  expect(unreadCount).toBeGreaterThan(0);
  expect(getState()).toEqual({ ...initialState, unreadCount });

  sandbox.next('/api/messages', { status: 500 });
  await getBellMessages();
  await retry();
  expect(getState()).toMatchObject({ request: false, error: false, messages: { length: 10 } });
});

it('forgets a page that arrives after the list was closed', async () => {
  const { getState, getBellMessages, reset } = start();
  const loading = getBellMessages();
  reset();
  await loading;
  expect(getState().messages).toEqual([]);
  expect(bodies('/api/message/markAsRead')).toEqual([]);
});
