import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs } from '../../../../sandbox/connectAs';
import { bindSessionService } from '../../../app/sessionService';
import { createPlainStore } from '../../../app/store';
import { createFullTeacherControls, initialState } from './fullTeacher';

let sandbox: Sandbox;

const start = () => {
  const [getState, setState] = createPlainStore()(initialState);
  return { ...createFullTeacherControls(setState), getState };
};

beforeEach(() => {
  sandbox = createSandbox();
  connectAs(sandbox);
});

afterEach(() => bindSessionService());

it('shows the profile that was opened last, though the one before it answers and closes later', async () => {
  const { initialize, getState } = start();
  sandbox.next('/api/teachers/full/:id', { overtaken: true });
  const closeFirst = initialize({ teacherId: 2 });
  const closeSecond = initialize({ teacherId: 4 });
  closeFirst();
  // The first reply comes right after the second.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(getState()).toMatchObject({ loading: false, teacher: { id: 4 } });
  closeSecond();
  expect(getState()).toEqual(initialState);
});

it('stays empty when the reply finds the profile closed', async () => {
  const { initialize, getState } = start();
  initialize({ teacherId: 2 })();
  await vi.waitFor(() => expect(sandbox.requests('/api/teachers/full/:id')).toHaveLength(1));
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(getState()).toEqual(initialState);
});

it.each([{ status: 500 }, { refuse: {} }])('tells of a failure, and loads when asked again: %j', async (failure) => {
  const { initialize, reload, getState } = start();
  sandbox.next('/api/teachers/full/:id', failure);
  initialize({ teacherId: 2 });
  await vi.waitFor(() => expect(getState()).toMatchObject({ loading: false, error: true }));
  await reload({ teacherId: 2 });
  expect(getState()).toMatchObject({ loading: false, error: false, teacher: { id: 2 } });
});
