import { afterEach, beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs } from '../../../../sandbox/connectAs';
import { DARIA } from '../../../../sandbox/phones';
import type { AreaData, OrderParams } from '../../../api';
import { AppEvents, emit } from '../../../app/events';
import { noteSignOut } from '../../../app/latest';
import { bindToasts } from '../../../app/notices';
import { bindSessionService } from '../../../app/sessionService';
import { createPlainStore } from '../../../app/store';
import { LessonPlace, PupilCategoryId } from '../../../enums';
import { createClientOrderEditorHandlers } from './clientOrderEditor';
import { useClientOrderEditorReducer } from './reducer';
import { USE_CLIENT_ORDER_EDITOR_INITIAL_STATE as INITIAL } from './state';

/** A student's order with additions, divisions and all properties; and another one. */
const ORDER = 540006;
const OTHER = 540001;
const SPB = { id: 2, name: 'Санкт-Петербург' } as AreaData;
const EDIT = '/api/client/order/edit';

let sandbox: Sandbox;

const create = () => {
  const [getState, dispatch] = createPlainStore()(INITIAL, useClientOrderEditorReducer);
  const getHandlers = createClientOrderEditorHandlers(getState, dispatch);
  const load = async (orderId = ORDER, initialField = 'Comments') => {
    getHandlers().handleLoadEditableOrder({ orderId, initialField });
    await vi.waitFor(() => expect(getState().editableOrderParams?.id).toBe(orderId));
  };
  return { getState, getHandlers, load };
};

const stored = (orderId = ORDER) => {
  const order = sandbox.world.orders.find(({ id }) => id === orderId);
  if (!order) throw new Error(`No order ${orderId}`);
  return order;
};

const changeStored = (params: Partial<OrderParams>) => {
  stored().params = { ...stored().params, ...params };
};

const asked = (call: string) => sandbox.requests(call).length;

beforeEach(() => {
  sandbox = createSandbox();
  connectAs(sandbox, DARIA);
  vi.spyOn(console, 'error').mockReturnValue();
});

afterEach(() => {
  bindSessionService();
  vi.restoreAllMocks();
  vi.useRealTimers();
});

it('saves one change, and everything else as it was, though the lists had not come yet', async () => {
  const strange = { id: 77, name: 'fromTheFuture', value: '1', jsonValue: null, ordinal: 1, propertyGroup: 0 };
  const properties = stored().params.additionalProperties.map((property) =>
    property.name === 'studentCourse' ? { ...property, value: '99' } : property,
  );
  changeStored({ additionalProperties: [...properties, strange] });
  const { getHandlers, getState, load } = create();
  await load();
  const before = structuredClone(stored().params);
  getHandlers().handleSetComments({ comments: 'Громкий ученик' });
  await getHandlers().handleEditOrder();

  expect(getState()).toMatchObject({ loadingEditingOrder: false, errorLoadingEditingOrder: null });
  const { information, purpose, additionalProperties, ...params } = stored().params;
  expect(params).toMatchObject({
    subjectAdditionIds: before.subjectAdditionIds,
    subjectDivisionIds: before.subjectDivisionIds,
    minExperience: before.minExperience,
  });
  expect(additionalProperties).toHaveLength(before.additionalProperties.length);
  expect(additionalProperties).toEqual(
    expect.arrayContaining(
      before.additionalProperties.map((property) =>
        property.name === 'comments' ? { ...property, value: 'Громкий ученик' } : property,
      ),
    ),
  );
  expect(information).toContain('Пожелания: Громкий ученик.');
  expect(purpose).toMatch(/Разделы: .+\.\nДополнения: .+\./);
});

it.each([
  ['the additions', () => sandbox.next('/api/subjects/additions', { status: 500 }), 'дополнений предметов'],
  ['the divisions', () => sandbox.next('/api/subjects/divisions', { status: 500 }), 'разделов предметов'],
])('fails rather than drop the names of %s', async (_what, fail, message) => {
  const { getHandlers, getState, load } = create();
  await load();
  fail();
  await getHandlers().handleEditOrder();
  expect(getState().errorLoadingEditingOrder?.message).toContain(message);
  expect(asked(EDIT)).toBe(0);
});

it('fails rather than replace properties or texts that it could not read or write whole', async () => {
  const { getHandlers, getState, load } = create();
  await load();
  const { editableOrderParams, editableOrderParamsAdditionalPropertiesObject } = getState();
  if (!editableOrderParams || !editableOrderParamsAdditionalPropertiesObject) throw new Error('not loaded');
  const damaged = JSON.parse(JSON.stringify({ ...editableOrderParamsAdditionalPropertiesObject, comments: undefined }));
  const edits = [
    { editableOrderParams: { ...editableOrderParams, additionalProperties: {} as never } },
    { editableOrderParamsAdditionalPropertiesObject: damaged },
  ];
  for (const edit of edits) {
    await getHandlers().handleEditOrder(edit);
    expect(getState().errorLoadingEditingOrder?.message).toBe('Произошла ошибка редактирования заявки.');
  }
  expect(asked(EDIT)).toBe(0);
});

it.each([
  [{ refuse: { errorMessage: 'Заявка уже снята.' } }, 'Заявка уже снята.'],
  [{ refuse: { errorMessage: '' } }, 'Произошла ошибка редактирования заявки.'],
])(
  'keeps what was changed when the server refuses with %j, and tells so until the next try',
  async (reply, message) => {
    const toasts = new Set<string | undefined>();
    bindToasts({ showToast: ({ key }) => toasts.add(key), deleteToast: (key) => toasts.delete(key) });
    onTestFinished(() => bindToasts());
    const { getHandlers, getState, load } = create();
    await load();
    getHandlers().handleSetComments({ comments: 'Громкий ученик' });
    sandbox.next(EDIT, reply);
    await getHandlers().handleEditOrder();
    expect(getState()).toMatchObject({
      loadingEditingOrder: false,
      errorLoadingEditingOrder: { message },
      editableOrderParamsAdditionalPropertiesObject: { comments: { value: 'Громкий ученик' } },
    });
    expect(toasts).toEqual(new Set([message]));
    await getHandlers().handleEditOrder();
    expect(toasts).toEqual(new Set());
  },
);

it('a late reply to a save changes neither another order nor the empty editor', async () => {
  const { getHandlers, getState, load } = create();
  await load();
  const save = getHandlers().handleEditOrder();
  await load(OTHER);
  await save;
  expect(getState()).toMatchObject({ loadingEditingOrder: false, editableOrderParams: { id: OTHER } });

  const late = getHandlers().handleEditOrder();
  getHandlers().handleReset();
  await late;
  expect(getState()).toEqual(INITIAL);
  await getHandlers().handleEditOrder();
  expect(getState()).toEqual(INITIAL);
});

it('back at the page, takes over what was changed elsewhere, and keeps what is not saved yet', async () => {
  changeStored({ areaId: 1, districtId: null });
  const { getHandlers, getState, load } = create();
  await load(ORDER, 'Area');
  getHandlers().handleSetArea({ area: SPB });
  getHandlers().handleSetNextField();
  const { field } = getState();
  // The new district belongs to the former region.
  changeStored({ districtId: 7, minPrice: 900, maxPrice: 1900 });
  emit(AppEvents.FOREGROUND_STATE);
  await vi.waitFor(() => expect(getState().editableOrderParams?.minPrice).toBe(900));
  expect(getState()).toMatchObject({
    field,
    fieldIndex: 1,
    editableOrderParams: { areaId: SPB.id, districtId: null, minPrice: 900, maxPrice: 1900 },
  });

  // A save leaves alone what he has seen nothing of yet.
  changeStored({ minPrice: 950 });
  await getHandlers().handleEditOrder();
  expect(stored().params).toMatchObject({ areaId: SPB.id, minPrice: 950 });

  emit(AppEvents.FOREGROUND_STATE);
  await load(OTHER);
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(getState().editableOrderParams?.id).toBe(OTHER);
});

it('keeps what was added to the comment elsewhere, whether it was read before the save or for it', async () => {
  const { getHandlers, getState, load } = create();
  const comment = () => getState().editableOrderParamsAdditionalPropertiesObject?.comments.value;
  const addElsewhere = (added: string) =>
    changeStored({
      additionalProperties: stored().params.additionalProperties.map((property) =>
        property.name === 'comments' ? { ...property, value: `${property.value} ${added}` } : property,
      ),
    });
  await load();
  getHandlers().handleSetComments({ comments: `${comment()} Он стесняется.` });
  addElsewhere('Есть собака.');
  emit(AppEvents.FOREGROUND_STATE);
  await vi.waitFor(() => expect(comment()).toBe('Лучше вечером. Есть собака.\nОн стесняется.'));
  addElsewhere('И кот.');
  await getHandlers().handleEditOrder();
  expect(comment()).toBe('Лучше вечером. Есть собака. И кот.\nОн стесняется.');
});

it('knows a comment that was stored though its answer got lost, and corrects it', async () => {
  const { getHandlers, load } = create();
  const save = (comments: string) => {
    getHandlers().handleSetComments({ comments });
    return getHandlers().handleEditOrder();
  };
  await load();
  sandbox.next(EDIT, { status: 502, lost: true });
  await save('Нужен репетитор с опытом');
  await save('Нужен репетитор с большим опытом');
  const comment = stored().params.additionalProperties.find(({ name }) => name === 'comments');
  expect(comment?.value).toBe('Нужен репетитор с большим опытом');
});

it.each([
  ['is saved at once where the page may end', () => emit(AppEvents.BACKGROUND_STATE), 1],
  ['is not saved for whoever comes after its client', noteSignOut, 0],
])('a change %s', async (_what, leave, saves) => {
  const { getHandlers, load } = create();
  await load();
  getHandlers().handleSetComments({ comments: 'Громкий ученик' });
  const reply = sandbox.hold('/api/client/orders/editable');
  const save = getHandlers().handleEditOrder();
  expect(getHandlers().isSaving()).toBe(true);
  leave();
  if (!saves) reply();
  await save;
  expect([asked(EDIT), getHandlers().isSaving()]).toEqual([saves, false]);
});

it('an order that was left while it loaded does not come; one that fails says so', async () => {
  const { getHandlers, getState } = create();
  const cancel = getHandlers().handleLoadEditableOrder({ orderId: ORDER, initialField: 'Comments' });
  cancel();
  await vi.waitFor(() => expect(asked('/api/client/orders/editable')).toBe(1));
  sandbox.next('/api/client/orders/editable', { status: 500 });
  getHandlers().handleLoadEditableOrder({ orderId: ORDER, initialField: 'Comments' });
  await vi.waitFor(() => expect(getState().errorLoadingEditableOrderParams?.message).toContain('редактируемой заявки'));
  expect(getState().editableOrderParams).toBeNull();
});

it('makes a load anew only when its list would be another one', async () => {
  const { getHandlers, load } = create();
  await load();
  const changedBy = (change: () => void) => {
    const before = getHandlers();
    change();
    const after = getHandlers();
    return Object.entries(after).flatMap(([name, handler]) =>
      handler === before[name as keyof typeof before] ? [] : name,
    );
  };
  const { handleSetComments, handleSetArea, handleSetPupilCategoryId, handleSetEducationalInstitutionSearchTerm } =
    getHandlers();
  expect(changedBy(() => handleSetComments({ comments: '' }))).toEqual([]);
  expect(changedBy(() => handleSetArea({ area: SPB }))).toEqual(['handleLoadDistricts', 'handleLoadAddresses']);
  expect(changedBy(() => handleSetPupilCategoryId({ pupilCategoryId: PupilCategoryId.ADULTS }))).toEqual([
    'handleLoadAdditions',
    'handleLoadDivisions',
  ]);
  expect(changedBy(() => handleSetEducationalInstitutionSearchTerm({ searchTerm: 'МГУ' }))).toEqual([
    'handleLoadEducationalInstitutions',
  ]);
});

it('districts of a region that was left meanwhile do not come', async () => {
  const { getHandlers, getState, load } = create();
  await load(ORDER, 'Area');
  getHandlers().handleLoadDistricts();
  getHandlers().handleSetArea({ area: SPB });
  await vi.waitFor(() => expect(asked('/api/districts/short')).toBe(1));
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(getState().districts).toBeNull();
  getHandlers().handleLoadDistricts();
  await vi.waitFor(() => expect(getState().districts?.length).toBeGreaterThan(0));
});

it('searches once somebody has stopped typing, and only in a region', async () => {
  changeStored({ areaId: null });
  const { getHandlers, load } = create();
  await load(ORDER, 'Area');
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  getHandlers().handleLoadAddresses();
  vi.advanceTimersByTime(500);
  expect(asked('/api/suggestions/address')).toBe(0);
  getHandlers().handleSetArea({ area: SPB });
  for (const searchTerm of ['М', 'Ми', '']) {
    getHandlers().handleSetAddressSearchTerm({ searchTerm });
    const cancel = getHandlers().handleLoadAddresses();
    vi.advanceTimersByTime(searchTerm ? 499 : 500);
    if (searchTerm) cancel();
  }
  vi.useRealTimers();
  await vi.waitFor(() => expect(asked('/api/suggestions/address')).toBe(1));
});

it('takes the region of the device only while the order has none', async () => {
  const coords = { latitude: 59.9, longitude: 30.3 };
  vi.stubGlobal('navigator', {
    geolocation: { getCurrentPosition: (found: (position: object) => void) => setTimeout(found, 20, { coords }) },
  });
  onTestFinished(() => {
    vi.unstubAllGlobals();
  });
  const { getHandlers, getState, load } = create();
  const { handleLoadCurrentArea, handleSetArea } = getHandlers();
  await load(ORDER, 'Area');
  handleLoadCurrentArea();
  expect(getState().loadingCurrentArea).toBe(false);

  changeStored({ areaId: null });
  await load(OTHER);
  await load(ORDER, 'Area');
  handleLoadCurrentArea();
  await vi.waitFor(() => expect(getState()).toMatchObject({ loadingCurrentArea: false, area: { id: SPB.id } }));

  await load(OTHER);
  await load(ORDER, 'Area');
  handleLoadCurrentArea();
  handleSetArea({ area: { ...SPB, id: 3 } });
  await vi.waitFor(() => expect(asked('/api/areas/getByCoords')).toBe(2));
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(getState()).toMatchObject({ loadingCurrentArea: false, editableOrderParams: { areaId: 3 } });
});

it('a press on a place brings its fields', async () => {
  changeStored({ lessonPlace: LessonPlace.AT_PUPIL });
  const { getHandlers, getState, load } = create();
  await load(ORDER, 'LessonPlaceDistrict');
  expect(getState().fieldsRoadmap).toEqual(['LessonPlaceDistrict', 'PupilAddress']);
  getHandlers().handleSetLessonPlace({ lessonPlace: LessonPlace.AT_PUPIL_AT_TEACHER });
  expect(getState()).toMatchObject({
    editableOrderParams: { lessonPlace: LessonPlace.AT_TEACHER },
    fieldsRoadmap: ['LessonPlaceDistrict', 'TravelDistanceOfThePupil'],
  });
});
