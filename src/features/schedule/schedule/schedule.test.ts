import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs } from '../../../../sandbox/connectAs';
import { byId } from '../../../../sandbox/find';
import { BORIS } from '../../../../sandbox/phones';
import { dayjs } from '../../../app/dates';
import { AppEvents, emit } from '../../../app/events';
import { bindAlerts } from '../../../app/notices';
import { bindSessionService } from '../../../app/sessionService';
import { createPlainStore } from '../../../app/store';
import { HOUR } from '../../../app/utils';
import { LessonPaymentStatus } from '../../../enums';
import { createScheduleControls } from './schedule';
import { type ScheduleState, scheduleInitialState } from './state';

const LESSONS = '/api/teacher/lessons';

let sandbox: Sandbox;

const start = () => {
  const [getState, setState] = createPlainStore()<ScheduleState>(scheduleInitialState);
  const controls = createScheduleControls(getState, setState);
  const daysOf = (pageDate: string) => getState().pages.get(pageDate)?.days ?? [];
  return {
    ...controls,
    getState,
    pageDate: () => getState().pageDates[getState().index],
    /** What the pager does when it is new. */
    report: () => controls.handlePageChange(getState().initialIndex),
    rested: () => vi.waitFor(() => expect(getState()).toMatchObject({ initialized: true, request: false })),
    daysOf,
    lessonsOn: (pageDate: string) =>
      daysOf(pageDate).flatMap(({ events }) =>
        events.filter(({ eventType }) => eventType === 'lesson').map(({ eventObject }) => eventObject.id),
      ),
  };
};

/** A Tuesday; the week begins with the ninth. */
const now = '2026-03-10T12:00:00';

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(now) });
  sandbox = createSandbox({ now });
  connectAs(sandbox, BORIS);
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
  bindSessionService();
});

it('opens on the current week with the weeks beside it', async () => {
  const schedule = start();
  schedule.initialize();
  expect(schedule.getState().pageDates).toHaveLength(105);
  expect(schedule.pageDate()).toBe('2026-03-09');
  schedule.report();
  await schedule.rested();
  expect([...schedule.getState().pages.keys()]).toEqual(['2026-03-02', '2026-03-09', '2026-03-16']);
  expect(sandbox.requests(LESSONS).map(({ query }) => query)).toEqual(['?start=2026-03-02&end=2026-03-23']);
  expect(schedule.lessonsOn('2026-03-16').length).toBeGreaterThan(3);
});

it('goes from a week to a day, to a date and past the end of its list', async () => {
  const { handlePageChange, switchTableMode, searchScheduleDate, initialize, getState, pageDate } = start();
  initialize();
  switchTableMode({ date: '2026-03-12' });
  await vi.waitFor(() => expect(pageDate()).toBe('2026-03-12'));
  searchScheduleDate(dayjs('2026-06-03'));
  expect(getState().initialized).toBe(false);
  await vi.waitFor(() => expect(pageDate()).toBe('2026-06-03'));
  handlePageChange(getState().pageDates.length - 1);
  expect(pageDate()).toBe('2027-06-03');
  expect(getState().initialIndex).toBe(365);
  switchTableMode({ date: '2027-06-03' });
  await vi.waitFor(() => expect(pageDate()).toBe('2027-05-31'));
});

describe.each(['Asia/Vladivostok', 'Europe/Moscow', 'America/Los_Angeles'])('in %s', (zone) => {
  it('shows lessons and affairs on the day that was entered', async () => {
    vi.stubEnv('TZ', zone);
    const schedule = start();
    schedule.initialize();
    schedule.report();
    await schedule.rested();
    for (const { date, events } of schedule.daysOf('2026-03-09')) {
      for (const { eventObject } of events) expect(eventObject.date).toBe(`${date}T00:00:00Z`);
    }
    expect(schedule.daysOf('2026-03-09').flatMap(({ events }) => events).length).toBeGreaterThan(3);
  });
});

it('ends with the page in sight, whichever reply comes last', async () => {
  const schedule = start();
  schedule.initialize();
  sandbox.next(LESSONS, { overtaken: true });
  schedule.report();
  const next = schedule.getState().index + 1;
  await vi.waitFor(() => expect(sandbox.requests(LESSONS)).toHaveLength(1));
  schedule.handlePageChange(next);
  await schedule.rested();
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(schedule.getState()).toMatchObject({ prevPageDateFrom: '2026-03-09', nextPageDateTo: '2026-03-30' });
  expect(schedule.lessonsOn('2026-03-23').length).toBeGreaterThan(3);
});

it('keeps what was deleted while a load was under way deleted', async () => {
  const schedule = start();
  schedule.initialize();
  schedule.report();
  await schedule.rested();
  const [deleted = 0, ...others] = schedule.lessonsOn('2026-03-09');
  const reply = sandbox.hold(LESSONS);
  schedule.retry();
  sandbox.world.lessons = sandbox.world.lessons.filter(({ id }) => id !== deleted);
  schedule.deleteLesson(deleted);
  reply();
  await schedule.rested();
  expect(schedule.lessonsOn('2026-03-09')).toEqual(others);
});

it('says that a load failed instead of showing a free week, until a retry', async () => {
  const schedule = start();
  schedule.initialize();
  sandbox.next('/api/teacher/timeFrames', { status: 500 });
  schedule.report();
  await vi.waitFor(() => expect(schedule.getState()).toMatchObject({ request: false, loadingError: true }));
  schedule.retry();
  await schedule.rested();
  expect(schedule.getState().loadingError).toBe(false);
  expect(schedule.lessonsOn('2026-03-09').length).toBeGreaterThan(3);
});

it('shows a lesson with the id of an affair beside it, and another today after midnight', async () => {
  const schedule = start();
  schedule.initialize();
  schedule.report();
  await schedule.rested();
  const [lesson] = schedule.getState().lessons;
  const [timeFrame] = schedule.getState().timeFrames;
  if (!lesson || !timeFrame) throw new Error('The sample week is empty');
  const date = '2026-03-11T00:00:00Z';
  schedule.updateLesson({ ...lesson, id: 7, date, timeFrom: 0, timeTo: HOUR });
  schedule.updateTimeFrame({ ...timeFrame, id: 7, date, timeFrom: 0, timeTo: HOUR });
  const wednesday = () => schedule.daysOf('2026-03-09').find((day) => date.startsWith(day.date));
  expect(wednesday()?.events.filter(({ eventObject }) => eventObject.id === 7)).toHaveLength(2);

  expect(wednesday()?.isToday).toBe(false);
  vi.setSystemTime(new Date('2026-03-11T00:00:01'));
  schedule.markToday();
  expect(wednesday()?.isToday).toBe(true);
});

it('goes on to the new week where the one that ended was in sight, but leaves a week that was chosen', async () => {
  const schedule = start();
  schedule.initialize();
  schedule.report();
  await schedule.rested();
  vi.setSystemTime(new Date('2026-03-16T08:00:00'));
  schedule.markToday();
  await vi.waitFor(() => expect(schedule.pageDate()).toBe('2026-03-16'));
  schedule.handlePageChange(schedule.getState().index + 1);
  await schedule.rested();
  vi.setSystemTime(new Date('2026-04-01T08:00:00'));
  schedule.markToday();
  expect(schedule.pageDate()).toBe('2026-03-23');
});

it('shows the new week to whoever wakes his laptop before its network is there, and tells him of no failure', async () => {
  const showAlert = vi.fn();
  bindAlerts(showAlert);
  const schedule = start();
  const close = schedule.initialize();
  schedule.report();
  await schedule.rested();
  const known = schedule.lessonsOn('2026-03-16');
  sandbox.next(LESSONS, { drop: true });
  vi.setSystemTime(new Date('2026-03-16T08:00:00'));
  schedule.markToday();
  schedule.report();
  expect(schedule.lessonsOn('2026-03-16')).toEqual(known);
  await vi.waitFor(() => expect(schedule.lessonsOn('2026-03-23').length).toBeGreaterThan(3));
  expect(schedule.getState()).toMatchObject({ request: false, loadingError: false });
  expect(showAlert).not.toHaveBeenCalled();
  bindAlerts();
  close();
});

it('shows a lesson that was paid while the teacher was away, and one that he planned on his phone', async () => {
  const schedule = start();
  const close = schedule.initialize();
  schedule.report();
  await schedule.rested();
  const known = schedule.lessonsOn('2026-03-09');
  const stored = byId(sandbox.world.lessons, known[0] ?? 0);
  stored.paymentStatus = LessonPaymentStatus.Paid;
  sandbox.world.lessons.push({ ...stored, id: 900_001 });
  emit(AppEvents.FOREGROUND_STATE);
  await vi.waitFor(() => expect(schedule.lessonsOn('2026-03-09')).toHaveLength(known.length + 1));
  const { paymentStatus } = byId(schedule.getState().lessons, stored.id);
  expect(paymentStatus).toBe(LessonPaymentStatus.Paid);
  close();
});
