import { beforeEach, describe, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs } from '../../../../sandbox/connectAs';
import { DARIA } from '../../../../sandbox/phones';
import { type ClientLesson, searchLessonIdsForClientMW } from '../../../api';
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

describe('a client who comes back', () => {
  it('reads what was paid, cancelled and moved, where it belongs now', async () => {
    const { loadClosestLessons, loadNextLessons, comeBack, getState, ids } = start();
    await loadClosestLessons();
    const [moved = 0, paid = 0, cancelled = 0, movedFar = 0, ...rest] = ids();
    const { world } = sandbox;
    const recordOf = (wanted: number) => world.lessons.find(({ id }) => id === wanted);
    Object.assign(recordOf(paid) ?? {}, { price: 7 });
    Object.assign(recordOf(moved) ?? {}, { date: getState().lessons[12]?.date.slice(0, 10), timeFrom: 23 * HOUR });
    Object.assign(recordOf(movedFar) ?? {}, { date: '2027-01-01' });
    world.lessons = world.lessons.filter(({ id }) => id !== cancelled);
    await comeBack();
    expect(ids()).toEqual((await searchLessonIdsForClientMW({})).filter((id) => [moved, paid, ...rest].includes(id)));
    expect(getState().lessons[0]).toMatchObject({ id: paid, price: 7 });

    while (!getState().bottomEndReached) await loadNextLessons();
    expect(ids().at(-1)).toBe(movedFar);
  });

  it('goes on with what he had when it cannot be read, and hears nothing of it', async () => {
    const showAlert = vi.fn();
    bindAlerts(showAlert);
    const { loadClosestLessons, comeBack, getState } = start();
    await loadClosestLessons();
    const before = getState();
    for (const fault of [{ drop: true }, { status: 500 }]) {
      sandbox.next(LESSONS, fault);
      await comeBack();
    }
    expect(getState()).toBe(before);
    expect(showAlert).not.toHaveBeenCalled();
  });

  it('is not asked again by an older copy to pay for what he has paid', async () => {
    const { loadClosestLessons, comeBack, resyncLessons, getState } = start();
    await loadClosestLessons();
    const [lesson] = getState().lessons;
    sandbox.next(LESSONS, { overtaken: true });
    const late = comeBack();
    await vi.waitFor(() => expect(sandbox.requests(LESSONS)).toHaveLength(3));
    Object.assign(sandbox.world.lessons.find(({ id }) => id === lesson?.id) ?? {}, { price: 7 });
    await resyncLessons([lesson?.id ?? 0]);
    await late;
    expect(getState().lessons[0]?.price).toBe(7);
  });
});
