import { beforeEach, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs } from '../../../../sandbox/connectAs';
import { DARIA } from '../../../../sandbox/phones';
import { type ClientLesson, searchLessonIdsForClientMW } from '../../../api';
import { createPlainStore } from '../../../app/store';
import { HOUR } from '../../../app/utils';
import { createClientLessonsControls } from './clientLessons';
import { getClosestLessonIndex } from './moments';
import { clientLessonsReducer } from './reducer';
import { clientLessonsInitialState } from './state';

const NOW = '2026-03-10T12:00:00';
const SEARCH = '/api/client/searchLessons';
const LESSONS = '/api/client/lessons';

let sandbox: Sandbox;

const start = () => {
  const [getState, dispatch] = createPlainStore()(clientLessonsInitialState, clientLessonsReducer);
  const ids = () => getState().lessons.map(({ id }) => id);
  return { ...createClientLessonsControls(getState, dispatch), getState, ids };
};

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(NOW) });
  vi.spyOn(console, 'error').mockImplementation(() => {});
  sandbox = createSandbox({ now: NOW });
  connectAs(sandbox, DARIA);
  return () => vi.useRealTimers();
});

it('opens at now and grows in both directions until it holds every lesson once, in the order of time', async () => {
  const { loadClosestLessons, loadPrevLessons, loadNextLessons, getState, ids } = start();
  await loadClosestLessons();
  const { lessons, closestLessonIndex } = getState();
  expect(lessons).toHaveLength(20);
  // Yesterday's; the next one is in two days.
  expect(lessons[closestLessonIndex ?? 0]?.date).toBe('2026-03-09T00:00:00Z');

  while (!getState().topEndReached) await loadPrevLessons();
  while (!getState().bottomEndReached) await loadNextLessons();
  expect(ids()).toEqual(await searchLessonIdsForClientMW({}));

  const asked = sandbox.requests(SEARCH).length;
  await Promise.all([loadPrevLessons(), loadNextLessons()]);
  expect(sandbox.requests(SEARCH)).toHaveLength(asked);
});

it('asks by the clock on the wall', async () => {
  const { loadClosestLessons, loadPrevLessons, loadNextLessons, getState } = start();
  await loadClosestLessons();
  const { lessons } = getState();
  Object.assign(lessons[0] ?? {}, { date: '2026-02-01T00:00:00Z', timeFrom: 0 });
  Object.assign(lessons.at(-1) ?? {}, { date: '2026-03-31T00:00:00Z', timeTo: 24 * HOUR });
  await loadPrevLessons();
  await loadNextLessons();
  const bounds = sandbox
    .requests(SEARCH)
    .map(({ query }) => new URLSearchParams(query))
    .map((query) => query.get('dateTo') ?? query.get('dateFrom'));
  expect(bounds).toEqual([
    '2026-03-10T00:00:00.000',
    '2026-03-10T00:00:00.000',
    '2026-01-31T23:59:00.000',
    '2026-04-01T00:00:00.000',
  ]);
});

it.each([
  ['of two equally near ones the later', [10, 12], 11, 1],
  ['the last of the past', [8, 9], 20, 1],
  ['the first of the future', [13, 14], 9, 0],
])('the nearest lesson is %s', (_which, hours, now, index) => {
  const lessons = hours.map((hour) => ({ date: '2026-03-10T00:00:00Z', timeFrom: hour * HOUR }) as ClientLesson);
  expect(getClosestLessonIndex(lessons, new Date(2026, 2, 10, now).valueOf())).toBe(index);
});

it('takes no page of the former feed into the new one, and goes on loading pages', async () => {
  const { loadClosestLessons, loadPrevLessons, loadNextLessons, getState, ids } = start();
  await loadClosestLessons();
  const opened = ids();
  let letThrough = () => {};
  const until = new Promise<void>((resolve) => {
    letThrough = resolve;
  });
  sandbox.next(SEARCH, { until });
  sandbox.next(SEARCH, { until, status: 500 });
  const late = [loadPrevLessons(), loadNextLessons()];
  await vi.waitFor(() => expect(sandbox.requests(SEARCH)).toHaveLength(4));

  await loadClosestLessons();
  letThrough();
  await Promise.all(late);
  expect(ids()).toEqual(opened);
  expect(getState()).toMatchObject({ loadingPrev: false, loadingNext: false, errorLoadingNextLessons: false });
  await loadPrevLessons();
  await loadNextLessons();
  expect(ids()).toHaveLength(40);
});

it('keeps the lessons when a page fails, and asks again only at the retry', async () => {
  const { loadClosestLessons, loadPrevLessons, retryLoadPrevLessons, getState, ids } = start();
  await loadClosestLessons();
  sandbox.next(LESSONS, { refuse: {} });
  await loadPrevLessons();
  await loadPrevLessons();
  expect(getState()).toMatchObject({ errorLoadingPrevLessons: true, loadingPrev: false });
  expect(ids()).toHaveLength(20);
  await retryLoadPrevLessons();
  expect(getState().errorLoadingPrevLessons).toBe(false);
  expect(ids()).toHaveLength(30);
});

it('tells a failed opening from a client without lessons', async () => {
  const { loadClosestLessons, retryLoadClosestLessons, getState } = start();
  sandbox.next(SEARCH, { status: 500 });
  await loadClosestLessons();
  await loadClosestLessons();
  expect(getState()).toMatchObject({ errorLoadingClosestLessons: true, loadingClosest: false, empty: false });
  expect(sandbox.requests(SEARCH)).toHaveLength(1);

  sandbox.world.lessons = [];
  await retryLoadClosestLessons();
  expect(getState()).toMatchObject({ errorLoadingClosestLessons: false, loadingClosest: false, empty: true });
});

it('shows a lesson once that was moved while the feed was open', async () => {
  const { loadClosestLessons, loadNextLessons, getState, ids } = start();
  await loadClosestLessons();
  const [moved] = ids();
  const last = getState().lessons.at(-1);
  const record = sandbox.world.lessons.find(({ id }) => id === moved);
  Object.assign(record ?? {}, { date: last?.date.slice(0, 10), timeFrom: 22 * HOUR, timeTo: 23 * HOUR });
  await loadNextLessons();
  expect(ids()).toHaveLength(29);
  expect(ids().filter((id) => id === moved)).toHaveLength(1);
  expect(ids()[19]).toBe(moved);
});

it('renews lessons in their places', async () => {
  const { loadClosestLessons, resyncLessons, getState, ids } = start();
  await loadClosestLessons();
  const before = ids();
  const [, second = 0] = before;
  for (const lesson of sandbox.world.lessons) lesson.price = 7;
  await resyncLessons([second, 999]);
  expect(ids()).toEqual(before);
  expect(
    getState()
      .lessons.filter(({ price }) => price === 7)
      .map(({ id }) => id),
  ).toEqual([second]);
});
