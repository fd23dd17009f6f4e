import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs } from '../../../../sandbox/connectAs';
import { ANNA } from '../../../../sandbox/phones';
import { type ProfileStatus, TeacherProfileStatusAlertLevel } from '../../../api';
import { createPlainStore } from '../../../app/store';
import { createProfileStatusControls, initialState } from './profileStatus';

const STATUS = '/api/teacher/profile/status';
const { UNKNOWN, OK, PENDING, WARNING, CRITICAL } = TeacherProfileStatusAlertLevel;

let sandbox: Sandbox;

/** With the levels that the server is to tell, check after check; the last one stays. */
const open = (...answers: TeacherProfileStatusAlertLevel[][]) => {
  const [getState, setState] = createPlainStore()(initialState);
  const controls = createProfileStatusControls(getState, setState, () => true);
  const tell = (levels: TeacherProfileStatusAlertLevel[]): ProfileStatus => {
    const [profileState = null, ordersState = null] = levels.map((status) => ({ name: '', message: '', status }));
    return { profileState, ordersState, notConfirmed: false };
  };
  connectAs(
    {
      ...sandbox,
      fetch: async (request) => {
        const reply = await sandbox.fetch(request);
        if (!reply.ok || !request.url.endsWith(STATUS)) return reply;
        return Response.json(tell((answers.length > 1 ? answers.shift() : answers[0]) ?? []));
      },
    },
    ANNA,
  );
  const checked = () => vi.waitFor(() => expect(getState().loading).toBe(false));
  return { ...controls, getState, checked };
};

beforeEach(() => {
  sandbox = createSandbox();
});

afterEach(() => {
  vi.useRealTimers();
});

it.each([
  [[], OK],
  [[UNKNOWN], OK],
  [[OK, PENDING], WARNING],
  [[WARNING, CRITICAL], CRITICAL],
])('items of the levels %j make the level %i', async (levels, level) => {
  const { initialize, checked, getState } = open(levels);
  initialize();
  await checked();
  expect(getState()).toMatchObject({ navbarButtonAlertLevel: level, modalVisibility: level === CRITICAL });
});

it('opens by itself only at the first check of each visit to the cabinet', async () => {
  const { initialize, reset, checkProfileStatus, checked, getState } = open([OK], [CRITICAL]);
  initialize();
  await checked();
  await checkProfileStatus();
  expect(getState()).toMatchObject({ navbarButtonAlertLevel: CRITICAL, modalVisibility: false });
  reset();
  initialize();
  await checked();
  expect(getState().modalVisibility).toBe(true);
});

it('never opens over the client’s cabinet, though the check was on its way', async () => {
  const { initialize, reset, getState } = open([CRITICAL]);
  initialize();
  reset();
  await vi.waitFor(() => expect(sandbox.requests(STATUS)).toHaveLength(1));
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(getState()).toEqual(initialState);
});

it('asks a returning reader of the page no more than every five minutes, a failed check aside', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const { initialize, checkProfileStatus, checked } = open([OK]);
  sandbox.next(STATUS, { status: 500 });
  initialize();
  await checked();
  await checkProfileStatus(true);
  expect(sandbox.requests(STATUS)).toHaveLength(2);
  vi.advanceTimersByTime(4 * 60_000);
  await checkProfileStatus(true);
  expect(sandbox.requests(STATUS)).toHaveLength(2);
  vi.advanceTimersByTime(2 * 60_000);
  await checkProfileStatus(true);
  expect(sandbox.requests(STATUS)).toHaveLength(3);
});
