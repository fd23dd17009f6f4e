import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs } from '../../../../sandbox/connectAs';
import { DARIA } from '../../../../sandbox/phones';
import { type ClientLesson, searchLessonIdsForClientMW } from '../../../api';
import { AppEvents, emit } from '../../../app/events';
import { bindAlerts } from '../../../app/notices';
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
  // As in a family with several children: lessons overlap, and in some months more than a page begin together.
  for (const [index, lesson] of sandbox.world.lessons.entries()) {
    lesson.timeFrom = (15 + (index % 2)) * HOUR;
    if (!lesson.date.startsWith('2026-03'))
      Object.assign(lesson, { date: `${lesson.date.slice(0, 7)}-15`, timeFrom: 0 });
  }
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
  Object.assign(lessons.at(-1) ?? {}, { date: '2026-03-31T00:00:00Z', timeFrom: 23 * HOUR });
  await loadPrevLessons();
  await loadNextLessons();
  const bounds = sandbox
    .requests(SEARCH)
    .map(({ query }) => new URLSearchParams(query))
    .map((query) => query.get('dateTo') ?? query.get('dateFrom'));
  expect(bounds).toEqual([
    '2026-03-10T00:00:00.000',
    '2026-03-10T00:00:00.000',
    '2026-02-01T00:01:00.000',
    '2026-03-31T23:00:00.000',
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

describe('a client who comes back', () => {
  /** The open feed, and a return that ends once its lessons have been read. */
  const open = async () => {
    const feed = start();
    const close = feed.initialize();
    onTestFinished(close);
    await vi.waitFor(() => expect(feed.getState().loadingClosest).toBe(false));
    const comeBack = async () => {
      const asked = sandbox.requests(SEARCH).length;
      emit(AppEvents.FOREGROUND_STATE);
      await vi.waitFor(() => expect(sandbox.requests(SEARCH).length).toBeGreaterThan(asked));
      await pause();
    };
    return { ...feed, comeBack };
  };
  const pause = () => new Promise((resolve) => setTimeout(resolve, 50));
  const recordOf = (wanted = 0) => sandbox.world.lessons.find(({ id }) => id === wanted) ?? {};

  it('sees what was paid, cancelled, moved and planned, where it belongs now', async () => {
    const { loadNextLessons, comeBack, getState, ids } = await open();
    const [paid, moved, movedFar, cancelled, ...weekly] = ids();
    const [first, last] = [getState().lessons[0], getState().lessons.at(-1)];
    Object.assign(recordOf(paid), { price: 7 });
    Object.assign(recordOf(moved), { date: last?.date.slice(0, 10), timeFrom: 0 });
    Object.assign(recordOf(movedFar), { date: '2027-01-01' });
    const { world } = sandbox;
    world.lessons = world.lessons.filter(({ id }) => id !== cancelled);
    // A series is moved by planning it anew.
    for (const id of weekly.slice(0, 5)) Object.assign(recordOf(id), { id: id + 1_000_000, timeFrom: 9 * HOUR });
    await comeBack();
    const between = { dateFrom: first?.date.slice(0, 10), dateTo: last?.date.replace('T00:00', 'T23:59') };
    expect(ids()).toEqual(await searchLessonIdsForClientMW(between));
    expect(ids()).toHaveLength(18);
    expect(getState().lessons[0]).toMatchObject({ id: paid, price: 7 });

    while (!getState().bottomEndReached) await loadNextLessons();
    expect(ids().at(-1)).toBe(movedFar);
  });

  it('sees the first lesson that was planned, and that none is left', async () => {
    const { lessons } = sandbox.world;
    sandbox.world.lessons = [];
    const { comeBack, getState, ids } = await open();
    expect(getState().empty).toBe(true);
    sandbox.world.lessons = lessons;
    await comeBack();
    expect(ids()).toHaveLength(20);
    expect(getState().closestLessonIndex).toBe(9);
    sandbox.world.lessons = [];
    await comeBack();
    expect(getState()).toMatchObject({ lessons: [], empty: true, loadingClosest: false });
  });

  it('goes on with what he had when it cannot be read, and hears nothing of it', async () => {
    const showAlert = vi.fn();
    bindAlerts(showAlert);
    const { comeBack, getState } = await open();
    const before = getState();
    sandbox.next(LESSONS, { drop: true });
    await comeBack();
    expect(getState()).toBe(before);
    expect(showAlert).not.toHaveBeenCalled();
  });
});
