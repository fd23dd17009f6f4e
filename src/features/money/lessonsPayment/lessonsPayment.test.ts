import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs } from '../../../../sandbox/connectAs';
import { byId } from '../../../../sandbox/find';
import { BORIS } from '../../../../sandbox/phones';
import { lessonsOf, toLesson } from '../../../../sandbox/views/lessons';
import type { Lesson } from '../../../api';
import { bindSessionService } from '../../../app/sessionService';
import { createPlainStore } from '../../../app/store';
import { LessonPaymentStatus } from '../../../enums';
import { createLessonsPaymentControls, initialState } from './lessonsPayment';

const UNPAID = '/api/teacher/lessons/unpaid';
const SMS = '/api/teacher/lessons/sendPaymentLink';
const PHONE = '+79161234567';

let sandbox: Sandbox;
let unpaid: Lesson[];
let courseId: number;

const start = () => {
  const [getState, setState] = createPlainStore()(initialState);
  const controls = createLessonsPaymentControls(getState, setState);
  return {
    ...controls,
    getState,
    open: (...lessons: Lesson[]) => controls.initialize(PHONE, lessons, courseId),
    atRest: () => vi.waitFor(() => expect(getState().loadLessonsRequest).toBe(false)),
    chosen: () => [...getState().selectedLessons.keys()],
  };
};

const idsOf = (lessons: (Lesson | undefined)[]) => lessons.map((lesson) => lesson?.id);

beforeEach(() => {
  sandbox = createSandbox();
  connectAs(sandbox, BORIS);
  const { world } = sandbox;
  const courses = world.courses
    .filter(({ teacherId }) => teacherId === 2)
    .map((course) =>
      lessonsOf(world, course).filter(({ paymentStatus }) => paymentStatus === LessonPaymentStatus.ToBePaid),
    );
  const lessons = courses.find(({ length }) => length > 1) ?? [];
  unpaid = lessons.map((lesson) => toLesson(world, lesson));
  courseId = unpaid[0]?.course.id ?? 0;
});

afterEach(() => bindSessionService());

it('keeps the order in which lessons were chosen, and drops what was not applied', async () => {
  const payment = start();
  const [first, second] = unpaid as [Lesson, Lesson];
  payment.open(first);
  await payment.getLessons();
  expect(idsOf(payment.getState().lessons)).toEqual(idsOf(unpaid));
  payment.initializeUnpaidLessonsList();
  payment.toggleDraftLesson(second);
  payment.discardSelectedLessons();
  expect(payment.chosen()).toEqual([first.id]);

  payment.initializeUnpaidLessonsList();
  for (const lesson of [second, first, first]) payment.toggleDraftLesson(lesson);
  payment.applySelectedLessons();
  expect(payment.chosen()).toEqual([second.id, first.id]);
  await payment.sendPaymentLinkViaSms();
  const query = new URLSearchParams(sandbox.requests(SMS)[0]?.query);
  expect(query.getAll('lessonIds')).toEqual([String(second.id), String(first.id)]);
  expect(query.get('phoneNumber')).toBe(PHONE);
  expect(payment.getState().createPaymentLinkSuccess).toBe(true);
});

it('asks no more for a lesson that has been paid, but for one that is not due yet', async () => {
  const payment = start();
  const [first, second] = unpaid as [Lesson, Lesson];
  const planned = { ...first, id: 9999, paymentStatus: LessonPaymentStatus.None };
  payment.open(first, second, planned);
  byId(sandbox.world.lessons, first.id).paymentStatus = LessonPaymentStatus.Paid;
  await payment.getLessons();
  expect(payment.chosen()).toEqual([second.id, planned.id]);
});

it('asks for the number before it sends anything', async () => {
  const payment = start();
  payment.open(...unpaid);
  payment.setPhoneNumber('');
  await payment.sendPaymentLinkViaSms();
  expect(payment.getState().phoneInvalidMessage).toBe('Укажите телефон');
  expect(sandbox.requests(SMS)).toEqual([]);
});

it('does not say that a refused message was sent', async () => {
  const payment = start();
  payment.open(...unpaid);
  sandbox.next(SMS, { refuse: { errorMessage: 'Номер не существует' } });
  await payment.sendPaymentLinkViaSms();
  expect(payment.getState()).toMatchObject({ createPaymentLinkRequest: false, createPaymentLinkSuccess: false });
});

it('keeps late replies from the next opening', async () => {
  const payment = start();
  sandbox.next(SMS, { delay: 50 });
  const close = payment.open(...unpaid);
  const late = [payment.sendPaymentLinkViaSms(), payment.getLessons()];
  await vi.waitFor(() => expect(sandbox.requests(UNPAID)).toHaveLength(2));
  close();
  const answer = sandbox.hold(UNPAID);
  payment.open(...unpaid.slice(1));
  await Promise.all(late);
  expect(payment.getState()).toMatchObject({ createPaymentLinkSuccess: false, lessons: [] });
  answer();
});

it('tells of a failed load, and loads again', async () => {
  const payment = start();
  payment.open(...unpaid);
  await payment.atRest();
  sandbox.next(UNPAID, { status: 500 });
  await payment.getLessons();
  expect(payment.getState()).toMatchObject({ loadLessonsError: true, empty: false, loadLessonsRequest: false });
  await payment.getLessons();
  expect(payment.getState()).toMatchObject({ loadLessonsError: false, lessons: { length: unpaid.length } });
});
