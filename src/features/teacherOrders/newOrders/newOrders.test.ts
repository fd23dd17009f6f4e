import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs, findPerson } from '../../../../sandbox/connectAs';
import { ANNA, EGOR } from '../../../../sandbox/phones';
import { appointToOrderMW, type NewTeacherRequest, submitRequestMW } from '../../../api';
import { emptyReplyCache } from '../../../api/request';
import { AppEvents, emit, subscribe, TeacherNewOrdersEvents } from '../../../app/events';
import { noteSignOut } from '../../../app/latest';
import { bindToasts, type ToastOptions } from '../../../app/notices';
import { bindSessionService } from '../../../app/sessionService';
import { createPlainStore } from '../../../app/store';
import { createNewOrdersControls } from './newOrders';
import { newOrdersForTeacherReducer } from './reducer';
import { selectChangeCoef, selectFilter } from './selectors';
import { newOrdersForTeacherInitialState } from './state';

const APPOINT = '/api/teacher/orders/:id/appoint';
const REQUEST = '/api/teacher/TeacherRequest';

let sandbox: Sandbox;

const start = (phone = ANNA, areaId: number | undefined = findPerson(sandbox, phone).areaId) => {
  connectAs(sandbox, phone);
  const [getState, dispatch] = createPlainStore()(newOrdersForTeacherInitialState, newOrdersForTeacherReducer);
  const controls = createNewOrdersControls(getState, dispatch, () => areaId);
  return {
    ...controls,
    getState,
    shownIds: () => getState().orders.map(({ id }) => id),
    /** Of the first orders found. One in the sandbox has no subject and isn't shown. */
    foundIds: (count = Number.POSITIVE_INFINITY) => {
      const withoutSubject = sandbox.world.orders.filter(({ params }) => !params.subjectId).map(({ id }) => id);
      return getState()
        .ids?.slice(0, count)
        .filter((id) => !withoutSubject.includes(id));
    },
    atRest: () => vi.waitFor(() => expect(getState().requestOrders).toBe(false)),
    slices: () => ({ newOrdersForTeacher: { state: getState(), controls } }),
  };
};

const searches = () => sandbox.requests('/api/teacher/searchOrders').length;
const pages = () => sandbox.requests('/api/teacher/orders').length;

beforeEach(() => {
  emptyReplyCache();
  sandbox = createSandbox({ now: '2026-03-10T12:00:00' });
});

afterEach(() => bindSessionService());

describe('the feed', () => {
  it('reads every order found once, also when its end is seen while a page is on its way', async () => {
    const { initialize, loadOrders, shownIds, foundIds, atRest } = start();
    initialize();
    loadOrders();
    await atRest();
    expect([searches(), pages()]).toEqual([1, 1]);
    expect(shownIds()).toEqual(foundIds(20));
    await Promise.all([loadOrders(), loadOrders()]);
    await loadOrders();
    await loadOrders();
    expect(shownIds()).toEqual(foundIds());
  });

  it('begins with all orders of the region for a teacher without a filter', async () => {
    const { initialize, getState, shownIds, atRest } = start(EGOR);
    initialize();
    await atRest();
    expect(getState()).toMatchObject({
      filterInitializing: false,
      filter: { areaId: findPerson(sandbox, EGOR).areaId },
    });
    expect(shownIds().length).toBeGreaterThan(0);
  });

  it('goes with a teacher who has moved, without the districts of his former region', async () => {
    const { initialize, atRest } = start(ANNA, 2);
    const own = sandbox.world.ordersFilters.get(findPerson(sandbox, ANNA).id);
    own?.districts.push({ districtId: 1, includeNeighbourhood: true });
    initialize();
    await atRest();
    const moved = { areaId: 2, districts: [], searchingSubjects: own?.searchingSubjects };
    expect(sandbox.requests('/api/teacher/searchOrders').map(({ body }) => body)).toMatchObject([moved]);
  });

  it.each([
    ['the filter', '/api/teacher/orders/filter', 1],
    ['a catalogue', '/api/knowledgeLevels', 1],
    ['the search', '/api/teacher/searchOrders', 2],
    ['the page', '/api/teacher/orders', 1],
  ])('goes on after a failure of %s', async (_what, path, searched) => {
    const { initialize, reloadOrders, loadOrders, getState, shownIds, foundIds, atRest } = start();
    sandbox.next(path, { status: 500 });
    initialize();
    await atRest();
    expect(getState().initializeFilterError || getState().getOrdersError).toBe(true);
    await loadOrders();
    expect(shownIds()).toEqual([]);
    await reloadOrders();
    expect(shownIds()).toEqual(foundIds(20));
    expect(searches()).toBe(searched);
  });

  it('applies nothing before the teacher’s own filter is there', async () => {
    const { initialize, toggleFilter, applyFilter, getState, atRest } = start(ANNA, 0);
    initialize();
    await atRest();
    expect(getState()).toMatchObject({ initializeFilterError: true, filterInitializing: true });
    toggleFilter();
    applyFilter();
    expect(searches()).toBe(0);
  });

  it('drops the page that was on its way when a filter was applied', async () => {
    const { initialize, loadOrders, toggleFilter, getState, shownIds, foundIds, atRest } = start();
    initialize();
    await atRest();
    sandbox.next('/api/teacher/orders', { overtaken: true });
    const late = loadOrders();
    await vi.waitFor(() => expect(pages()).toBe(2));
    toggleFilter();
    await atRest();
    await late;
    expect(getState().remoteFilter?.filterEnabled).toBe(true);
    expect(shownIds()).toEqual(foundIds(20));
  });
});

describe('for whoever comes back', () => {
  it('the feed is searched by the filter that he has changed on his phone, and has what he has looked at', async () => {
    const { initialize, markOrderAsViewed, getState, shownIds, atRest } = start();
    const close = initialize();
    await atRest();
    const [viewed = 0] = shownIds();
    markOrderAsViewed(viewed);
    const { orders } = getState();
    const stored = sandbox.world.ordersFilters.get(findPerson(sandbox, ANNA).id);
    if (stored) stored.subscribeForMatches = true;
    emit(AppEvents.FOREGROUND_STATE);
    await vi.waitFor(() => expect(getState().orders).not.toBe(orders));
    expect(sandbox.requests('/api/teacher/searchOrders').at(-1)?.body).toMatchObject({ subscribeForMatches: true });
    expect(getState().filter.subscribeForMatches).toBe(true);
    expect(getState().orders).toEqual(orders);
    close();
  });

  it('the feed comes by itself, though not even its filter could be loaded before', async () => {
    const { initialize, getState, shownIds, foundIds, atRest } = start();
    sandbox.next('/api/teacher/orders/filter', { status: 500 });
    const close = initialize();
    await atRest();
    expect(getState().initializeFilterError).toBe(true);
    emit(AppEvents.FOREGROUND_STATE);
    await vi.waitFor(() => expect(shownIds()).toEqual(foundIds(20)));
    expect(getState()).toMatchObject({ initializeFilterError: false, getOrdersError: false });
    close();
  });

  it('the feed is searched by the filter that he has applied here, though its first search failed', async () => {
    const { initialize, toggleFilter, getState, atRest } = start();
    const close = initialize();
    await atRest();
    const filterEnabled = !getState().filter.filterEnabled;
    sandbox.next('/api/teacher/searchOrders', { status: 500 });
    toggleFilter();
    await atRest();
    expect(getState().getOrdersError).toBe(true);
    emit(AppEvents.FOREGROUND_STATE);
    await vi.waitFor(() => expect(getState().getOrdersError).toBe(false));
    expect(sandbox.requests('/api/teacher/searchOrders').at(-1)?.body).toMatchObject({ filterEnabled });
    expect(getState().filter.filterEnabled).toBe(filterEnabled);
    close();
  });

  it('an open order says that somebody else has taken it, and until then keeps what is proposed', async () => {
    const { initializeFullOrder, setNewCoef, setComment, getState } = start();
    const order = sandbox.world.orders.find(({ enableAutoAssign }) => enableAutoAssign);
    if (!order) throw new Error('No such order');
    const close = initializeFullOrder({ id: order.id });
    await vi.waitFor(() => expect(getState().order?.id).toBe(order.id));
    setNewCoef(order.coef * 90);
    setComment('Живу рядом');
    const proposed = { orderNewCoef: getState().orderNewCoef, coefChanged: true, comment: 'Живу рядом' };
    const before = getState().order;
    emit(AppEvents.FOREGROUND_STATE);
    await vi.waitFor(() => expect(getState().order).not.toBe(before));
    expect(getState()).toMatchObject(proposed);
    sandbox.next('/api/teacher/orders/:id', { refuse: { errorMessage: 'Заявка больше недоступна' } });
    emit(AppEvents.FOREGROUND_STATE);
    await vi.waitFor(() => expect(getState()).toMatchObject({ errorMessage: 'Заявка больше недоступна' }));
    close();
  });
});

describe('the filter', () => {
  it('knows unapplied edits, and not by the order in which they were made', async () => {
    const { initialize, applyFilter, discardFilterChanges, removeSubject, addSubject, getState, atRest, slices } =
      start();
    initialize();
    await atRest();
    applyFilter();
    const isChanged = () => selectFilter(slices()).filterChanged;
    const [subject, other] = [...getState().filter.allSubjects.values()].filter(
      ({ id }) => !getState().filter.subjects.has(id),
    );
    if (!subject || !other) throw new Error('No subjects to choose');
    addSubject(subject);
    addSubject(other);
    expect(isChanged()).toBe(true);
    applyFilter();
    expect(isChanged()).toBe(false);
    removeSubject(subject);
    expect(isChanged()).toBe(true);
    addSubject(subject);
    expect(isChanged()).toBe(false);
    removeSubject(other);
    discardFilterChanges();
    expect([...getState().filter.subjects.keys()]).toContain(other.id);
  });
});

describe('an open order', () => {
  const open = async (isTakenAtOnce: boolean) => {
    const slice = start();
    slice.initialize();
    await slice.atRest();
    const { orders } = slice.getState();
    const [order, other] = orders.filter(({ forTeacher }) => forTeacher?.enableAutoAssign === isTakenAtOnce);
    if (!order || !other) throw new Error('No such orders');
    const show = async (id: number) => {
      const close = slice.initializeFullOrder({ id });
      await vi.waitFor(() => expect(slice.getState().order?.id).toBe(id));
      return close;
    };
    const close = await show(order.id);
    return { ...slice, order, other, show, close };
  };

  it('is taken at once, and gives the client’s number, also when it is opened anew', async () => {
    const { submit, initializeFullOrder, getState, shownIds, order } = await open(true);
    expect(getState().orders.find(({ id }) => id === order.id)?.viewed).toBe(true);
    await submit();
    const taken = {
      requestDidSent: true,
      contacts: { contactName: expect.stringMatching(/\S/), phoneNumber: expect.stringMatching(/^\+7/) },
    };
    expect(getState()).toMatchObject(taken);
    expect(shownIds()).not.toContain(order.id);
    initializeFullOrder({ id: order.id });
    await vi.waitFor(() => expect(getState()).toMatchObject({ requestOrder: false, ...taken }));
  });

  it.each(['its answer gets lost', 'the browser asks twice'])('is taken though %s', async (fault) => {
    const { submit, getState, shownIds, order } = await open(true);
    if (fault === 'the browser asks twice') await appointToOrderMW({ orderId: order.id });
    else sandbox.next(APPOINT, { lost: true });
    await submit();
    expect(getState()).toMatchObject({
      requestDidSent: true,
      errorMessage: null,
      contacts: { contactName: expect.stringMatching(/\S/), phoneNumber: expect.stringMatching(/^\+7/) },
    });
    expect(shownIds()).not.toContain(order.id);
  });

  it.each([
    ['', {}],
    [', also when that can’t be looked up', { status: 500 }],
  ])('stays refused when it is somebody else’s%s', async (_how, ownOrders) => {
    const { submit, getState } = await open(true);
    sandbox.next(APPOINT, { refuse: { errorMessage: 'Заявка больше недоступна' } });
    sandbox.next('/api/teacher/myOrders', ownOrders);
    await submit();
    expect(getState()).toMatchObject({ errorMessage: 'Заявка больше недоступна', contacts: null });
  });

  it('is asked for with a lower coefficient, which the comment tells, and with conditions only while they are ticked', async () => {
    const { submit, setNewCoef, setComment, toggleAdditionalConditions, getState, slices, order } = await open(true);
    toggleAdditionalConditions();
    setComment('  ');
    await submit();
    expect(getState().commentInvalidMessage).toBe('Укажите дополнительные условия');
    setComment('Только вечером');
    toggleAdditionalConditions();
    const lower = selectChangeCoef(slices()).minCoef;
    setNewCoef(lower * 100);
    sandbox.next(REQUEST, { status: 500 });
    await submit();
    toggleAdditionalConditions();
    await submit();
    const proposal = new RegExp(
      `^Вы предложили понижение коэффициента на \\d+%,\\n\\t{5}с ${order.orderCoef} до ${lower}\\.\\n(.*)$`,
    );
    const sent = sandbox.requests(REQUEST).map(({ body }) => body as NewTeacherRequest);
    expect(sent).toMatchObject(Array(2).fill({ order: { id: order.id }, coef: lower }));
    expect(sent.map(({ comments }) => proposal.exec(comments)?.[1])).toEqual(['', 'Только вечером']);
  });

  it.each([
    ['sent though the answer got lost', '', { requestDidSent: true, errorMessage: null }],
    [
      'refused when an earlier one says something else',
      'Раньше',
      { requestDidSent: false, errorMessage: /уже отправ/ },
    ],
  ])('has its request %s', async (_what, earlier, outcome) => {
    const { submit, setComment, getState, order } = await open(false);
    setComment(' Живу\nрядом ');
    if (earlier) await submitRequestMW({ order: { id: order.id }, comments: earlier });
    else sandbox.next(REQUEST, { lost: true });
    await submit();
    const { errorMessage } = outcome;
    expect(getState()).toMatchObject({
      ...outcome,
      errorMessage: errorMessage && expect.stringMatching(errorMessage),
    });
  });

  it('isn’t changed by the answer to another one', async () => {
    const { submit, show, close, getState, shownIds, order, other } = await open(true);
    sandbox.next(APPOINT, { delay: 50 });
    const answer = submit();
    await show(other.id);
    close();
    await answer;
    expect(getState()).toMatchObject({ order: { id: other.id }, requestDidSent: false, contacts: null });
    expect(shownIds()).not.toContain(order.id);
  });

  it('tells of a failed answer when its screen has closed, until the next one', async () => {
    const { submit, close, show, order } = await open(false);
    const toasts = new Map<string | undefined, ToastOptions>();
    bindToasts({ showToast: (toast) => toasts.set(toast.key, toast), deleteToast: (key) => toasts.delete(key) });
    sandbox.next(REQUEST, { refuse: { errorMessage: 'Заявка больше недоступна' } });
    const answer = submit();
    close();
    await answer;
    const title = `Не удалось отправить ответ на заявку № ${order.id}`;
    expect([...toasts.values()]).toMatchObject([{ title, message: 'Заявка больше недоступна' }]);
    await show(order.id);
    await submit();
    expect(toasts).toEqual(new Map());
    bindToasts();
  });

  it.each([{}, { drop: true }])('says nothing to whoever has signed out before the answer: %j', async (effect) => {
    const { submit, close } = await open(true);
    const showToast = vi.fn();
    bindToasts({ showToast, deleteToast: () => {} });
    sandbox.next(APPOINT, effect);
    const answer = submit();
    close();
    noteSignOut();
    await answer;
    expect(showToast).not.toHaveBeenCalled();
    bindToasts();
  });

  it('keeps what was typed after a failure', async () => {
    const { submit, setComment, resetFailedSubmission, getState, shownIds, order } = await open(false);
    setComment('Живу рядом');
    sandbox.next(REQUEST, { status: 500 });
    await submit();
    expect(getState().errorMessage).toBe('Неизвестная ошибка');
    expect(shownIds()).toContain(order.id);
    resetFailedSubmission();
    expect(getState()).toMatchObject({ errorMessage: null, comment: 'Живу рядом', order: { id: order.id } });
  });

  it('is declined once the server agrees, and leaves the feed', async () => {
    const { declineOrder, getState, shownIds, order } = await open(false);
    const declined = vi.fn();
    const stop = subscribe(TeacherNewOrdersEvents.DECLINE_ORDER, declined);
    sandbox.next('/api/teacher/DeclineOrder/:id', { status: 500 });
    await declineOrder();
    expect(getState()).toMatchObject({ declining: false, order: { id: order.id } });
    expect(declined).not.toHaveBeenCalled();
    await Promise.all([declineOrder(), declineOrder()]);
    expect(declined.mock.calls).toEqual([[order.id]]);
    expect(shownIds()).not.toContain(order.id);
    stop();
  });

  it.each([
    [2.13, 1.5],
    [2.14, 1.5],
    [2.15, 1.55],
    [2.29, 1.65],
    [2.5, 1.75],
    [3, 2.1],
    [4, 2.8],
  ])('with the coefficient %d may be had for %d', async (orderCoef, minCoef) => {
    const { show, setNewCoef, getState, slices, other } = await open(true);
    const record = sandbox.world.orders.find(({ id }) => id === other.id);
    if (record) record.coef = orderCoef;
    await show(other.id);
    expect(selectChangeCoef(slices()).minCoef).toBe(minCoef);
    setNewCoef(minCoef * 100);
    expect(getState()).toMatchObject({ orderNewCoef: minCoef, coefChanged: true });
    setNewCoef(orderCoef * 100);
    expect(getState()).toMatchObject({ orderNewCoef: orderCoef, coefChanged: false });
  });
});
