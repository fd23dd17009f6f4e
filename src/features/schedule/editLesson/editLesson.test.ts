import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs } from '../../../../sandbox/connectAs';
import { BORIS } from '../../../../sandbox/phones';
import { payLessons } from '../../../../sandbox/rules/payments';
import {
  createLessonMW,
  editLessonMW,
  getLessonCoursesMW,
  getLessonsMW,
  type Lesson,
  type LessonCourse,
} from '../../../api';
import { AppEvents, emit, subscribe, TeacherScheduleEvents } from '../../../app/events';
import { bindSessionService } from '../../../app/sessionService';
import { createPlainStore } from '../../../app/store';
import { DAY_END, HOUR, MINUTE } from '../../../app/utils';
import { LessonPaymentStatus } from '../../../enums';
import { FilePicker, type PickedFile } from '../../../platform/filePicker';
import { createEditLessonControls } from './editLesson';
import { type EditLessonState, editLessonInitialState, type GivenLesson } from './state';

const CREATE = 'POST /api/teacher/Lessons';
const EDIT = 'PUT /api/teacher/Lessons/:id';
const UPLOAD = 'POST /api/teacher/lessons/attachment';
const FULL = '/api/teacher/lessonCourses/full';

let sandbox: Sandbox;
let pupils: LessonCourse[];
let told: [event: 'created' | 'edited' | 'deleted', lesson: Lesson | number][];
let stops: (() => void)[];

const start = () => {
  const [getState, setState] = createPlainStore()<EditLessonState>(editLessonInitialState);
  const controls = createEditLessonControls(getState, setState);
  return {
    ...controls,
    form: getState,
    open: async (record?: GivenLesson) => {
      const close = controls.initialize(record);
      await vi.waitFor(() => expect(getState().requestLessonCourse).toBe(false));
      return close;
    },
  };
};

const pupil = (isPaymentPerLessonRequired = true) => {
  const found = pupils.find((one) => one.isPaymentPerLessonRequired === isPaymentPerLessonRequired);
  if (!found) throw new Error('No such pupil');
  return found;
};

const time = { date: '2026-06-01T00:00:00', timeFrom: 10 * HOUR, timeTo: 11 * HOUR, isRegular: false, regularTill: '' };

/** Nine lessons. */
const weekly = { ...time, isRegular: true, regularTill: '2026-07-27T00:00:00' };

const storedLesson = async () => {
  const { lessons } = await getLessonsMW({ dateFrom: '2026-03-11', dateTo: '2026-04-10' });
  const lesson = lessons.find(({ paymentStatus }) => paymentStatus !== LessonPaymentStatus.Paid);
  if (!lesson) throw new Error('No lesson to edit');
  return lesson;
};

const pick = (...names: string[]) => {
  const files = names.map((name): PickedFile => {
    const file = new File([name], name, { type: 'text/plain' });
    return { name, mimeType: file.type, size: file.size, imagePreview: '', file };
  });
  vi.spyOn(FilePicker, 'openImageOrVideoPicker').mockResolvedValueOnce(files);
};

const namesOf = (lesson?: Lesson | number) =>
  typeof lesson === 'object' ? lesson.attachments.map(({ name }) => name) : undefined;

beforeEach(async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-10T12:00:00') });
  sandbox = createSandbox({ now: '2026-03-10T12:00:00' });
  connectAs(sandbox, BORIS);
  pupils = await getLessonCoursesMW({ isActive: true });
  told = [];
  stops = [
    subscribe(TeacherScheduleEvents.CREATE_LESSON, (lesson) => told.push(['created', lesson])),
    subscribe(TeacherScheduleEvents.EDIT_LESSON, (lesson) => told.push(['edited', lesson])),
    subscribe(TeacherScheduleEvents.DELETE_LESSON, (id) => told.push(['deleted', id])),
  ];
});

afterEach(() => {
  for (const stop of stops) stop();
  vi.useRealTimers();
  vi.restoreAllMocks();
  bindSessionService();
});

it('tells all mistakes at once and sends nothing', async () => {
  const { open, setLessonCourse, setLessonTime, setPrice, toggleFreeLesson, saveLesson, form } = start();
  await open();
  await saveLesson();
  expect(form().validity).toEqual({
    lessonCourse: 'Выберите ученика',
    date: 'Укажите дату занятия',
    time: 'Укажите время начала и окончания занятия',
  });
  setLessonCourse(pupil());
  toggleFreeLesson();
  toggleFreeLesson();
  setPrice(199);
  setLessonTime({ ...time, timeTo: time.timeFrom + 29 * MINUTE });
  await saveLesson();
  expect(form().validity).toEqual({
    time: 'Минимальная продолжительность занятия — 30 минут',
    price: 'Минимальная стоимость занятия — 200 рублей',
  });
  setLessonTime({ ...time, timeTo: 9 * HOUR });
  await saveLesson();
  expect(form().validity.time).toBe('Продолжительность указана некорректно');
  // The half hour before midnight, which is shown as 23:59.
  setLessonTime({ ...time, timeFrom: 23.5 * HOUR, timeTo: DAY_END - MINUTE });
  await saveLesson();
  expect(form().validity.time).toBeUndefined();
  expect(sandbox.requests(CREATE)).toHaveLength(0);
});

it('opens the last hour of a day with an end before midnight', async () => {
  const { open, form } = start();
  await open({ date: '2026-06-01', timeFrom: 23 * HOUR, timeTo: DAY_END });
  expect(form().lessonTime).toMatchObject({ timeFrom: 23 * HOUR, timeTo: DAY_END - MINUTE });
});

it('still ends at midnight when only its homework is changed', async () => {
  const { lessons } = await getLessonsMW({ dateFrom: '2026-02-01', dateTo: '2026-04-20' });
  const { open, setHometask, saveLesson } = start();
  await open(lessons.find(({ timeTo }) => timeTo === DAY_END));
  setHometask('Параграф 5');
  await saveLesson();
  expect(told).toMatchObject([['edited', { hometask: 'Параграф 5', timeTo: DAY_END }]]);
});

it('costs what the pupil pays when it is planned from his profile, and nothing only where that is ticked', async () => {
  const { open, setLessonTime, setPrice, saveLesson, toggleFreeLesson, form } = start();
  const course = pupil();
  await open({ course });
  expect(form().price).toBe(course.lessonPrice);
  setLessonTime(time);
  setPrice(0);
  expect(await saveLesson()).toBeUndefined();
  expect(form().validity).toEqual({ price: 'Укажите стоимость занятия' });
  toggleFreeLesson();
  await saveLesson();
  expect(told).toMatchObject([['created', { price: 0, paymentStatus: LessonPaymentStatus.Free }]]);
});

it.each([
  ['free', 1],
  ['free and then not free', 2],
])('begins the payment anew with another pupil after %s was ticked', async (_what, presses) => {
  const { open, setLessonCourse, setLessonTime, toggleFreeLesson, setPrice, saveLesson } = start();
  await open();
  setLessonTime(time);
  setLessonCourse(pupil());
  for (let press = 0; press < presses; press += 1) toggleFreeLesson();
  setPrice(0);
  const other = pupil(false);
  setLessonCourse(other);
  await saveLesson();
  expect(told).toMatchObject([['created', { price: other.lessonPrice, paymentStatus: LessonPaymentStatus.None }]]);
});

it('creates one lesson, whatever is pressed and typed while the reply is on its way', async () => {
  const { open, setLessonCourse, setLessonTime, setHometask, saveLesson, deleteLesson, form } = start();
  await open();
  setLessonCourse(pupil());
  setLessonTime(time);
  setHometask('Параграф 5');
  const reply = sandbox.hold(CREATE);
  const first = saveLesson();
  expect(await saveLesson()).toBeUndefined();
  setHometask('Параграф 5 и 6');
  reply();
  expect(await first).toMatchObject({ lesson: { hometask: 'Параграф 5' }, hasChanged: true });
  expect(form()).toMatchObject({ hometask: 'Параграф 5 и 6', lessonCourseEditable: false, saveLessonRequest: false });
  expect(await saveLesson()).toMatchObject({ lesson: { hometask: 'Параграф 5 и 6' }, hasChanged: false });
  expect(await deleteLesson({ deleteFollowing: true })).toBe(true);
  const id = form().lesson?.id;
  expect(told).toMatchObject([
    ['created', { id }],
    ['edited', { id }],
    ['deleted', id],
  ]);
});

it('is given to a link as the form shows it: a change is saved first, or there is no link', async () => {
  const { open, setPrice, getStoredLesson } = start();
  const lesson = await storedLesson();
  await open(lesson);
  expect(await getStoredLesson()).toMatchObject({ id: lesson.id, price: lesson.price });
  expect(sandbox.requests(EDIT)).toEqual([]);
  setPrice(lesson.price + 500);
  expect(await getStoredLesson()).toMatchObject({ id: lesson.id, price: lesson.price + 500 });
  expect(told).toMatchObject([['edited', { price: lesson.price + 500 }]]);
  setPrice(lesson.price);
  sandbox.next(EDIT, { refuse: {} });
  expect(await getStoredLesson()).toBeUndefined();
});

it('puts what was entered on top of the lesson as it is by now: it was moved elsewhere, and paid', async () => {
  const { open, setHometask, setPrice, saveLesson } = start();
  const lesson = await storedLesson();
  await open(lesson);
  await editLessonMW({ lesson: { ...lesson, date: time.date } });
  payLessons(sandbox.world, [lesson.id]);
  setHometask('Параграф 5');
  setPrice(lesson.price + 500);
  sandbox.next(EDIT, { lost: true, status: 504 });
  await saveLesson();
  const { price } = lesson;
  expect(told).toMatchObject([['edited', { date: '2026-06-01T00:00:00Z', hometask: 'Параграф 5', price }]]);
});

it('does not delete a lesson that has been paid meanwhile', async () => {
  const { open, deleteLesson, form } = start();
  const lesson = await storedLesson();
  await open(lesson);
  payLessons(sandbox.world, [lesson.id]);
  expect(await deleteLesson({ deleteFollowing: false })).toBe(false);
  expect(form()).toMatchObject({ paymentStatus: LessonPaymentStatus.Paid, deleteLessonRequest: false });
  expect(sandbox.world.lessons).toContainEqual(expect.objectContaining({ id: lesson.id }));
});

it('shows whoever comes back that the lesson was paid, and then deleted, but keeps what he has typed', async () => {
  const { open, setHometask, form } = start();
  const lesson = await storedLesson();
  const close = await open(lesson);
  setHometask('Параграф 5');
  payLessons(sandbox.world, [lesson.id]);
  emit(AppEvents.FOREGROUND_STATE);
  await vi.waitFor(() => expect(form().lesson?.paymentStatus).toBe(LessonPaymentStatus.Paid));
  expect(form()).toMatchObject({ hometask: 'Параграф 5', paymentStatus: LessonPaymentStatus.Paid });
  setHometask(lesson.hometask);
  sandbox.world.lessons = [];
  emit(AppEvents.FOREGROUND_STATE);
  await vi.waitFor(() => expect(form().isMissing).toBe(true));
  close();
});

it('leaves the form alone that was opened before the reply, but tells of the lesson', async () => {
  const { open, initialize, setHometask, saveLesson, form } = start();
  const lesson = await storedLesson();
  const close = await open(lesson);
  setHometask('Старое');
  const reply = sandbox.hold(EDIT);
  const late = saveLesson();
  const loaded = sandbox.hold(FULL);
  initialize(lesson);
  await open({ date: '2026-06-02' });
  close();
  setHometask('Новое');
  reply();
  loaded();
  expect(await late).toBeUndefined();
  await vi.waitFor(() => expect(sandbox.requests(FULL)).toHaveLength(2));
  expect(form()).toMatchObject({ hometask: 'Новое', lesson: { date: '2026-06-02' }, lessonCourse: undefined });
  expect(told).toMatchObject([['edited', { id: lesson.id, hometask: 'Старое' }]]);
});

it('shows what was saved when the page of before comes back, also before the reply', async () => {
  const { open, initialize, setHometask, saveLesson, deleteLesson, form } = start();
  const lesson = await storedLesson();
  const close = await open(lesson);
  setHometask('Параграф 5');
  const reply = sandbox.hold(EDIT);
  const saving = saveLesson();
  close();
  initialize(lesson);
  reply();
  await saving;
  await vi.waitFor(() => expect(form().requestLessonCourse).toBe(false));
  expect(form().hometask).toBe('Параграф 5');
  await open(lesson);
  expect(form().hometask).toBe('Параграф 5');
  await deleteLesson({ deleteFollowing: false });
  await open(lesson);
  expect(form().isMissing).toBe(true);
});

it('knows what would be lost with the page: what was typed, and a save on its way after the editor has closed', async () => {
  const { open, setHometask, saveLesson, isUnsaved } = start();
  const close = await open(await storedLesson());
  expect(isUnsaved()).toBe(false);
  setHometask('Параграф 5');
  expect(isUnsaved()).toBe(true);
  const reply = sandbox.hold(EDIT);
  const saving = saveLesson();
  close();
  expect(isUnsaved()).toBe(true);
  reply();
  await saving;
  expect(isUnsaved()).toBe(false);
});

it('keeps the lesson when a file fails, and sends only that file again', async () => {
  const { open, setLessonCourse, setLessonTime, attachFromGallery, saveLesson, form } = start();
  await open();
  setLessonCourse(pupil());
  setLessonTime(time);
  pick('а.txt', 'б.txt', 'в.txt');
  await attachFromGallery();
  sandbox.next(UPLOAD, {});
  sandbox.next(UPLOAD, { refuse: { errorMessage: 'Файл слишком большой' } });
  expect(await saveLesson()).toBeUndefined();
  expect(form().notUploadedAttachments.map(({ file }) => file.name)).toEqual(['б.txt']);
  expect(form().attachments.map(({ name }) => name)).toEqual(['а.txt', 'в.txt']);
  expect(await saveLesson()).toMatchObject({ hasChanged: false });
  expect(sandbox.requests(CREATE)).toHaveLength(1);
  expect(told.map(([event, lesson]) => [event, namesOf(lesson)])).toEqual([
    ['created', []],
    ['edited', ['а.txt', 'в.txt']],
    ['edited', ['а.txt', 'в.txt']],
    ['edited', ['а.txt', 'в.txt', 'б.txt']],
  ]);
});

it('takes back what was saved, though a file failed after it, and leaves the lesson where it was moved elsewhere', async () => {
  const { open, setHometask, attachFromGallery, saveLesson } = start();
  const { hometask, ...lesson } = await storedLesson();
  await open({ ...lesson, hometask });
  await editLessonMW({ lesson: { ...lesson, hometask, date: time.date } });
  setHometask('Параграф 5');
  pick('а.txt');
  await attachFromGallery();
  sandbox.next(UPLOAD, { refuse: { errorMessage: 'Файл слишком большой' } });
  await saveLesson();
  setHometask(hometask);
  expect(await saveLesson()).toMatchObject({ lesson: { hometask, date: '2026-06-01T00:00:00Z' } });
});

it('tells of the stored lesson without a deleted file, not of what is typed', async () => {
  const { open, setHometask, attachFromGallery, saveLesson, deleteUploadedAttachment, form } = start();
  const lesson = await storedLesson();
  await open({ ...lesson, attachments: [] });
  pick('а.txt', 'б.txt');
  await attachFromGallery();
  await saveLesson();
  setHometask('Не сохранено');
  await Promise.all(form().attachments.map(({ id }) => deleteUploadedAttachment(id)));
  expect(form()).toMatchObject({ attachments: [], hometask: 'Не сохранено' });
  expect(told.at(-1)).toMatchObject(['edited', { hometask: lesson.hometask, attachments: [] }]);
});

const plan = (lessonTime: typeof time, course: LessonCourse) => {
  const rest = { price: course.lessonPrice, paymentStatus: LessonPaymentStatus.None, attachments: [] };
  return createLessonMW({ lesson: { ...lessonTime, course, hometask: 'Параграф 5', ...rest } });
};

it.each([
  ['its answer gets lost', time],
  ['the answer to its series gets lost', weekly],
  ['the browser asks twice', weekly],
])('knows the new lesson though %s', async (fault, lessonTime) => {
  const { open, setLessonTime, setHometask, saveLesson } = start();
  const course = pupil();
  await open({ course });
  setLessonTime(lessonTime);
  setHometask('Параграф 5');
  if (fault === 'the browser asks twice') await plan(lessonTime, course);
  else sandbox.next(CREATE, { lost: true, status: 504 });
  expect(await saveLesson()).toMatchObject({ lesson: { hometask: 'Параграф 5' } });
  expect(told).toMatchObject([['created', { hometask: 'Параграф 5' }]]);
});

it.each([
  ['a single lesson', time],
  ['a shorter series', { ...weekly, regularTill: '2026-07-20T00:00:00' }],
])('does not take %s for the series that was refused because of it', async (_what, lessonTime) => {
  const { open, setLessonTime, setHometask, saveLesson } = start();
  const course = pupil();
  await plan(lessonTime, course);
  await open({ course });
  setLessonTime(weekly);
  setHometask('Параграф 5');
  expect(await saveLesson()).toBeUndefined();
  expect(told).toEqual([]);
});

it('does not take a series at another price for the new one, though its first lesson was corrected', async () => {
  const { open, setLessonTime, setHometask, setPrice, saveLesson } = start();
  const course = pupil();
  const { result } = await plan(weekly, course);
  if (!result) throw new Error('Not planned');
  await editLessonMW({ lesson: { ...result, price: 1500 } });
  await open({ course });
  setLessonTime(weekly);
  setHometask('Параграф 5');
  setPrice(1500);
  expect(await saveLesson()).toBeUndefined();
  expect(told).toEqual([]);
});

it('takes a lesson for deleted that is gone, but not those that follow it', async () => {
  const { open, deleteLesson } = start();
  const { result } = await plan(weekly, pupil());
  await open(result ?? {});
  sandbox.next('DELETE /api/teacher/Lessons/:id', { lost: true, status: 504 });
  expect(await deleteLesson({ deleteFollowing: false })).toBe(false);
  expect(await deleteLesson({ deleteFollowing: true })).toBe(false);
  expect(await deleteLesson({ deleteFollowing: false })).toBe(true);
  expect(told).toEqual([['deleted', result?.id]]);
});

it('stores a file once and deletes it though the answers get lost', async () => {
  const { open, attachFromGallery, saveLesson, deleteUploadedAttachment, form } = start();
  const { result } = await plan(time, pupil());
  await open(result ?? {});
  pick('а.txt', 'а.txt');
  await attachFromGallery();
  sandbox.next(UPLOAD, {});
  sandbox.next(UPLOAD, { lost: true, status: 504 });
  expect(await saveLesson()).toMatchObject({ hasChanged: false });
  expect(namesOf(told.at(-1)?.[1])).toEqual(['а.txt', 'а.txt']);
  sandbox.next('DELETE /api/teacher/lessons/attachment/:id', { lost: true, status: 504 });
  const [file] = form().attachments;
  for (const _press of [1, 2]) await deleteUploadedAttachment(file?.id ?? 0);
  expect(form().attachments).toHaveLength(1);
});

it('sends no file twice though the look for it fails, too', async () => {
  const { open, attachFromGallery, saveLesson } = start();
  const { result } = await plan(time, pupil());
  await open(result ?? {});
  pick('а.txt', 'а.txt', 'б.txt');
  await attachFromGallery();
  sandbox.next(UPLOAD, { lost: true, status: 504 });
  sandbox.next('/api/teacher/lessonsByIds', {});
  sandbox.next('/api/teacher/lessonsByIds', { status: 500 });
  expect(await saveLesson()).toBeUndefined();
  expect(await saveLesson()).toMatchObject({ hasChanged: false });
  expect(namesOf(told.at(-1)?.[1])).toEqual(['а.txt', 'а.txt', 'б.txt']);
  expect(sandbox.requests(UPLOAD)).toHaveLength(3);
});

it('keeps everything when the server refuses', async () => {
  const { open, setLessonCourse, setLessonTime, setHometask, saveLesson, form } = start();
  await open();
  const { course, ...taken } = await storedLesson();
  setLessonCourse(course);
  setLessonTime({ ...time, date: taken.date, timeFrom: taken.timeFrom, timeTo: taken.timeTo });
  setHometask('Параграф 5');
  expect(await saveLesson()).toBeUndefined();
  expect(form()).toMatchObject({ hometask: 'Параграф 5', lessonCourseEditable: true, saveLessonRequest: false });
  expect(told).toEqual([]);
});

it('loads the pupil again after a failure', async () => {
  const { initialize, retryInitialize, form } = start();
  sandbox.next(FULL, { status: 500 });
  initialize({ course: pupil() });
  await vi.waitFor(() => expect(form().requestLessonCourseError).toBe(true));
  retryInitialize();
  await vi.waitFor(() => expect(form()).toMatchObject({ requestLessonCourse: false, requestLessonCourseError: false }));
  expect(form().lessonCourse).toHaveProperty('stats');
});
