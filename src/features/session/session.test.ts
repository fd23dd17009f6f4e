import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../sandbox';
import { connect } from '../../../sandbox/connect';
import { findPerson } from '../../../sandbox/connectAs';
import { requestNew } from '../../api/request';
import { AppEvents, subscribe } from '../../app/events';
import { bindAlerts, bindToasts } from '../../app/notices';
import { bindSessionService } from '../../app/sessionService';
import { localStorage as storage } from '../../app/storage';
import { createPlainStore } from '../../app/store';
import { UserPerk, UserRole } from '../../enums';
import { createSessionControls } from './controls';
import { getUserPerks, sessionInitialState, sessionReducer } from './state';

const BORIS = { login: '+79000000002', password: 'sandbox1' };
const EGOR = { login: '+79000000006', password: 'sandbox1' };

let sandbox: Sandbox;

/** The app started anew on the same device. */
const start = async (cookie = '') => {
  Object.assign(globalThis, { document: { cookie } });
  const [getState, dispatch] = createPlainStore()(sessionInitialState, sessionReducer);
  const controls = createSessionControls(getState, dispatch);
  bindSessionService(controls);
  await controls.initializeSession();
  return { ...controls, getState };
};

beforeEach(() => {
  sandbox = createSandbox();
  connect(sandbox);
});

afterEach(() => {
  Reflect.deleteProperty(globalThis, 'document');
});

it('registers the installation once, signs in, survives a restart and a sign-out', async () => {
  const first = await start();
  expect(first.getState()).toMatchObject({ ready: true, token: null, deviceId: expect.any(Number) });
  const { deviceId, appInstanceId } = first.getState();
  expect(appInstanceId).toMatch(/^app-instance-id-WEB-[\da-f-]{36}$/);

  await first.loginWithPassword(BORIS);
  expect(first.getState()).toMatchObject({ currentRole: UserRole.TEACHER, userInfo: { firstName: 'Борис' } });

  const second = await start();
  expect(second.getState()).toMatchObject({
    token: first.getState().token,
    userInfo: { firstName: 'Борис' },
    deviceId,
  });

  await second.logout();
  expect(second.getState()).toMatchObject({ ready: false, token: undefined, userInfo: null, deviceId, appInstanceId });
  await second.initializeSession();
  expect(second.getState()).toMatchObject({ ready: true, token: null, currentRole: UserRole.TEACHER });
  expect(sandbox.requests('/api/regDevice')).toHaveLength(1);
});

it('tells a refused sign-in to the form and stays signed out', async () => {
  const session = await start();
  const onRefused = vi.fn();
  await session.loginWithPassword({ ...BORIS, password: 'wrong' }, onRefused);
  expect(onRefused).toHaveBeenCalledWith(expect.objectContaining({ errorMessage: expect.stringMatching(/./) }));
  expect(session.getState().token).toBeNull();
});

it('signs out when the server ends the session, once for many calls', async () => {
  const session = await start();
  await session.loginWithPassword(BORIS);
  sandbox.endToken(BORIS.login);
  const replies = await Promise.all([requestNew({ url: '/api/userInfo' }), requestNew({ url: '/api/userInfo' })]);
  expect(replies.map(({ status }) => status)).toEqual([401, 401]);
  await vi.waitFor(() => expect(session.getState().ready).toBe(false));
});

it('takes a token that the site left in a cookie, whatever characters it has, and then follows a newer one', async () => {
  const guest = await start();
  await guest.loginWithPassword(BORIS);
  const { token } = guest.getState();
  localStorage.removeItem('@dovrelaAppStore:token');
  sandbox.next('/api/userInfo', { newToken: true });

  const session = await start(`theme=dark; x-auth-token=${token}`);
  expect(session.getState()).toMatchObject({ userInfo: { firstName: 'Борис' } });
  expect(document.cookie).toContain('expires=Thu, 01 Jan 1970');
  expect(session.getState().token).not.toBe(token);

  expect((await start('x-auth-token=abc==')).getState().token).not.toBe('abc');
  expect(sandbox.requests('/api/userInfo').some(({ headers }) => headers['x-auth-token'] === 'abc==')).toBe(true);
});

it('shows nobody else as whose token the site hands over while the server does not tell', async () => {
  const boris = await start();
  await boris.loginWithPassword(BORIS);
  sandbox.always('/api/userInfo', { status: 500 });
  const egor = findPerson(sandbox, EGOR.login);
  const token = sandbox.world.accounts.issueToken(egor);
  const nobodyKnown = { token, userInfo: null };
  expect((await start(`x-auth-token=${token}`)).getState()).toMatchObject(nobodyKnown);
  expect((await start()).getState()).toMatchObject(nobodyKnown);
});

describe('with two tabs', () => {
  it.each([
    ['has signed out', undefined, { ready: false, userInfo: null }],
    ['has signed somebody else in', EGOR, { ready: false, userInfo: null }],
    ['has signed the same person in anew', BORIS, { ready: true, userInfo: { firstName: 'Борис' } }],
  ])('follows the other one, which %s, and takes nothing from it', async (_what, credentials, state) => {
    const other = await start();
    await other.loginWithPassword(BORIS);
    const tab = await start();
    const former = tab.getState().token;
    await other.logout();
    await other.initializeSession();
    if (credentials) await other.loginWithPassword(credentials);
    const { token } = other.getState();

    await tab.endSession();
    expect(tab.getState()).toMatchObject(state);
    expect(tab.getState().token).not.toBe(former);
    await tab.initializeSession();
    expect(tab.getState().token).toBe(token);
    expect((await start()).getState().token).toBe(token);
  });
});

it('changes nothing of a sign-in that another tab has from the site and asks the server about', async () => {
  const tab = await start();
  await tab.loginWithPassword(BORIS);
  const issueToken = ({ login }: typeof BORIS) => sandbox.world.accounts.issueToken(findPerson(sandbox, login));
  const token = issueToken(EGOR);
  const reply = sandbox.hold('/api/userInfo');
  const other = start(`x-auth-token=${token}`);
  await vi.waitFor(() => expect(sandbox.requests('/api/userInfo')).toHaveLength(1));

  await tab.updateAuthenticationToken(issueToken(BORIS));
  reply();
  expect((await other).getState()).toMatchObject({ token, userInfo: { firstName: 'Егор' } });
});

it('signs a tab out whose token ends while a sign-in from the site was never finished, and leaves that alone', async () => {
  const tab = await start();
  await tab.loginWithPassword(BORIS);
  sandbox.always('/api/userInfo', { status: 500 });
  const token = sandbox.world.accounts.issueToken(findPerson(sandbox, EGOR.login));
  await start(`x-auth-token=${token}`);

  await tab.followOtherTabs();
  expect(tab.getState()).toMatchObject({ ready: true, userInfo: { firstName: 'Борис' } });
  await tab.endSession();
  expect(tab.getState()).toMatchObject({ ready: false, userInfo: null });
  const showToast = vi.fn();
  bindToasts({ showToast, deleteToast: () => {} });
  expect(showToast).toHaveBeenCalledWith(expect.objectContaining({ title: 'Вход выполнен заново' }));
  bindToasts();
  await tab.initializeSession();
  expect(tab.getState()).toMatchObject({ ready: true, token, userInfo: null });
});

it('reads the user record again without an alert that nobody has asked for', async () => {
  const { loginWithPassword, refreshUserInfo, getState } = await start();
  await loginWithPassword(BORIS);
  const showAlert = vi.fn();
  bindAlerts(showAlert);
  sandbox.next('/api/userInfo', { drop: true });
  await refreshUserInfo();
  bindAlerts();
  expect(showAlert).not.toHaveBeenCalled();
  expect(getState().userInfo).toMatchObject({ firstName: 'Борис' });
});

it('knows soon after its start what he has changed on another device', async () => {
  const { loginWithPassword } = await start();
  await loginWithPassword(BORIS);
  findPerson(sandbox, BORIS.login).areaId = 2;
  const { getState } = await start();
  await vi.waitFor(() => expect(getState().userInfo?.area?.id).toBe(2));
});

it('starts signed out when the device storage cannot be read', async () => {
  vi.spyOn(storage, 'get').mockRejectedValue(new Error('no storage'));
  vi.spyOn(storage, 'set').mockRejectedValue(new Error('no storage'));
  expect((await start()).getState()).toMatchObject({ ready: true, token: undefined });
  vi.mocked(storage.get).mockRestore();
  vi.mocked(storage.set).mockRestore();
});

it.each<[string, Record<string, unknown>]>([
  ['a user without roles', { userInfo: { id: 2, firstName: 'Борис' } }],
  ['a user that was cut off', { userInfo: '{"id":2,"ro' }],
])('starts signed out, on the same installation, with %s on the device', async (_what, broken) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const before = await start();
  await before.loginWithPassword(BORIS);
  await storage.set(broken);
  const { deviceId } = before.getState();
  const nobody = { ready: true, token: null, userInfo: null, deviceId };
  expect((await start()).getState()).toMatchObject(nobody);
  expect((await start()).getState()).toMatchObject(nobody);
});

it.each([
  [UserRole.CLIENT, BORIS, UserRole.TEACHER],
  [UserRole.CLIENT, EGOR, UserRole.CLIENT],
  [null, EGOR, UserRole.TEACHER],
])('with the role %s remembered, opens the right cabinet', async (remembered, credentials, role) => {
  if (remembered) await storage.set({ currentRole: remembered });
  const session = await start();
  await session.loginWithPassword(credentials);
  expect(session.getState().currentRole).toBe(role);
});

it('keeps a phone that was confirmed without an account until shortly before its time', async () => {
  const session = await start();
  const result = { userLoggedIn: false, userInfo: null, errorMessage: '', phoneConfirmedLifespanMilliseconds: 600_000 };
  session.handleLoginWithPhoneResult({ hash: 'h', phoneNumber: '+79990000000' }, result);
  const action = vi.fn();
  session.executeIfAuthorizedOrPhoneConfirmationHasNotExpired(action);
  expect(action).toHaveBeenCalledOnce();
  expect(session.getState()).toMatchObject({ phoneVerificationHash: 'h', phone: '+79990000000' });
  expect(session.getState().phoneConfirmationExpire - Date.now()).toBeLessThanOrEqual(300_000);
});

it('reports a new push token with the one before it, and only while somebody is signed in', async () => {
  const session = await start();
  await session.setDeviceTokenFCM('push-1');
  await session.loginWithPassword(BORIS);
  const { appInstanceId, deviceId } = session.getState();
  await session.setDeviceTokenFCM('push-1');
  await session.setDeviceTokenFCM('push-1');
  await session.setDeviceTokenFCM('push-2');
  expect(sandbox.requests('/api/setFcmToken').map(({ query }) => query)).toEqual([
    `?deviceId=${deviceId}&newToken=push-1&oldToken=${appInstanceId}`,
    `?deviceId=${deviceId}&newToken=push-2&oldToken=push-1`,
  ]);
});

it.each([{ status: 500 }, { refuse: {} }])('goes on without a device id after %j, and says so once', async (effect) => {
  const failures: unknown[] = [];
  const unsubscribe = subscribe(AppEvents.LOG_ERROR, (error) => failures.push(error));
  sandbox.next('/api/regDevice', effect);
  const session = await start();
  await session.initializeSession();
  expect(session.getState()).toMatchObject({ ready: true, deviceId: null });
  expect(sandbox.requests('/api/regDevice')).toHaveLength(1);
  expect(failures).toEqual([expect.objectContaining({ message: 'Ошибка регистрации устройства' })]);
  unsubscribe();
});

it.each([
  [[UserPerk.TribeCommunity], [false, false, false, false]],
  [
    [2, 3, 4, 5],
    [true, true, true, true],
  ],
  [undefined, [false, false, false, false]],
])('reads the perks %o', (perks, flags) => expect(Object.values(getUserPerks(perks))).toEqual(flags));
