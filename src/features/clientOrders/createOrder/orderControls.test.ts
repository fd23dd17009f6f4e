import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs, findPerson } from '../../../../sandbox/connectAs';
import { BORIS, DARIA } from '../../../../sandbox/phones';
import { toUserInfo } from '../../../../sandbox/views/person';
import { getUserInfoMW, type UserInfo } from '../../../api';
import { type AlertOptions, bindAlerts, bindToasts } from '../../../app/notices';
import { bindSessionService } from '../../../app/sessionService';
import { createPlainStore } from '../../../app/store';
import {
  DayOfWeek,
  DeadlineForExam,
  KnowledgeLevelId,
  OrderState,
  PupilCategoryId,
  Sex,
  UserRole,
  YesNo,
} from '../../../enums';
import { withAnswer, withValues } from './answers';
import { createOrderControls } from './controls/orderControls';
import { createWizardControls } from './createOrder';
import { changeAnswers } from './inSight';
import { getOrderParamsInformationField, getOrderParamsPurposeField } from './orderTexts';
import { withoutClient } from './signOut';
import { CREATE_ORDER_STATE, type CreateOrderState } from './state';
import { Step } from './steps';

const GUEST = { userLoggedIn: false, phoneVerificationHash: null };
const CLIENT = { userLoggedIn: true, phoneNumber: DARIA, phoneVerificationHash: null, contactName: 'Дарья' };

const showAlert = vi.fn<(alert: AlertOptions) => void>();
const showToast = vi.fn();
let sandbox: Sandbox;

beforeEach(() => {
  // What would be tried again later stays in its test.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  sandbox = createSandbox();
  bindAlerts(showAlert);
  bindToasts({ showToast, deleteToast: () => {} });
  vi.stubGlobal('window', { location: { search: '' } });
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.clearAllMocks();
  bindSessionService();
  bindAlerts();
  bindToasts();
});

/** What the session knows of the person with that number, until it asks the server again. */
const createSession = (phone: string) => {
  let userInfo: UserInfo | null = phone ? toUserInfo(sandbox.world, findPerson(sandbox, phone)) : null;
  return {
    getSessionState: () => ({ token: phone, userInfo }),
    refreshUserInfo: async () => {
      userInfo = (await getUserInfoMW()).userInfo;
    },
    changeUserInfo: (changes: Partial<UserInfo>) => {
      userInfo = userInfo && { ...userInfo, ...changes };
    },
  };
};

/** As Дарья, unless the number is somebody else's, or a guest's empty one. */
const openWizard = (start: Partial<CreateOrderState> = {}, phone = DARIA) => {
  connectAs(sandbox, phone);
  const session = createSession(phone);
  const [getState, setState] = createPlainStore()({ ...CREATE_ORDER_STATE, ...start }, changeAnswers);
  const { catalogControls } = createWizardControls(getState, setState);
  const orderControls = createOrderControls(getState, setState, session);
  const answer = (orderParams: Partial<CreateOrderState['orderParams']>) =>
    setState((state) => withAnswer(state, { step: Step.SearchSubject, orderParams }));
  return { getState, answer, session, ...orderControls, initializeTeacher: catalogControls.initializeTeacher };
};

const press = (title: string) =>
  showAlert.mock.lastCall?.[0].actions?.find((action) => action.title === title)?.onPress?.();

/** The last order that the server has. */
const lastOrder = () => sandbox.world.orders.at(-1);

test.each([
  ["a guest's page was loaded anew", '', '', {}],
  ['the server could not be reached', DARIA, '/api/client/order', { drop: true }],
  ['the server failed at last', DARIA, '/api/client/order/publish', { status: 502 }],
  ['the server refused it at first', DARIA, '/api/client/order/isReadyToPublish', { refuse: {} }],
])(
  'though %s, an order is published when its client comes back, and for nobody else',
  async (_what, maker, call, effect) => {
    if (call) sandbox.always(call, effect);
    const { answer, initialize, createOrder, reset, publishWaiting } = openWizard({}, maker);
    initialize(maker ? CLIENT : GUEST);
    answer({ contactName: 'Дарья', phone: DARIA, subjectId: 8, areaId: 1 });
    const creating = createOrder();
    reset();
    await creating;
    await publishWaiting();
    const order = lastOrder();
    if (call) sandbox.always(call, {});

    await openWizard({}, BORIS).publishWaiting();
    expect(order).toMatchObject({ state: OrderState.New, params: { subjectId: 8 } });
    await openWizard().publishWaiting();
    expect(order?.state).toBe(OrderState.InProgress);
  },
);

test.each([
  ['corrects his answers when he is asked for the code', false, { subjectId: 2 }, OrderState.New],
  ['gives other answers on a new page', true, { subjectId: 8, minPrice: 1000 }, OrderState.New],
  ['also looks for another tutor on a new page', true, { subjectId: 2 }, OrderState.InProgress],
])('teachers get the last order of a guest who %s', async (_what, isNewPage, answers, formerState) => {
  const former = openWizard({}, '');
  former.initialize(GUEST);
  former.answer({ contactName: 'Дарья', phone: DARIA, subjectId: 8, areaId: 1 });
  await former.createOrder();
  const formerOrder = lastOrder();

  const later = isNewPage ? openWizard({}, '') : former;
  if (isNewPage) later.initialize(GUEST);
  else later.changePhone();
  later.answer({ contactName: 'Дарья', phone: DARIA, areaId: 1, ...answers });
  await later.createOrder();
  await openWizard().publishWaiting();
  expect(lastOrder()).toMatchObject({ state: OrderState.InProgress, params: answers });
  expect(formerOrder?.state).toBe(formerState);
});

test('both orders of a guest are published who went back to his phone, kept it, and then began anew', async () => {
  const { answer, initialize, createOrder, changePhone, reset } = openWizard({}, '');
  const order = async (subjectId: number) => {
    initialize(GUEST);
    answer({ contactName: 'Дарья', phone: DARIA, subjectId, areaId: 1 });
    await createOrder();
    return lastOrder();
  };
  const first = await order(8);
  changePhone();
  await createOrder();
  reset();
  const second = await order(2);
  await openWizard().publishWaiting();
  expect([first?.state, second?.state]).toEqual([OrderState.InProgress, OrderState.InProgress]);
});

test.each([
  ['89000000005', false],
  ['+7 (900) 000-00-05', false],
  ['', true],
])('a guest is known by his phone though his record says "%s", or by its code', async (phoneNumber, isProven) => {
  const guest = openWizard({}, '');
  guest.initialize(GUEST);
  guest.answer({ contactName: 'Дарья', phone: DARIA, subjectId: 8, areaId: 1 });
  await guest.createOrder();
  if (isProven) guest.provePhone(findPerson(sandbox, DARIA).id);
  await guest.publishWaiting();

  const { getState, session, initialize, publishWaiting } = openWizard(guest.getState());
  session.changeUserInfo({ phoneNumber });
  initialize({ ...CLIENT, phoneNumber });
  await publishWaiting();
  expect(getState().orderPublished).toBe(true);
});

test('of the orders in two tabs only the last one is published, and the other tab does not wait', async () => {
  const order = async (minPrice: number) => {
    const tab = openWizard({}, '');
    tab.initialize(GUEST);
    tab.answer({ contactName: 'Дарья', phone: DARIA, subjectId: 8, areaId: 1, minPrice });
    await tab.createOrder();
    return { ...tab, made: lastOrder() };
  };
  const former = await order(1000);
  const later = await order(1500);
  former.provePhone(findPerson(sandbox, DARIA).id);
  await former.publishWaiting();

  const { getState, publishWaiting } = openWizard(former.getState());
  await publishWaiting();
  expect([former.made?.state, later.made?.state]).toEqual([OrderState.New, OrderState.InProgress]);
  expect(getState().publishingOrder).toBe(false);
});

test('a server that fails is asked again, without a word and without the wizard', async () => {
  const { getState, answer, initialize, createOrder, reset } = openWizard();
  initialize(CLIENT);
  answer({ subjectId: 8, areaId: 1 });
  sandbox.next('/api/client/order/publish', { drop: true });
  await createOrder();
  await vi.waitFor(() => expect(getState().errorPublishingOrder).toBeTruthy());
  expect(getState()).toMatchObject({ publishingOrder: false, orderPublished: false });
  reset();
  await vi.runAllTimersAsync();
  await vi.waitFor(() => expect(lastOrder()?.state).toBe(OrderState.InProgress));
  expect(showAlert).not.toHaveBeenCalled();
});

test('an order that its client has closed stays closed, though nobody heard that it was published', async () => {
  const { answer, initialize, createOrder, publishWaiting } = openWizard();
  initialize(CLIENT);
  answer({ subjectId: 8, areaId: 1 });
  sandbox.next('/api/client/order/publish', { lost: true });
  await createOrder();
  await publishWaiting();
  const order = lastOrder();
  expect(order?.state).toBe(OrderState.InProgress);
  Object.assign(order ?? {}, { state: OrderState.Finished });
  await openWizard().publishWaiting();
  expect(sandbox.requests('/api/client/order/publish')).toHaveLength(1);
});

test('who left the fields of the price as they were has the price that they show', async () => {
  const { answer, initialize, createOrder } = openWizard();
  initialize(CLIENT);
  answer({ subjectId: 42, areaId: 1 });
  await createOrder();
  expect(lastOrder()?.params).toMatchObject({ minPrice: 0, maxPrice: 10000 });
});

test('a published order is left to its client: the next search begins anew', async () => {
  const { getState, answer, initialize, createOrder, publishWaiting } = openWizard();
  initialize(CLIENT, 'first');
  answer({ subjectId: 8, areaId: 1 });
  await createOrder();
  await publishWaiting();
  expect(getState().orderPublished).toBe(true);

  initialize(CLIENT, 'first');
  expect(getState().createOrderResponse).toBeDefined();
  initialize(CLIENT, 'second');
  expect(getState()).toMatchObject({
    initialized: true,
    createOrderResponse: undefined,
    orderParams: { subjectId: null },
  });
  expect(showAlert).not.toHaveBeenCalled();
});

test('an order is sent with the phone that its client has by now', async () => {
  const { answer, initialize, createOrder } = openWizard();
  findPerson(sandbox, DARIA).phoneNumber = '+79161112240';
  const tellWhoHeIs = sandbox.hold('/api/userInfo');
  initialize(CLIENT);
  answer({ subjectId: 8 });
  const creating = createOrder();
  tellWhoHeIs();
  await creating;
  expect(lastOrder()?.params).toMatchObject({ subjectId: 8, phone: '+79161112240' });
});

test("a teacher's first order makes a client of him", async () => {
  const { session, initialize, createOrder, publishWaiting } = openWizard({}, BORIS);
  initialize({ ...CLIENT, phoneNumber: BORIS });
  await session.refreshUserInfo();
  sandbox.always('/api/userInfo', { status: 502 });
  await createOrder();
  await publishWaiting();
  expect(session.getSessionState().userInfo?.roles).toEqual([UserRole.TEACHER, UserRole.CLIENT]);
});

test('an order whose answer got lost is found, at the next press if not at once; one that failed is not', async () => {
  const { getState, answer, initialize, createOrder } = openWizard();
  const ask = (effect: Parameters<Sandbox['next']>[1]) => {
    initialize(CLIENT);
    answer({ subjectId: 8, areaId: 1 });
    sandbox.next('/api/orders/new', effect);
    return createOrder();
  };
  const publication = () => vi.waitFor(() => expect(getState().orderPublished).toBe(true));
  await ask({ lost: true, status: 502 });
  await publication();

  sandbox.next('/api/client/orders/relevant', { drop: true });
  await ask({ lost: true });
  expect(getState().errorLoadingCreateOrder).toBeTruthy();
  await createOrder();
  await publication();
  expect(sandbox.requests('/api/orders/new')).toHaveLength(2);

  await ask({ status: 502 });
  expect(getState()).toMatchObject({ errorLoadingCreateOrder: expect.any(Error), createOrderResponse: undefined });
});

test('a refused order keeps the answers and says why', async () => {
  const { getState, initialize, createOrder } = openWizard();
  initialize(GUEST);
  await createOrder();
  expect(showAlert).toHaveBeenCalledWith(expect.objectContaining({ message: 'Укажите номер телефона.' }));
  expect(getState()).toMatchObject({ initialized: true, loadingCreateOrder: false });
});

test.each([
  ['may not be published', '/api/client/order/isReadyToPublish', { refuse: { errorMessage: 'Укажите предмет' } }],
  ['is refused at last', '/api/client/order/publish', { refuse: { errorMessage: 'Заявка снята' } }],
])('an order that %s does not pass for published', async (_what, path, effect) => {
  const { getState, answer, initialize, createOrder, publishWaiting } = openWizard();
  initialize(CLIENT);
  answer({ subjectId: 8, areaId: 1 });
  sandbox.always(path, effect);
  await createOrder();
  await publishWaiting();
  await publishWaiting();
  expect(getState()).toMatchObject({ publishingOrder: false, orderPublished: false });
  expect(showToast).toHaveBeenCalledOnce();
});

test('who comes back goes on with his answers, or starts anew', () => {
  const { getState, answer, initialize } = openWizard();
  initialize(CLIENT);
  answer({ subjectId: 8 });
  initialize(CLIENT);
  press('Продолжить');
  expect(getState().orderParams.subjectId).toBe(8);
  press('Начать заново');
  expect(getState()).toMatchObject({
    initialized: true,
    changed: false,
    orderParams: { subjectId: null, phone: DARIA },
  });
});

test('who goes back and forth in the browser is not asked each time', () => {
  const { answer, initialize } = openWizard();
  initialize(CLIENT, 'first');
  answer({ subjectId: 8 });
  initialize(CLIENT, 'first');
  expect(showAlert).not.toHaveBeenCalled();
  initialize(CLIENT, 'second');
  initialize(CLIENT, 'second');
  expect(showAlert).toHaveBeenCalledOnce();
});

test('a guest who signed in instead of leaving his phone is not asked for it again', () => {
  const { getState, answer, initialize } = openWizard({ stepIndex: CREATE_ORDER_STATE.steps.indexOf(Step.Phone) });
  answer({ subjectId: 8 });
  initialize(CLIENT);
  const { steps, stepIndex, orderParams } = getState();
  expect([steps[stepIndex], orderParams.phone]).toEqual([Step.MinMaxPrice, DARIA]);
});

test('a teacher picked before the first question stays picked', () => {
  const { getState, answer, initialize } = openWizard();
  answer({ teacherIds: [12] });
  initialize(GUEST);
  expect(showAlert).not.toHaveBeenCalled();
  expect(getState()).toMatchObject({ initialized: true, orderParams: { teacherIds: [12] } });
});

test("a teacher's card that was there before the first question still gets its record", async () => {
  const { getState, initialize, initializeTeacher } = openWizard();
  initializeTeacher({ id: 2 });
  initialize(GUEST);
  await vi.waitFor(() => expect(getState().teacher?.id).toBe(2));
});

test('a guest who mistyped his phone makes the order anew, but not when he keeps the number', async () => {
  const { getState, answer, initialize, createOrder, changePhone } = openWizard({ stepIndex: 3 }, '');
  initialize(GUEST);
  answer({ contactName: 'Анна', phone: '+79161234567' });
  await createOrder();
  const first = getState().createOrderResponse;
  changePhone();
  const { steps, stepIndex, initialized, createOrderResponse } = getState();
  expect([steps[stepIndex], initialized, createOrderResponse]).toEqual([Step.Phone, true, undefined]);

  answer({ phone: '+79161112240' });
  await createOrder();
  expect(getState().createOrderResponse).not.toEqual(first);
  changePhone();
  answer({ phone: '+79161234567' });
  await createOrder();
  expect(getState().createOrderResponse).toEqual(first);
  expect(sandbox.requests('/api/orders/new')).toHaveLength(2);
});

test("a guest's order isn't somebody else's, who goes on with the answers", async () => {
  const guest = openWizard({}, '');
  guest.initialize(GUEST);
  guest.answer({ contactName: 'Анна', phone: '+79161234567', subjectId: 8, areaId: 1 });
  await guest.createOrder();
  const made = lastOrder();

  const { getState, initialize, createOrder, publishWaiting } = openWizard(guest.getState(), BORIS);
  initialize({ ...CLIENT, phoneNumber: BORIS });
  const { steps, stepIndex, createOrderResponse } = getState();
  expect([steps[stepIndex], createOrderResponse]).toEqual([Step.MinMaxPrice, undefined]);

  await createOrder();
  await publishWaiting();
  expect(lastOrder()).toMatchObject({ state: OrderState.InProgress, params: { subjectId: 8, phone: BORIS } });
  expect(made?.state).toBe(OrderState.New);
});

test('after a sign-out the answers are there, and their client is not', () => {
  const { getState, answer, initialize } = openWizard();
  initialize({ ...CLIENT, phoneVerificationHash: 'proof' });
  answer({ subjectId: 8, areaId: 1, districtId: 5 });
  const [pupilAddress = null] = sandbox.world.addresses;
  const answered = withValues(getState(), {}, { pupilAddress, educationalInstitution: 'Лицей' });
  const kept = withoutClient({ ...answered, stepIndex: 9 });
  expect(JSON.stringify(kept)).not.toMatch(/Дарья|7900|proof|Лицей|Москва/);
  expect(kept.orderParams).toMatchObject({ areaId: 1, districtId: null });
  expect([kept.orderParams.subjectId, kept.steps.at(-1), kept.steps[kept.stepIndex]]).toEqual([
    8,
    Step.Phone,
    Step.ContactName,
  ]);

  const next = openWizard(kept);
  next.initialize({ ...CLIENT, phoneNumber: '+79000000006', contactName: 'Егор' });
  expect(next.getState()).toMatchObject({
    orderParams: { subjectId: 8, contactName: 'Егор', phone: '+79000000006' },
    stepsFilterFlags: { withPhoneField: false },
  });
});

test("the page's address names the subject and the teachers", async () => {
  const search = '?subjectId=8&subjectName=математика&id=1001&name=ЕГЭ+по+математике&additionIds=1&categoryIds=x';
  vi.stubGlobal('window', { location: { search: `${search}&teacherIds=12,,30` } });
  const { getState, initialize, createOrder } = openWizard();
  initialize(CLIENT);
  expect(getState()).toMatchObject({
    changed: false,
    searchSubjectsSearchTerm: 'ЕГЭ по математике',
    orderParams: { subjectId: 8, subjectAdditionIds: [1], subjectDivisionIds: [], pupilCategoryId: null },
    stepsFilterFlags: { withSubjectAddition: false },
  });
  await createOrder();
  expect(sandbox.requests('/api/orders/new')[0]?.body).toMatchObject({ teacherIds: [12, null, 30] });
  expect(getState().createOrderResponse).toBeDefined();
});

test('teachers read the wishes and the purpose in words', () => {
  const { orderParams, orderParamsAdditionalPropertiesObject: properties } = CREATE_ORDER_STATE;
  const order = {
    orderParams: {
      ...orderParams,
      pupilCategoryId: PupilCategoryId.SCHOOL_STUDENT_5,
      teacherSex: Sex.FEMALE,
      knowledgeLevel: KnowledgeLevelId.BASIC,
      subjectDivisionIds: [1, 2],
      subjectAdditionIds: [5],
    },
    orderParamsAdditionalPropertiesObject: {
      ...properties,
      clientIsTutee: { ...properties.clientIsTutee, value: YesNo.YES },
      subjectAdditionFreeText: { ...properties.subjectAdditionFreeText, value: 'олимпиада' },
      deadlineForExam: { ...properties.deadlineForExam, value: DeadlineForExam.NOT_SET },
      daysOfWeeksAndHours: {
        ...properties.daysOfWeeksAndHours,
        value: { [DayOfWeek.MONDAY]: { name: 'пн', value: DayOfWeek.MONDAY, hours: [9] } },
      },
    },
    additions: [{ id: 5, name: 'для школы' }],
    divisions: [{ id: 2, name: 'грамматика' }],
  };
  expect(getOrderParamsPurposeField(order)).toBe(
    'Разделы: грамматика.\nУровень знаний: с нуля.\nЦели: для школы, олимпиада.\nКатегория ученика: 5 класс',
  );
  expect(getOrderParamsInformationField(order)).toMatch(
    /^Школьник ищет репетитора самостоятельно\.\nПол репетитора: Женский\.\nЖелаемое время для занятий:\n.+[^.]$/,
  );
});
