/*
 * Runs lookBeforeFailing through real requestNew calls against a fake server whose replies are set
 * by path. The cases follow a deed that succeeds, is refused or gets no reply, then a sign-out
 * before or during the look. The paths asked and the alerts shown are checked beside the outcome.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { connect } from '../../../sandbox/connect';
import { noteSignOut } from '../../app/latest';
import { bindAlerts } from '../../app/notices';
import { AbortRequestError, lookBeforeFailing, requestNew } from '.';

/**
 * Closes itself at once; an alert left open would hold back the next one, and a second would go
 * uncounted.
 */
const showAlert = vi.fn(({ onClose }) => onClose());
let answers: Record<string, () => Promise<Response>>;
const asked: string[] = [];

beforeEach(() => {
  showAlert.mockClear();
  asked.length = 0;
  bindAlerts(showAlert);
  connect({
    fetch: ({ url }) => {
      const path = new URL(url).pathname;
      asked.push(path);
      return answers[path]?.() ?? Promise.reject(new Error('offline'));
    },
  });
});

const ask = async (url: string) => (await requestNew<string>({ url })).json();
const addPupil = () =>
  lookBeforeFailing({ call: () => ask('/add'), mayBeDone: (reply) => reply === 'taken', find: () => ask('/pupils') });

const isDone = async () => Response.json('done');
const isTaken = async () => Response.json('taken');

it.each([
  ['does not look for what the server has done', { '/add': isDone }, 'done', ['/add'], 0],
  ['takes a lost answer for done, without an alert', { '/pupils': isDone }, 'done', ['/add', '/pupils'], 0],
  ['takes a refusal for done', { '/add': isTaken, '/pupils': isDone }, 'done', ['/add', '/pupils'], 0],
  ['says once that no reply came', {}, undefined, ['/add', '/pupils'], 1],
])('%s', async (_what, given, outcome, calls, alerts) => {
  answers = given;
  expect(await addPupil().catch(() => undefined)).toBe(outcome);
  expect(asked).toEqual(calls);
  expect(showAlert).toHaveBeenCalledTimes(alerts);
});

it("doesn't look with the next user's eyes", async () => {
  answers = {
    '/add': () => {
      // Signs out before "taken" arrives, so the reply is in doubt but isSameUser is already
      // false, and /pupils is not asked.
      noteSignOut();
      return isTaken();
    },
    '/pupils': isDone,
  };
  expect(await addPupil()).toBe('taken');
  expect(asked).toEqual(['/add']);
});

it.each([
  ['a lost connection', {}],
  ['a refusal', { '/add': isTaken }],
])('tells nobody else of %s when its user signs out during the look', async (_what, given) => {
  answers = {
    ...given,
    '/pupils': async () => {
      noteSignOut();
      // The empty body parses to '', which is no find, so the code goes on to the second
      // isSameUser check and throws.
      return new Response(null, { status: 500 });
    },
  };
  await expect(addPupil()).rejects.toThrow(AbortRequestError);
  expect(showAlert).not.toHaveBeenCalled();
});
