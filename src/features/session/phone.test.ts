import { beforeEach, expect, it, vi } from 'vitest';
import { createSandbox } from '../../../sandbox';
import { connect } from '../../../sandbox/connect';
import { bindSessionService } from '../../app/sessionService';
import { createPlainStore } from '../../app/store';
import { reportNotificationsEnabled, reportUserProfile } from '../../platform/analytics';
import { createSessionControls } from './controls';
import { sessionInitialState, sessionReducer } from './state';

const { vault, heard } = vi.hoisted(() => ({ vault: new Map<string, string>(), heard: { messages: 0, presses: 0 } }));

vi.mock('../../platform/analytics');
vi.mock('../../platform/push', () => ({
  phonePush: {
    requestPermission: async () => ({ granted: true, status: 'granted' }),
    createChannels: async () => {},
    getToken: async () => 'push-token',
    onTokenRefresh: () => () => {},
    onMessage: () => {
      heard.messages += 1;
      return () => {
        heard.messages -= 1;
      };
    },
    onPress: () => {
      heard.presses += 1;
    },
  },
}));
vi.mock('../../platform/protectedStorage', () => ({
  protectedStorage: {
    read: async (key: string) => vault.get(key) ?? null,
    write: async (key: string, text: string) => void vault.set(key, text),
    remove: async (key: string) => void vault.delete(key),
  },
}));

const start = async () => {
  const [getState, dispatch] = createPlainStore()(sessionInitialState, sessionReducer);
  const controls = createSessionControls(getState, dispatch);
  bindSessionService(controls);
  await controls.initializeSession();
  return { ...controls, getState };
};

const plainStorage = () => Object.keys(localStorage).map((key) => localStorage.getItem(key));

beforeEach(() => {
  vi.clearAllMocks();
  vault.clear();
  connect(createSandbox());
});

it('keeps the token where the phone keeps credentials, and nowhere else', async () => {
  const session = await start();
  await session.loginWithPassword({ login: '+79000000002', password: 'sandbox1' });
  const { token } = session.getState();
  await vi.waitFor(() => expect(vault.get('token')).toBe(token));
  expect(plainStorage().join()).toContain('Борис');
  expect(plainStorage().join()).not.toContain(token);

  const restarted = await start();
  expect(restarted.getState().token).toBe(token);
  expect(reportUserProfile).toHaveBeenCalledWith(expect.objectContaining({ id: 2, isTeacher: true, isClient: false }));

  await restarted.logout();
  expect(vault.has('token')).toBe(false);
});

it('still reads a token that an earlier version left in the plain storage', async () => {
  const sandbox = createSandbox();
  connect(sandbox);
  const [anna] = sandbox.world.people;
  const token = anna && sandbox.world.accounts.issueToken(anna);
  localStorage.setItem('@dovrelaAppStore:token', String(token));
  expect((await start()).getState().token).toBe(token);
});

it('hears messages and presses once, also when Android has drawn the app anew, and no messages after the sign-out', async () => {
  const session = await start();
  await session.loginWithPassword({ login: '+79000000002', password: 'sandbox1' });
  await vi.waitFor(() => expect(heard.messages).toBe(1));

  const drawnAnew = await start();
  await vi.waitFor(() => expect(reportNotificationsEnabled).toHaveBeenCalledTimes(2));
  expect(heard).toEqual({ messages: 1, presses: 1 });

  await drawnAnew.logout();
  expect(heard.messages).toBe(0);
});
