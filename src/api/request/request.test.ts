/*
 * Drives requestNew from end to end: a fake fetch records each request in `received` and replies
 * with whatever `answer` holds at that moment, while the console is silenced into `printed`. Tests
 * swap `answer`, then look at what was sent, cached, told to the session service, alerted or
 * printed. Many start a call without awaiting it, change the user, token or clock, and only then
 * let the reply in; that order is what they test. The setup before each test resets the shared
 * state.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { connect } from '../../../sandbox/connect';
import { noteSignOut } from '../../app/latest';
import { bindAlerts } from '../../app/notices';
import { quietly } from '../../app/quietly';
import { bindSessionService, sessionService } from '../../app/sessionService';
import { isAnythingUnsaved } from '../../platform/unsavedWork';
import { AbortRequestError, CacheExpirationTime, emptyReplyCache, requestNew, urlWithParams } from '.';

const endSession = vi.fn(async () => {});
const updateAuthenticationToken = vi.fn(async () => {});
const received: { url: string; method: string; headers: Record<string, string>; body: string }[] = [];
let answer: (request: Request) => Response | Promise<Response>;
const printed: unknown[] = [];

const cached = { requestSettings: { cacheParams: { expiresIn: CacheExpirationTime.Session } } };
const latest = { requestSettings: { abortUnfinished: true } };

beforeEach(async () => {
  vi.clearAllMocks();
  received.length = 0;
  printed.length = 0;
  // Numbers replies by the requests received so far, so a repeated number means that the cache
  // replied.
  answer = () => Response.json({ number: received.length });
  bindSessionService({
    getSessionState: () => ({ token: 'secret-token', deviceId: 7 }),
    logout: async () => {},
    endSession,
    updateAuthenticationToken,
  });
  // Binding anew also forgets an alert that an earlier test left open, which would otherwise
  // swallow the next one.
  bindAlerts();
  // Several tests load /api/areas, and a reply kept from one would spare the next its request.
  await emptyReplyCache();
  connect({
    fetch: async (request) => {
      const headers = Object.fromEntries(request.headers);
      // Reads the body from a clone, since a body can be read only once and `answer` is given the
      // request itself.
      received.push({ url: request.url, method: request.method, headers, body: await request.clone().text() });
      return answer(request);
    },
  });
  for (const method of ['log', 'groupCollapsed', 'warn', 'error'] as const) {
    vi.spyOn(console, method).mockImplementation((...values: unknown[]) => {
      printed.push(...values);
    });
  }
});

describe('what is sent', () => {
  it('carries the session and the versions, and a JSON body only where one belongs', async () => {
    await requestNew({ url: '/api/lesson', method: 'POST', body: { price: 5, note: null, absent: undefined } });
    await requestNew({ url: '/api/lesson', body: { price: 5 } });
    await requestNew({ url: '/api/lesson', method: 'POST' });
    // JSON drops the undefined member but keeps the null one. The GET loses its body, and a POST
    // without one sends an empty text, hence no content type for it below.
    expect(received.map(({ method, body }) => [method, body])).toEqual([
      ['POST', '{"price":5,"note":null}'],
      ['GET', ''],
      ['POST', ''],
    ]);
    expect(received[0]?.url).toBe('http://cabinet.test/api/lesson');
    expect(received[0]?.headers).toMatchObject({
      'content-type': 'application/json',
      accept: 'application/json',
      'x-auth-token': 'secret-token',
      'x-app-version': '2.0',
      'x-mobile-app-version': '3.0.2',
      'x-device-id': '7',
    });
    expect(received[2]?.headers).not.toHaveProperty('content-type');
  });

  it('sends before the call returns, so that an older search is cancelled at once', async () => {
    const first = requestNew({ url: '/api/search', queryParams: { text: 'а' }, ...latest });
    // Must follow without an await: the first call has to be still under way to be cancelled.
    // Their queries differ, so the address is compared without its query.
    const second = requestNew({ url: '/api/search', queryParams: { text: 'аб' }, ...latest });
    await expect(first).rejects.toThrow(new AbortRequestError('http://cabinet.test/api/search'));
    // The number 2 shows that the cancelled search had been sent as well.
    expect((await second).json()).toEqual({ number: 2 });
  });

  // All three share address and flag. Without the exception for quiet calls, the second would
  // cancel the first and the third would cancel the second.
  it('is ended neither by nor for what nobody waits for', async () => {
    const ask = () => requestNew({ url: '/api/search', ...latest });
    const replies = await Promise.all([quietly(ask), ask(), quietly(ask)]);
    expect(replies.map(({ ok }) => ok)).toEqual([true, true, true]);
  });

  // In the first row the url's own a=1 comes first, the list gives ids=3&ids=4, null leaves "q=",
  // and the empty list yields an empty part that is filtered out. With nothing left to add, as in
  // the second row, the url stays as it was.
  it.each([
    ['/api/a?a=1', { ids: [3, 4], q: null, e: [] }, '/api/a?a=1&ids=3&ids=4&q='],
    ['/api/a', { e: [] }, '/api/a'],
    ['/api/a', { yes: true, none: undefined }, '/api/a?yes=true&none='],
  ])('builds %s with %o', (url, params, expected) => {
    expect(urlWithParams(url, params)).toBe(expected);
  });
});

describe('the reply cache', () => {
  it('serves the same parameters, and holds one reply an address', async () => {
    const load = (id: number) => requestNew<{ number: number }>({ url: '/api/areas', queryParams: { id }, ...cached });
    const first = (await load(1)).json();
    // Spoils the caller's copy only: json() parses the kept text anew, so the next load still
    // gives 1. Loading id 2 then replaces that reply, and id 1 has to be asked for again as number
    // 3.
    first.number = 100;
    expect((await load(1)).json()).toEqual({ number: 1 });
    expect((await load(2)).json()).toEqual({ number: 2 });
    expect((await load(1)).json()).toEqual({ number: 3 });
  });

  it('keeps no failure and nothing of a user who has signed out', async () => {
    const load = () => requestNew({ url: '/api/areas', ...cached });
    answer = () => new Response('', { status: 500 });
    await load();
    answer = () => Response.json({ success: false });
    await load();
    answer = () => Response.json('fresh');
    const late = load();
    // Falls between sending and reply, so the late reply belongs to a user who is gone and is not
    // stored.
    noteSignOut();
    await late;
    await load();
    await load();
    // Four requests for five loads: the 500, the refusal and the late reply were not kept, the
    // fourth load was, and the fifth is served from it.
    expect(received).toHaveLength(4);
  });

  it('reads the device storage within the lifetime', async () => {
    const load = () =>
      requestNew({ url: '/api/areas', requestSettings: { cacheParams: { expiresIn: CacheExpirationTime.OneMinute } } });
    await load();
    await load();
    expect(received).toHaveLength(1);
    // The spy is in place before its argument is evaluated, but still calls the real clock then,
    // so time stands 61 seconds on, just past the one-minute lifetime.
    vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 61_000);
    await load();
    expect(received).toHaveLength(2);
    // clearAllMocks forgets calls but keeps implementations, so the stopped clock would last into
    // later tests.
    vi.mocked(Date.now).mockRestore();
  });
});

describe('the session', () => {
  it('ends on 401 and follows a new token, but not on the word of a late reply', async () => {
    answer = () => new Response('', { status: 401, headers: { 'X-Auth-Token': 'next' } });
    expect((await requestNew({ url: '/api/a' })).ok).toBe(false);
    expect(endSession).toHaveBeenCalledOnce();

    answer = () => new Response('', { headers: { 'X-Auth-Token': 'next' } });
    await requestNew({ url: '/api/a' });
    // Exactly once, though two replies have carried "next": the token that came with the 401 was
    // not taken over.
    expect(updateAuthenticationToken).toHaveBeenCalledExactlyOnceWith('next');

    // Both kinds of late reply are tried, a 401 and a success with a new token; the counts below
    // must stay at one.
    for (const status of [401, 200]) {
      answer = () => new Response('', { status, headers: { 'X-Auth-Token': 'late' } });
      const late = requestNew({ url: '/api/a' });
      noteSignOut();
      await late;
    }
    expect(endSession).toHaveBeenCalledOnce();
    expect(updateAuthenticationToken).toHaveBeenCalledOnce();
  });
});

it('hears no 401 to a token that has been replaced since', async () => {
  let token = 'first';
  bindSessionService({ ...sessionService, getSessionState: () => ({ token }) });
  answer = () => new Response('', { status: 401 });
  const late = requestNew({ url: '/api/a' });
  // The request left with "first", so its 401 says nothing about "second". The later request
  // carries "second", and its 401 does end the session.
  token = 'second';
  expect((await late).status).toBe(401);
  expect(endSession).not.toHaveBeenCalled();
  await requestNew({ url: '/api/a' });
  expect(endSession).toHaveBeenCalledOnce();
});

// The second host merely begins like the cabinet's and the third address only contains it, so a
// loose text match would hand both the token.
it.each([
  ['http://cabinet.test/api/a', 'secret-token', 1],
  ['http://cabinet.test.elsewhere.test/api/a', '', 0],
  ['https://elsewhere.test/?from=http://cabinet.test/', '', 0],
])('tells %s the token "%s", and listens to its 401 %i times', async (url, token, ends) => {
  answer = () => new Response('', { status: 401 });
  await requestNew({ url });
  expect(received[0]?.headers['x-auth-token']).toBe(token);
  expect(endSession).toHaveBeenCalledTimes(ends);
});

it('tells nobody of a lost connection who has signed out', async () => {
  answer = () => Promise.reject(new Error('offline'));
  const showAlert = vi.fn();
  bindAlerts(showAlert);
  const call = requestNew({ url: '/api/a' });
  noteSignOut();
  await expect(call).rejects.toBeInstanceOf(AbortRequestError);
  expect(showAlert).not.toHaveBeenCalled();
});

it('tells of lost connections once at a time, however the alert ends', async () => {
  answer = () => Promise.reject(new Error('offline'));
  const showAlert = vi.fn();
  bindAlerts(showAlert);
  await expect(requestNew({ url: '/api/a' })).rejects.toMatchObject({ ok: false, status: 0 });
  await expect(requestNew({ url: '/api/a' })).rejects.toMatchObject({ ok: false });
  expect(showAlert).toHaveBeenCalledOnce();
  // Until onClose is called the alert counts as open, which is why the second failure added none.
  // Closing it lets the next failure show another.
  showAlert.mock.calls[0]?.[0].onClose();
  await expect(requestNew({ url: '/api/a' })).rejects.toMatchObject({ ok: false });
  expect(showAlert).toHaveBeenCalledTimes(2);

  const showAnew = vi.fn();
  // The second alert is still open here; binding a new function starts afresh instead of waiting
  // for the old alert to close.
  bindAlerts(showAnew);
  await expect(requestNew({ url: '/api/a' })).rejects.toMatchObject({ ok: false });
  expect(showAnew).toHaveBeenCalledOnce();
});

it.each([
  ['a client that tells so', () => new Promise<Response>(() => {})],
  [
    'one that tells of an error',
    () => {
      // Moves the clock on by a minute without firing timers, then rejects, as a client does that
      // keeps a time limit of its own. The alert must give the same reason as for a client that
      // stays silent.
      vi.setSystemTime(Date.now() + 60_000);
      return Promise.reject(new Error('timeout'));
    },
  ],
])('ends a stalled call after a minute, with %s, but no upload', async (_, stall) => {
  vi.useFakeTimers();
  answer = stall;
  const showAlert = vi.fn();
  bindAlerts(showAlert);
  // The catch is attached at once because the rejection comes while the timers are being advanced,
  // before anything awaits the call.
  const call = requestNew({ url: '/api/a' }).catch((error) => error);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await call).toMatchObject({ ok: false });
  expect(showAlert.mock.calls[0]?.[0].message).toContain('Превышено время ожидания ответа сервера.');

  const onEnd = vi.fn();
  // Replies after ten minutes, ten times the limit for an ordinary call, and the upload must still
  // end well.
  answer = () => new Promise((reply) => setTimeout(() => reply(new Response()), 600_000));
  requestNew({ url: '/api/file', method: 'POST', file: { file: new File([], 'film.mp4') } }).then(onEnd);
  await vi.advanceTimersByTimeAsync(600_000);
  expect(onEnd).toHaveBeenCalledWith(expect.objectContaining({ ok: true }));
  vi.useRealTimers();
});

it('counts a file on its way as unsaved, but not for whoever comes after its user', async () => {
  let reply = () => {};
  answer = () =>
    new Promise((resolve) => {
      reply = () => resolve(new Response());
    });
  const upload = requestNew({ url: '/api/file', method: 'POST', file: { file: new File([], 'film.mp4') } });
  // The fake fetch records the request only after reading its body, so `reply` is not yet set when
  // requestNew returns.
  await vi.waitFor(() => expect(received).toHaveLength(1));
  expect(isAnythingUnsaved()).toBe(true);
  noteSignOut();
  // The upload is still unanswered here; the sign-out alone stops it from counting.
  expect(isAnythingUnsaved()).toBe(false);
  reply();
  await upload;
});

// Each planted value contains "secret", as does the session token, so one search covers the body,
// a nested member, the query, the reply, its headers and the bare link.
it('prints no secret, wherever it stands', async () => {
  answer = () =>
    Response.json({ userInfo: { id: 5, token: 'reply-secret' } }, { headers: { 'X-Auth-Token': 'header-secret' } });
  const result = await requestNew({
    url: '/api/authenticate',
    method: 'POST',
    body: { login: 'anna', password: 'typed-secret', card: { paymentToken: 'card-secret' } },
    queryParams: { newToken: 'push-secret' },
    ...cached,
  });
  // Prints the result as an error's cause would show it. Headers and data are not enumerable, so
  // the JSON text made below leaves them out.
  console.error(new Error('refused', { cause: result }).cause);
  answer = () => new Response('https://site.test/login?key=link-secret');
  await requestNew({ url: '/api/teacher/autologinUrl' });
  // A logged record is completed after it was printed, so it is read at the end.
  expect(JSON.stringify(printed)).toContain('anna');
  // Turning the records into JSON also runs the lazy Response getter, so the replies are searched
  // too. The login found above proves that there was something to search.
  expect(JSON.stringify(printed)).not.toContain('secret');
});
