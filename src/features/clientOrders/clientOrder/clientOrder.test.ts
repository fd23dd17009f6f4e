import { afterEach, beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs } from '../../../../sandbox/connectAs';
import { DARIA } from '../../../../sandbox/phones';
import { appointTeacherMW, getOrderTeachersMW } from '../../../api';
import { AppEvents, ClientOrderEvents, emit, subscribe } from '../../../app/events';
import { bindAlerts, bindToasts, type ToastOptions } from '../../../app/notices';
import { bindSessionService } from '../../../app/sessionService';
import { createPlainStore } from '../../../app/store';
import { CommonRemoteApiErrors } from '../../../enums';
import { createClientOrderControls } from './clientOrder';
import { INITIAL_CLIENT_ORDER_STATE } from './state';

/** Published, with teachers; and another one. */
const ORDER = 540001;
const OTHER = 540006;
/** A teacher who has responded to it, and one who has nothing to do with it. */
const RESPONDED = 101;
const STRANGER = 108;

let sandbox: Sandbox;
const showToast = vi.fn<(toast: ToastOptions) => void>();

const open = async (orderId = ORDER) => {
  const [getState, setState] = createPlainStore()(INITIAL_CLIENT_ORDER_STATE);
  const controls = createClientOrderControls(getState, setState);
  onTestFinished(controls.orderControls.reset);
  controls.orderControls.setOrderId(orderId);
  await Promise.all([
    controls.orderControls.loadOrder(orderId),
    controls.orderTeachersControls.loadOrderTeachers(orderId),
    controls.catalogControls.loadCatalogTeachers(orderId),
  ]);
  return { getState, ...controls.orderControls, ...controls.catalogControls, ...controls.orderTeachersControls };
};

const shown = () => showToast.mock.calls.map(([{ title, message }]) => `${title}: ${message}`);

beforeEach(() => {
  sandbox = createSandbox();
  connectAs(sandbox, DARIA);
  showToast.mockClear();
  bindToasts({ showToast, deleteToast: () => {} });
});

afterEach(() => {
  bindSessionService();
  bindToasts();
});

it('what was asked for one order changes nothing at the next, but the list of orders hears of it', async () => {
  const { getState, setOrderId, hideOrder, appointTeacher, loadOrder, loadCatalogTeachers, reset } = await open();
  const hidden = vi.fn();
  onTestFinished(subscribe(ClientOrderEvents.HIDE_ORDER, hidden));
  sandbox.next('/api/client/order/appointTeacher', { refuse: { errorMessage: 'Репетитор занят' } });
  const late = [
    hideOrder(ORDER),
    appointTeacher({ orderId: ORDER, teacherId: RESPONDED }),
    loadOrder(ORDER),
    loadCatalogTeachers(ORDER),
  ];
  setOrderId(OTHER);
  await Promise.all(late);
  expect(getState()).toEqual({ ...INITIAL_CLIENT_ORDER_STATE, orderId: OTHER });
  expect(hidden).toHaveBeenCalledWith(ORDER);
  expect(showToast).not.toHaveBeenCalled();

  await loadOrder(OTHER);
  expect(getState().order?.id).toBe(OTHER);
  reset();
  expect(getState()).toEqual(INITIAL_CLIENT_ORDER_STATE);
});

it('loads a failed order again only when asked', async () => {
  const { getState, loadOrder, retryLoadOrder } = await open();
  sandbox.next('/api/client/order', { status: 500 });
  await loadOrder(ORDER);
  await loadOrder(ORDER);
  expect(getState()).toMatchObject({ loadingOrder: false, errorLoadingOrder: expect.any(Error) });
  await retryLoadOrder(ORDER);
  expect(getState()).toMatchObject({ loadingOrder: false, errorLoadingOrder: undefined, order: { id: ORDER } });
});

it('shows what was done with a teacher wherever he stands', async () => {
  const { getState, ...controls } = await open();
  const placesOf = (teacherId: number) => {
    const { orderTeachers, catalogTeachers, teacher } = getState();
    return [orderTeachers, catalogTeachers, teacher ? [teacher] : []].map((list) =>
      list.find(({ id }) => id === teacherId),
    );
  };
  await controls.loadTeacher(RESPONDED, ORDER);
  await controls.appointTeacher({ orderId: ORDER, teacherId: RESPONDED });
  const appointed = { cellPhone: expect.stringMatching(/^\+7/), orderData: { isAppointed: true } };
  expect(placesOf(RESPONDED)).toMatchObject([appointed, appointed, appointed]);

  // The open card is another teacher's.
  await controls.addTeacherToPreferred({ orderId: ORDER, teacherId: STRANGER });
  expect(placesOf(STRANGER)).toMatchObject([{ orderData: { isPreferred: true } }, { isAvailable: true }, undefined]);
  await controls.addTeacherToUnsuitableForClient({ orderId: ORDER, teacherId: STRANGER });
  expect(placesOf(STRANGER)).toEqual([undefined, undefined, undefined]);
  expect(placesOf(RESPONDED)[2]).toMatchObject(appointed);

  await controls.markTeacherRequestsAsViewed([getState().orderTeachers[0]?.orderData.teacherRequestId ?? 0]);
  expect(getState().orderTeachers[0]?.orderData.requestViewedDate).toEqual(expect.any(String));
});

it('the catalogue is empty once the client has rejected the last of its teachers', async () => {
  const { getState, loadCatalogTeachers, addTeacherToUnsuitableForClient } = await open();
  while (getState().catalogTeachers.length) {
    const [{ id: teacherId } = { id: 0 }] = getState().catalogTeachers;
    await addTeacherToUnsuitableForClient({ orderId: ORDER, teacherId });
    if (!getState().catalogTeachers.length) await loadCatalogTeachers(ORDER);
  }
  expect(getState().catalogTeachersIsEmpty).toBe(true);
});

it.each([
  [CommonRemoteApiErrors.TeacherNotAvailable, [RESPONDED]],
  [CommonRemoteApiErrors.ClientMaxAvailableAppointmentsNumExceeded, 'all'],
  [CommonRemoteApiErrors.NoRequestFromTeacher, []],
])('a refusal with code %i tells who can no longer be had: %j', async (errorCode, expected) => {
  const { getState, appointTeacher } = await open();
  const free = () => getState().catalogTeachers.flatMap(({ id, isAvailable }) => (isAvailable ? id : []));
  const before = free();
  sandbox.next('/api/client/order/appointTeacher', { refuse: { errorMessage: 'Нельзя', errorCode } });
  await appointTeacher({ orderId: ORDER, teacherId: RESPONDED });
  const now = free();
  expect(before.filter((id) => !now.includes(id))).toEqual(expected === 'all' ? before : expected);
  expect(getState().loadingOrderTeachersAction).toBe(false);
  expect(shown()).toEqual(['Ошибка загрузки: Нельзя']);
});

it.each([
  ['is lost', () => sandbox.next('/api/client/order/appointTeacher', { lost: true, status: 502 })],
  ['was lost at the first try', () => appointTeacherMW({ orderId: ORDER, teacherId: RESPONDED })],
])('an exchange of contacts whose answer %s still brings the phone number', async (_what, lose) => {
  const { getState, appointTeacher } = await open();
  await lose();
  await appointTeacher({ orderId: ORDER, teacherId: RESPONDED });
  const teacher = getState().orderTeachers.find(({ id }) => id === RESPONDED);
  expect(teacher?.cellPhone).toMatch(/^\+7/);
  expect(showToast).not.toHaveBeenCalled();
});

it('a list asked for before an exchange of contacts does not take the phone number back', async () => {
  const { getState, refreshOrderTeachers, appointTeacher } = await open();
  sandbox.next('/api/client/order/teachers', { overtaken: true });
  const refreshing = refreshOrderTeachers(ORDER);
  await vi.waitFor(() => expect(sandbox.requests('/api/client/order/teachers')).toHaveLength(2));
  await appointTeacher({ orderId: ORDER, teacherId: RESPONDED });
  await getOrderTeachersMW({ orderId: ORDER });
  await refreshing;
  expect(getState().orderTeachersCellPhoneMap[RESPONDED]).toMatch(/^\+7/);
  expect(showToast).not.toHaveBeenCalled();
});

it('tells of new responses, even after the look for them has failed', async () => {
  const { getState, checkForNews } = await open();
  await checkForNews(ORDER);
  expect(sandbox.requests('/api/client/order/teachers')).toHaveLength(1);

  sandbox.teacherResponds(ORDER);
  sandbox.next('/api/client/order/update', { status: 500 });
  await checkForNews(ORDER);
  sandbox.next('/api/client/order/teachers', { status: 500 });
  await checkForNews(ORDER);
  expect(showToast).not.toHaveBeenCalled();
  await checkForNews(ORDER);
  expect(shown()).toEqual(['Новый отклик: У вас новый отклик']);
  expect(getState().orderTeachers).toHaveLength(8);
});

it('whoever comes back sees what is true now and hears of new responses, not of failures', async () => {
  const showAlert = vi.fn();
  bindAlerts(showAlert);
  const { getState, checkForNews } = await open();
  sandbox.teacherResponds(ORDER);
  Object.assign(sandbox.world.orders.find(({ id }) => id === ORDER) ?? {}, { isRequestsEnabled: false });
  sandbox.next('/api/client/order', { drop: true });
  emit(AppEvents.FOREGROUND_STATE);
  await vi.waitFor(() => expect(shown()).toEqual(['Новый отклик: У вас новый отклик']));
  expect(getState().orderTeachers).toHaveLength(8);
  emit(AppEvents.FOREGROUND_STATE);
  await vi.waitFor(() => expect(getState().order?.isRequestsEnabled).toBe(false));

  for (const call of ['/api/client/order/update', '/api/client/order/teachers']) {
    sandbox.teacherResponds(ORDER);
    sandbox.next(call, { drop: true });
    await checkForNews(ORDER);
  }
  expect(showAlert).not.toHaveBeenCalled();
});
