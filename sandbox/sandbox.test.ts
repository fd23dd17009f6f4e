/*
 * Exercises the sandbox from outside, mostly by sending real Request objects to its fetch and
 * checking the replies, and in places through its control methods and its world. Tests build their
 * own sandboxes, so tokens, planned replies and read marks don't pass from one to another. Most
 * fix the clock, which keeps dates in the replies predictable.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import type { LoginResult, OtpTicket } from '../src/api/records';
import { createSandbox, type Sandbox } from '.';
import { ANNA, DARIA } from './phones';
import { BUSY_ORDER } from './world/clientOrders';

/**
 * The last test compares moments with this one literally, so a change here has to be made there
 * too.
 */
const NOW = '2026-03-10T12:00:00';

/**
 * The method follows from the body: undefined sends a GET, while anything else, even an empty
 * object, sends a POST. Without a token the header is left out altogether, which makes the caller
 * a guest.
 */
const call = (sandbox: Sandbox, path: string, { token, body }: { token?: string; body?: unknown } = {}) =>
  sandbox.fetch(
    new Request(`http://sandbox${path}`, {
      method: body === undefined ? 'GET' : 'POST',
      headers: token ? { 'x-auth-token': token } : {},
      body: body === undefined ? undefined : JSON.stringify(body),
    }),
  );

/**
 * A failed sign-in gives an empty string, which the helper above treats as no token, so later
 * calls would be answered as a guest's.
 */
const signIn = async (sandbox: Sandbox, login: string) => {
  const reply = await call(sandbox, '/api/authenticate', { body: { login, password: 'sandbox1' } });
  const { userInfo }: LoginResult = await reply.json();
  return userInfo?.token ?? '';
};

// Puts console.error back after the test that silences it, even if that test fails.
afterEach(() => vi.restoreAllMocks());

describe('who may call', () => {
  // The client and the teacher call the same path, so the differing status comes from the role
  // alone.
  it.each([
    { caller: 'a guest', path: '/api/userInfo', status: 403 },
    { caller: 'a client', phone: DARIA, path: '/api/teacher/autologinUrl?localPath=%2F', status: 403 },
    { caller: 'a teacher', phone: '+7 (900) 000-00-01', path: '/api/teacher/autologinUrl?localPath=%2F', status: 200 },
  ])('answers $caller with $status', async ({ phone, path, status }) => {
    const sandbox = createSandbox({ now: NOW });
    // The guest's row has no phone, so no sign-in happens and the token stays undefined.
    const token = phone && (await signIn(sandbox, phone));
    expect(await call(sandbox, path, { token })).toMatchObject({ status });
  });

  // An ended token must be told apart from a missing one, which gets 403. The second sign-in shows
  // that ending a token doesn't shut out its owner.
  it('answers an ended token with 401, and the next one of the same person as usual', async () => {
    const sandbox = createSandbox({ now: NOW });
    const token = await signIn(sandbox, ANNA);
    sandbox.endToken(ANNA);
    expect(await call(sandbox, '/api/initialSettings', { token })).toMatchObject({ status: 401 });
    const newToken = await signIn(sandbox, ANNA);
    expect(await call(sandbox, '/api/userInfo', { token: newToken })).toMatchObject({ status: 200 });
  });
});

describe('sign-in by code', () => {
  const request = async (sandbox: Sandbox, phoneNumber: string, more = '') => {
    const reply = await call(sandbox, `/api/confirm/phone/sendShortCode?phoneNumber=${phoneNumber}&type=1${more}`);
    return reply.json();
  };

  it('makes a client of a new number', async () => {
    const sandbox = createSandbox({ now: NOW });
    // All three attempts below use this one ticket, so the test also shows that failed codes don't
    // use it up.
    const { result: ticket }: { result: OtpTicket } = await request(sandbox, '+79000000008');
    const verify = async (confirmationCode: string) =>
      (await call(sandbox, '/api/verifyAndAuth', { body: { ...ticket, confirmationCode } })).json();
    // Two kinds of failure are told apart: this code fails with an empty message, the next one
    // with a text to show.
    expect(await verify('0000')).toMatchObject({ userLoggedIn: false, errorMessage: '' });
    expect(await verify('4321')).toMatchObject({ userLoggedIn: false, errorMessage: 'Неверный код' });
    expect(await verify('1234')).toMatchObject({
      userLoggedIn: true,
      userInfo: { phoneNumber: '+79000000008', roles: ['client'] },
    });
  });

  it('refuses a code by the last digits of the number, and without a captcha token when one is needed', async () => {
    // The number ends in 35, and the same 35 comes back as the error code.
    expect(await request(createSandbox(), '+79000000035')).toMatchObject({ success: false, errorCode: 35 });
    const guarded = createSandbox({ captcha: true });
    // An empty captcha token counts as none; any check for the mere presence of the parameter
    // would let this call through.
    expect(await request(guarded, ANNA, '&captchaToken=')).toMatchObject({ success: false, errorCode: 21 });
    expect(await request(guarded, ANNA, '&captchaToken=abc')).toMatchObject({ success: true });
  });
});

describe('controls', () => {
  it('changes the next call only, and sees what arrived', async () => {
    const sandbox = createSandbox({ now: NOW });
    // The planned reply is used up by the first call, so the second gets the usual one.
    sandbox.next('/api/enums', { status: 500 });
    expect(await call(sandbox, '/api/enums')).toMatchObject({ status: 500 });
    expect(await call(sandbox, '/api/enums?one=1')).toMatchObject({ status: 200 });
    // The record includes the call whose reply was changed, and finds calls by path without regard
    // to their query.
    expect(sandbox.requests('/api/enums').map(({ query }) => query)).toEqual(['', '?one=1']);
    // A misspelt path throws at once, rather than leaving a plan that no call would ever use.
    expect(() => sandbox.next('/api/enum', { drop: true })).toThrow('no call');
  });

  it('drops a connection and refuses in the form of the call', async () => {
    const sandbox = createSandbox({ now: NOW });
    sandbox.next('/api/enums', { drop: true });
    // A dropped connection rejects the promise, as fetch does when the network fails, so there is
    // no status to check.
    await expect(call(sandbox, '/api/enums')).rejects.toThrow();
    // The message is put into the form that this route uses for refusals, not into the common
    // envelope; toEqual makes sure that no other fields come along.
    sandbox.next('/api/authenticate', { refuse: { errorMessage: 'Нет' } });
    const reply = await call(sandbox, '/api/authenticate', { body: {} });
    expect(await reply.json()).toEqual({ userLoggedIn: false, userInfo: null, errorMessage: 'Нет' });
  });

  it('lets a newer reply overtake an older one', async () => {
    const sandbox = createSandbox({ now: NOW });
    sandbox.next('/api/enums', { overtaken: true });
    // Neither call is awaited by itself, so both are under way together and this list shows which
    // one settles first.
    const order: string[] = [];
    const older = call(sandbox, '/api/enums').then(() => order.push('older'));
    const newer = call(sandbox, '/api/enums').then(() => order.push('newer'));
    await Promise.all([older, newer]);
    expect(order).toEqual(['newer', 'older']);
  });

  it('brings a new token while the old one stays valid', async () => {
    const sandbox = createSandbox({ now: NOW });
    const token = await signIn(sandbox, ANNA);
    sandbox.next('/api/userInfo', { newToken: true });
    // A missing header becomes an empty string here, so the next line fails clearly instead of a
    // later call failing as a guest's.
    const newToken = (await call(sandbox, '/api/userInfo', { token })).headers.get('X-Auth-Token') ?? '';
    expect(newToken).not.toBe('');
    expect(await call(sandbox, '/api/userInfo', { token })).toMatchObject({ status: 200 });
    expect(await call(sandbox, '/api/userInfo', { token: newToken })).toMatchObject({ status: 200 });
  });

  it('can be reached from a browser of another origin', async () => {
    const sandbox = createSandbox({ now: NOW });
    // The control is reached by HTTP here, with the arguments of next as a JSON array: the path,
    // then the change.
    await call(sandbox, '/sandbox/next', { body: ['/api/enums', { headers: { 'x-version-status': 'Deprecated' } }] });
    const reply = await call(sandbox, '/api/enums');
    expect(reply.headers.get('x-version-status')).toBe('Deprecated');
    // A browser hides such a header from scripts of another origin unless the reply names it here,
    // so setting it wouldn't be enough.
    expect(reply.headers.get('access-control-expose-headers')).toContain('x-version-status');
    expect(reply.headers.get('cache-control')).toBe('no-store');
  });
});

it('takes a pressed push message for read at the bell', async () => {
  const sandbox = createSandbox({ now: NOW });
  const token = await signIn(sandbox, ANNA);
  const countUnread = async () => (await call(sandbox, '/api/messages/unread/count', { token })).json();
  // Counting first keeps the test independent of how many unread messages the world starts with;
  // it needs only that this one is among Anna's unread.
  const before = await countUnread();
  await call(sandbox, '/api/push/recipient/markAsRead?recipientId=10000', { token });
  expect(await countUnread()).toBe(before - 1);
});

it('complains about a path that is written otherwise', async () => {
  // The mock keeps the expected complaint out of the test output. The path differs from the real
  // one only by a small "i", so matching must heed case.
  const complaint = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  expect(await call(createSandbox(), '/api/userinfo')).toMatchObject({ status: 404 });
  expect(complaint).toHaveBeenCalledWith(expect.stringContaining('GET /api/userinfo'));
});

describe('files beside the API', () => {
  const read = (path: string, headers: Record<string, string> = {}) =>
    createSandbox({ now: NOW }).fetch(new Request(`http://sandbox${path}`, { headers }));

  it('gives a player the part of a video that it asks for', async () => {
    const path = '/sandbox/videos/presentation.mp4';
    // The full length is needed because content-range states it after the slash.
    const whole = await (await read(path)).arrayBuffer();
    const part = await read(path, { range: 'bytes=4-7' });
    expect(part.status).toBe(206);
    expect(part.headers.get('content-range')).toBe(`bytes 4-7/${whole.byteLength}`);
    // Both ends of a byte range are included, so 4-7 is four bytes. An MP4 file begins with a
    // four-byte size followed by this type name.
    expect(await part.text()).toBe('ftyp');
  });

  it('shows homework only to those who have signed in', async () => {
    const path = '/sandbox/files/homework.txt';
    expect(await read(path)).toMatchObject({ status: 403 });
    // Each read has a sandbox of its own, so this token is accepted without a sign-in before it.
    expect(await read(path, { 'x-auth-token': '79000000005-1' })).toMatchObject({ status: 200 });
  });
});

it('lets a teacher respond so late that the app notices', async () => {
  const sandbox = createSandbox({ now: NOW });
  // Moments share one layout, so sorting them as text sorts them by time.
  const newest = () =>
    sandbox.world.relations
      .filter(({ orderId }) => orderId === BUSY_ORDER)
      .map(({ relevanceDate }) => relevanceDate)
      .sort()
      .at(-1);
  sandbox.teacherResponds(BUSY_ORDER);
  const first = newest();
  sandbox.teacherResponds(BUSY_ORDER);
  // The first response takes the clock's time, being later than a minute after any earlier change.
  // The second finds 12:00 as the last change and moves on to 12:01; with equal times the app,
  // which compares minutes, would see nothing new. Two unrelated teachers must suit the order, or
  // teacherResponds throws.
  expect([first, newest()]).toEqual(['2026-03-10T12:00:00', '2026-03-10T12:01:00']);
});
