import { beforeEach, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs } from '../../../../sandbox/connectAs';
import { byId } from '../../../../sandbox/find';
import { DARIA } from '../../../../sandbox/phones';
import { type ClientLesson, getUnpaidLessonsForClientMW } from '../../../api';
import { AppEvents, emit } from '../../../app/events';
import { createPlainStore, type Slices } from '../../../app/store';
import { LessonPaymentStatus } from '../../../enums';
import { createClientLessonsPaymentControls, initialState } from './clientLessonsPayment';
import { selectClientLessonsPayment } from './selectors';

const UNPAID = '/api/client/lessons/unpaid';
const COURSE = 100;
const OTHER_COURSE = 200;

let sandbox: Sandbox;

const start = () => {
  const [getState, setState] = createPlainStore()(initialState);
  const controls = createClientLessonsPaymentControls(getState, setState);
  const read = () =>
    selectClientLessonsPayment({ clientLessonsPayment: { state: getState(), controls } } as unknown as Slices);
  const atRest = () => vi.waitFor(() => expect(getState().loadingUnpaidLessons).toBe(false));
  return { ...controls, getState, read, atRest };
};

const lessonsOf = async (lessonCourseId: number) => {
  const [one, two, three] = await getUnpaidLessonsForClientMW({ lessonCourseId });
  if (!one || !two || !three) throw new Error('The course has too few unpaid lessons');
  return [one, two, three] as const;
};

beforeEach(() => {
  sandbox = createSandbox();
  connectAs(sandbox, DARIA);
});

it('leads to the payment of the chosen lessons, in the order in which they were chosen', async () => {
  const [one, two, three] = await lessonsOf(COURSE);
  const payment = start();
  const idsToPay = (...lessons: ClientLesson[]) => `ids=${lessons.map(({ id }) => id).join('%2C')}`;
  payment.initialize(two);
  expect(payment.read().paymentAddress).toMatch(new RegExp(`/payments/lessons.aspx\\?${idsToPay(two)}$`));

  payment.initializeDraftOfSelectedUnpaidLessonsMap();
  for (const lesson of [one, three, two, two]) payment.toggleLessonInDraftOfSelectedUnpaidLessonsMap(lesson);
  payment.resetDraftOfSelectedUnpaidLessonsMap();
  expect(payment.read().lessons).toEqual([two]);

  for (const lesson of [one, three, two, two]) payment.toggleLessonInDraftOfSelectedUnpaidLessonsMap(lesson);
  payment.applyDraftOfSelectedUnpaidLessonsMap();
  expect(payment.read()).toMatchObject({ countString: '3 занятия', amount: one.price + two.price + three.price });
  expect(payment.read().paymentAddress).toContain(idsToPay(one, three, two));
});

it('asks for nothing twice: what has been paid leaves the choice at the return, and stays away', async () => {
  const [one, two, three] = await lessonsOf(COURSE);
  const pay = ({ id }: ClientLesson) => {
    byId(sandbox.world.lessons, id).paymentStatus = LessonPaymentStatus.Paid;
  };
  const payment = start();
  const close = payment.initialize(one);
  await payment.atRest();
  payment.toggleLessonInSelectedUnpaidLessonsMap(two);
  payment.initializeDraftOfSelectedUnpaidLessonsMap();
  payment.toggleLessonInDraftOfSelectedUnpaidLessonsMap(three);
  pay(one);
  emit(AppEvents.FOREGROUND_STATE);
  await vi.waitFor(() => expect(payment.read()).toMatchObject({ lessons: [two], amount: two.price }));
  payment.applyDraftOfSelectedUnpaidLessonsMap();
  expect(payment.read().lessons).toEqual([two, three]);
  close();
  payment.initialize(one);
  await payment.atRest();
  expect(payment.read().lessons).toEqual([]);
});

it('offers the lessons of the present payment only, whatever comes late', async () => {
  const [lesson] = await lessonsOf(COURSE);
  const others = await getUnpaidLessonsForClientMW({ lessonCourseId: OTHER_COURSE });
  const payment = start();
  for (const effect of [{}, { status: 500 }]) {
    let letThrough = () => {};
    const until = new Promise<void>((resolve) => {
      letThrough = resolve;
    });
    const close = payment.initialize(lesson);
    await payment.atRest();
    sandbox.next(UNPAID, { until, ...effect });
    const asked = sandbox.requests(UNPAID).length;
    const late = payment.getUnpaidLessons(COURSE);
    await vi.waitFor(() => expect(sandbox.requests(UNPAID)).toHaveLength(asked + 1));
    close();
    letThrough();
    await late;
    expect(payment.getState()).toEqual(initialState);
    await payment.getUnpaidLessons(OTHER_COURSE);
    expect(payment.getState().unpaidLessons).toEqual(others);
  }
});

it('loads after a failure only when asked to', async () => {
  const payment = start();
  sandbox.next(UNPAID, { refuse: {} });
  await payment.getUnpaidLessons(COURSE);
  await payment.getUnpaidLessons(COURSE);
  expect(payment.getState()).toMatchObject({ unpaidLessons: [], unpaidLessonsEmpty: false });
  expect(sandbox.requests(UNPAID)).toHaveLength(1);
  await payment.retryGetUnpaidLessons(COURSE);
  expect(payment.getState().unpaidLessons.length).toBeGreaterThan(0);
});
