import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs, findPerson } from '../../../../sandbox/connectAs';
import { BORIS } from '../../../../sandbox/phones';
import { type TimeFrame, TimeFrameType } from '../../../api';
import { dayjs } from '../../../app/dates';
import { bindSessionService } from '../../../app/sessionService';
import { createPlainStore } from '../../../app/store';
import { DAY_END, HOUR } from '../../../app/utils';
import { createEditEventControls } from './editEvent';
import { type ScheduleState, scheduleInitialState } from './state';

const EVENT = '/api/teacher/timeFrames/oneTimeThing';

let sandbox: Sandbox;

const start = () => {
  const [getState, setState] = createPlainStore()<ScheduleState>(scheduleInitialState);
  return { ...createEditEventControls(getState, setState), setState, form: () => getState().editEvent };
};

beforeEach(() => {
  sandbox = createSandbox();
  connectAs(sandbox, BORIS);
});

afterEach(() => {
  vi.unstubAllEnvs();
  bindSessionService();
});

const saved: TimeFrame = {
  id: 200,
  date: '2026-03-10T00:00:00Z',
  timeFrom: 12 * HOUR,
  timeTo: 13 * HOUR,
  description: 'Врач',
  timeFrameType: TimeFrameType.OneTimeThing,
};

it.each(['Asia/Vladivostok', 'Europe/Moscow', 'America/Los_Angeles'])('sends what was entered in %s', async (zone) => {
  vi.stubEnv('TZ', zone);
  const { initialize, setDescription, setDate, setTimeFrom, setTimeTo, createEvent } = start();
  initialize();
  setDescription('Врач');
  setDate(dayjs('2026-03-10'));
  setTimeFrom(dayjs('2026-03-02T23:00'));
  setTimeTo(dayjs('2026-03-02T00:00'));
  expect(await createEvent()).toBe(true);
  expect(sandbox.requests(EVENT)[0]?.body).toMatchObject({
    date: '2026-03-10T00:00:00Z',
    timeFrom: 23 * HOUR,
    timeTo: DAY_END,
  });
});

it('keeps the hours of an affair while the device changes its time zone', async () => {
  vi.stubEnv('TZ', 'Asia/Vladivostok');
  const { initialize, setTimeTo, editEvent } = start();
  initialize(saved);
  setTimeTo(dayjs('2026-03-02T14:00'));
  vi.stubEnv('TZ', 'Europe/Moscow');
  await editEvent();
  expect(sandbox.requests(EVENT)[0]?.body).toMatchObject({ ...saved, timeTo: 14 * HOUR });
});

it.each([
  ['13:00', 'Минимальная продолжительность — 5 минут'],
  ['13:05', 'Продолжительность указана некорректно'],
  ['12:56', 'Минимальная продолжительность — 5 минут'],
  ['12:55', undefined],
])('compares a start picked today, %s, with the end of an affair of another day', async (time, message) => {
  const { initialize, setTimeFrom, editEvent, form } = start();
  initialize(saved);
  setTimeFrom(dayjs(`2026-05-05T${time}`));
  expect(await editEvent()).toBe(!message);
  expect(form().validity.time || undefined).toBe(message);
});

it('tells all mistakes at once and sends nothing', async () => {
  const { initialize, setDescription, createEvent, form } = start();
  initialize();
  setDescription(' ');
  expect(await createEvent()).toBe(false);
  expect(form().validity).toEqual({
    date: 'Укажите дату',
    time: 'Укажите время начала и окончания',
    description: 'Укажите описание',
  });
  expect(sandbox.requests(EVENT)).toHaveLength(0);
});

it('saves once, and leaves the form alone that was opened before the reply', async () => {
  const { initialize, setDescription, editEvent, deleteEvent, form } = start();
  const close = initialize(saved);
  const reply = sandbox.hold(EVENT);
  const late = editEvent();
  expect(await Promise.all([editEvent(), deleteEvent(saved.id)])).toEqual([false, false]);
  initialize();
  close();
  setDescription('Спортзал');
  reply();
  expect(await late).toBe(false);
  expect(form()).toMatchObject({ saving: false, event: { description: 'Спортзал' } });
  expect(sandbox.requests(EVENT)).toHaveLength(1);
});

it('begins with the affair as the schedule has it, not as the page was given it', () => {
  const { initialize, setState, form } = start();
  setState({ timeFrames: [{ ...saved, description: 'Стоматолог' }] });
  initialize(saved);
  expect(form().event.description).toBe('Стоматолог');
});

it.each([{ status: 500 }, { refuse: {} }])('keeps the affair and what was typed after %j', async (effect) => {
  const { initialize, setDescription, editEvent, deleteEvent, form } = start();
  initialize(saved);
  setDescription('Стоматолог');
  sandbox.next(EVENT, effect);
  expect(await editEvent()).toBe(false);
  sandbox.next(EVENT, effect);
  expect(await deleteEvent(saved.id)).toBe(false);
  expect(form()).toMatchObject({ saving: false, event: { description: 'Стоматолог' } });
});

/** What is `saved`, typed once more. */
const typeAffair = ({ initialize, setDescription, setDate, setTimeFrom, setTimeTo }: ReturnType<typeof start>) => {
  initialize();
  setDescription('Врач');
  setDate(dayjs('2026-03-10'));
  setTimeFrom(dayjs('2026-03-02T12:00'));
  setTimeTo(dayjs('2026-03-02T13:00'));
};

it.each([
  ['at once', {}, [true]],
  ['at the next press, when the look fails, too', { status: 500 }, [false, true]],
])('finds an affair whose answer got lost %s, and creates no second one', async (_when, look, outcomes) => {
  const schedule = start();
  typeAffair(schedule);
  sandbox.next(`POST ${EVENT}`, { lost: true, status: 504 });
  sandbox.next('/api/teacher/timeFrames', look);
  for (const outcome of outcomes) expect(await schedule.createEvent()).toBe(outcome);
  expect(sandbox.requests(`POST ${EVENT}`)).toHaveLength(1);
});

it('does not take an equal affair of the schedule for a new one that failed', async () => {
  const schedule = start();
  schedule.setState({ timeFrames: [saved] });
  sandbox.world.events = [{ ...saved, teacherId: findPerson(sandbox, BORIS).id, date: '2026-03-10' }];
  typeAffair(schedule);
  sandbox.next(`POST ${EVENT}`, { status: 500 });
  for (const outcome of [false, true]) expect(await schedule.createEvent()).toBe(outcome);
  expect(sandbox.world.events).toHaveLength(2);
});

it('takes an affair for deleted that is gone', async () => {
  expect(await start().deleteEvent(1)).toBe(true);
});
