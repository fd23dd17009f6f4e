import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs, findPerson } from '../../../../sandbox/connectAs';
import { DARIA } from '../../../../sandbox/phones';
import { contactOf } from '../../../../sandbox/world';
import type { ClientInvite } from '../../../api';
import { bindToasts } from '../../../app/notices';
import { bindSessionService } from '../../../app/sessionService';
import { createPlainStore } from '../../../app/store';
import {
  createClientLessonCoursesControls,
  USE_CLIENT_LESSON_COURSES_INITIAL_STATE,
} from '../clientLessonCourses/clientLessonCourses';
import { createClientInvitesControls, USE_CLIENT_INVITES_STATE } from './clientInvites';

const ACCEPT = '/api/invite/acceptClientInvite';
const INVITES = '/api/invite/getInvitesForUser';

let sandbox: Sandbox;
const showToast = vi.fn();

const start = () => {
  const [getState, setState] = createPlainStore()(USE_CLIENT_INVITES_STATE);
  const courses = createClientLessonCoursesControls(...createPlainStore()(USE_CLIENT_LESSON_COURSES_INITIAL_STATE));
  return { ...createClientInvitesControls(getState, setState, courses), getState, courses };
};

const open = async () => {
  const slice = start();
  await Promise.all([slice.loadInvites(), slice.courses.loadLessonCourses()]);
  const [invite] = slice.getState().invites;
  if (!invite) throw new Error('The client has no invitation');
  const isBusy = ({ userContactId }: ClientInvite) => slice.getState().invitesLoadingMap[userContactId];
  return { ...slice, invite, isBusy };
};

beforeEach(() => {
  sandbox = createSandbox();
  connectAs(sandbox, DARIA);
  bindToasts({ showToast, deleteToast: () => {} });
});

afterEach(() => {
  showToast.mockClear();
  bindToasts();
  bindSessionService();
});

it('moves the teacher to the others once he is accepted, and asks the server only once', async () => {
  const { acceptInvite, getState, courses, invite, isBusy } = await open();
  const before = getState().invites;
  const coursesBefore = courses.getCourseIds();
  const accepted = acceptInvite(invite);
  expect(isBusy(invite)).toBe(true);
  expect(await acceptInvite(invite)).toBeUndefined();
  expect(await accepted).toMatchObject({ invite, userInfo: { phoneNumber: DARIA } });
  expect(getState()).toMatchObject({ invites: before.slice(1), isEmpty: false });
  expect(courses.getCourseIds()).toHaveLength((coursesBefore?.length ?? 0) + 1);
  expect(sandbox.requests(ACCEPT)).toHaveLength(1);
});

it.each([{ refuse: {} }, { status: 500 }])(
  'keeps an invitation whose answer failed, and tells so: %j',
  async (fault) => {
    const { acceptInvite, getState, invite, isBusy } = await open();
    sandbox.next(ACCEPT, fault);
    expect(await acceptInvite(invite)).toBeUndefined();
    expect(getState().invites).toContainEqual(invite);
    expect(isBusy(invite)).toBe(false);
    expect(showToast).toHaveBeenCalledWith(expect.objectContaining({ title: 'Ошибка принятия приглашения' }));
  },
);

describe('an answer that is refused, since the invitation is no more', () => {
  /** What somebody else, or a lost answer, has made of all invitations. */
  const settle = (isConfirmed: boolean) => {
    for (const course of sandbox.world.courses) {
      const contact = contactOf(course, findPerson(sandbox, DARIA));
      if (!contact || contact.isConfirmed) continue;
      if (isConfirmed) contact.isConfirmed = true;
      else course.contacts = course.contacts.filter((one) => one !== contact);
    }
  };

  it.each([
    ['acceptInvite', true, 'done'],
    ['acceptInvite', false, 'failed'],
    ['declineInvite', false, 'done'],
    ['declineInvite', true, 'failed'],
  ] as const)('%s, when it was accepted: %s, has %s', async (control, isConfirmed, outcome) => {
    const { getState, invite, ...slice } = await open();
    settle(isConfirmed);
    await slice[control](invite);
    expect(getState().invites.includes(invite)).toBe(outcome === 'failed');
    expect(showToast).toHaveBeenCalledTimes(outcome === 'failed' ? 1 : 0);
  });

  it('is not taken for another one', async () => {
    const { acceptInvite, getState, invite } = await open();
    const [, withdrawn] = getState().invites;
    if (!withdrawn) throw new Error('The client has one invitation only');
    sandbox.next(ACCEPT, { lost: true });
    await acceptInvite(invite);
    expect(showToast).not.toHaveBeenCalled();
    settle(false);
    await acceptInvite(withdrawn);
    expect(getState().invites).toEqual([withdrawn]);
  });
});

it('takes no notice of replies that come after the tab was left', async () => {
  const { loadInvites, declineInvite, reset, getState, invite } = await open();
  const late = [declineInvite(invite), loadInvites()];
  reset();
  await Promise.all(late);
  expect(getState()).toEqual(USE_CLIENT_INVITES_STATE);

  sandbox.next(INVITES, { status: 500 });
  const failing = loadInvites();
  reset();
  await failing;
  await loadInvites();
  expect(getState()).toMatchObject({ loadingInvites: false, errorLoadingInvites: undefined });
});

it('loads nothing after a failure until the retry', async () => {
  const { loadInvites, retryLoadInvites, getState } = start();
  sandbox.next(INVITES, { status: 500 });
  await loadInvites();
  await loadInvites();
  expect(sandbox.requests(INVITES)).toHaveLength(1);
  expect(getState().errorLoadingInvites).toBeInstanceOf(Error);
  await retryLoadInvites();
  expect(getState().invites).not.toEqual([]);
});
