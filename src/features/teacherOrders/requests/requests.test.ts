import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs } from '../../../../sandbox/connectAs';
import { BORIS } from '../../../../sandbox/phones';
import { bindSessionService } from '../../../app/sessionService';
import { localStorage } from '../../../app/storage';
import { createPlainStore } from '../../../app/store';
import { TeacherRequestStatus } from '../../../enums';
import { createRequestsControls, initialState } from './requests';

const LIST = '/api/teacher/TeacherRequests';
const ONE = '/api/teacher/TeacherRequests/:id';
const { InProcess, Accepted } = TeacherRequestStatus;

let sandbox: Sandbox;

const start = () => {
  const [getState, setState] = createPlainStore()(initialState);
  const shown = () => getState().teacherRequests;
  return {
    ...createRequestsControls(getState, setState),
    getState,
    shown,
    shownIds: () => shown().map(({ id }) => id),
  };
};

/** Opens the request and cancels it, as its screen does. */
const cancel = async (requests: ReturnType<typeof start>, id: number) => {
  const close = requests.initializeRequest(id);
  await vi.waitFor(() => expect(requests.getState().request?.id).toBe(id));
  const answered = requests.declineRequest();
  close();
  await answered;
};

beforeEach(() => {
  sandbox = createSandbox();
  connectAs(sandbox, BORIS);
});

afterEach(async () => {
  bindSessionService();
  await localStorage.remove('dovrelaTeacherRequestsFilterNew');
});

it('shows every request once, though one is cancelled between two pages, and then asks for no more', async () => {
  const requests = start();
  await requests.getRequests();
  const cancelled = requests.shown().find(({ status }) => status === InProcess)?.id ?? 0;
  await cancel(requests, cancelled);
  expect(requests.shownIds()).toHaveLength(19);
  for (let page = 0; page < 5; page += 1) await requests.getRequests();

  const all = sandbox.world.relations.filter(({ teacherId, response }) => teacherId === 2 && response);
  expect(requests.shownIds().toSorted()).toEqual(all.map(({ response }) => response?.id).toSorted());
  expect(sandbox.requests(LIST).map(({ query }) => new URLSearchParams(query).get('offset'))).toEqual([
    '0',
    '19',
    '39',
    '59',
  ]);
});

it('remembers an applied filter, but no other toggle', async () => {
  const requests = start();
  await requests.getRequests();
  requests.toggleFilterStatus(Accepted);
  await requests.applyFilter();
  requests.toggleFilterStatus(InProcess);
  expect(new Set(requests.shown().map(({ status }) => status))).toEqual(new Set([Accepted]));

  const later = start();
  await later.getRequests();
  expect(later.getState().draftFilter).toEqual({ status: Accepted });
  expect(later.shownIds()).toEqual(requests.shownIds());
});

it('shows nothing of the filter before, whose page was still on its way', async () => {
  const requests = start();
  sandbox.next(LIST, { overtaken: true });
  requests.initialize();
  await vi.waitFor(() => expect(sandbox.requests(LIST)).toHaveLength(1));
  requests.toggleFilterStatus(Accepted);
  await requests.applyFilter();
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(new Set(requests.shown().map(({ status }) => status))).toEqual(new Set([Accepted]));
});

it('keeps a request whose cancel was refused', async () => {
  const requests = start();
  await requests.getRequests();
  const before = requests.shownIds();
  const id = requests.shown().find(({ status }) => status === InProcess)?.id ?? 0;
  const close = requests.initializeRequest(id);
  await vi.waitFor(() => expect(requests.getState().request?.id).toBe(id));
  sandbox.next(ONE, { refuse: { errorMessage: 'Запрос уже принят' } });
  await requests.declineRequest();
  expect(requests.shownIds()).toEqual(before);
  expect(requests.getState().request?.id).toBe(id);
  close();
});

it.each(['cancelled', 'opened'])(
  'forgets a request whose cancel was done but not answered, once it is %s again',
  async (again) => {
    const requests = start();
    await requests.getRequests();
    const id = requests.shown().find(({ status }) => status === InProcess)?.id ?? 0;
    sandbox.next(ONE, { lost: true, status: 504 });
    await cancel(requests, id);
    expect(requests.shownIds()).toContain(id);
    if (again === 'cancelled') await requests.declineRequest(id);
    else requests.initializeRequest(id);
    await vi.waitFor(() => expect(requests.shownIds()).not.toContain(id));
  },
);

it('leaves the request alone that was opened after a cancelled one', async () => {
  const requests = start();
  await requests.getRequests();
  const [first = 0, second = 0] = requests.shown().flatMap(({ id, status }) => (status === InProcess ? id : []));
  const closeFirst = requests.initializeRequest(first);
  await vi.waitFor(() => expect(requests.getState().request?.id).toBe(first));
  const answered = requests.declineRequest();
  requests.initializeRequest(second);
  closeFirst();
  await vi.waitFor(() => expect(requests.getState().request?.id).toBe(second));
  await answered;
  expect(requests.getState()).toMatchObject({ request: { id: second }, requestLoading: false });
  expect(requests.shownIds()).not.toContain(first);
});

it('says that nothing is there when the last request has been cancelled', async () => {
  const own = sandbox.world.relations.filter(({ teacherId, response }) => teacherId === 2 && response);
  const kept = own.find(({ response }) => response?.status === InProcess);
  sandbox.world.relations = sandbox.world.relations.filter((relation) => !own.includes(relation) || relation === kept);
  const requests = start();
  await requests.getRequests();
  await requests.getRequests();
  await cancel(requests, kept?.response?.id ?? 0);
  expect(requests.getState()).toMatchObject({ teacherRequests: [], empty: true });
});

it('tells a request that is not there from one that could not be loaded', async () => {
  const { initializeRequest, reloadRequest, getState } = start();
  const { response } = sandbox.world.relations.find(({ teacherId, response }) => teacherId === 2 && response) ?? {};
  const id = response?.id ?? 0;
  await reloadRequest(1);
  expect(getState()).toMatchObject({ requestLoading: false, requestLoadingError: false, request: undefined });

  sandbox.next('/api/teacher/teacherRequests/:id', { status: 500 });
  initializeRequest(id);
  await vi.waitFor(() => expect(getState()).toMatchObject({ requestLoading: false, requestLoadingError: true }));
  await reloadRequest(id);
  expect(getState()).toMatchObject({ requestLoadingError: false, request: { id } });
});
