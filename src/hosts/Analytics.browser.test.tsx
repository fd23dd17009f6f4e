/*
 * Follows an emitted event through the host to the page's global `ym` function.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { AppEvents, emit } from '../app/events';
import { Analytics } from './Analytics';

afterEach(() => vi.unstubAllGlobals());

it('sends events as goals to the counter of the page, where there is one', async () => {
  await render(<Analytics>{null}</Analytics>);
  // With no counter on the page this must simply not throw.
  emit(AppEvents.LOG_ANALYTIC_EVENT, 'CO_Phone');

  const goals: string[] = [];
  vi.stubGlobal('ym', (_counterId: number, call: string, goal: string) => goals.push(`${call} ${goal}`));
  emit(AppEvents.LOG_ANALYTIC_EVENT, 'CO_Phone');
  emit(AppEvents.LOG_ANALYTIC_EVENT, 'CO_Create_Order');
  // An empty name has no entry in the map and passes through unchanged, hence the trailing space
  // below.
  emit(AppEvents.LOG_ANALYTIC_EVENT, '');
  expect(goals).toEqual(['reachGoal CO_Phone', 'reachGoal lead_lk', 'reachGoal ']);
});
