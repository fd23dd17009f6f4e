import { beforeEach, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs, findPerson } from '../../../../sandbox/connectAs';
import { ANNA, GLEB } from '../../../../sandbox/phones';
import { type BankCard, DeleteProfileCode } from '../../../api';
import { AppEvents, emit, subscribe } from '../../../app/events';
import { noteSignOut } from '../../../app/latest';
import { bindToasts } from '../../../app/notices';
import { createPlainStore } from '../../../app/store';
import { BankCardDataType } from '../../../enums';
import { createBankCardsControls } from './bankCards';
import { createSettingsControls } from './controls';
import { settingsInitialState } from './state';

const SETTINGS = 'GET /api/user/profile';
const SAVE_PROFILE = 'POST /api/teacher/profile';
const SAVE_MESSAGES = 'POST /api/teacher/profile/messageSettings';

let sandbox: Sandbox;
const showToast = vi.fn();
const deleteToast = vi.fn();

const open = () => {
  const [getState, setState] = createPlainStore()(settingsInitialState);
  return {
    getState,
    ...createSettingsControls(getState, setState),
    cards: createBankCardsControls(getState, setState),
  };
};

const openLoaded = async () => {
  const slice = open();
  await slice.getSettings();
  return slice;
};

const listen = (event: AppEvents.PROFILE_SETTINGS_CHANGED | AppEvents.PAYOUT_BANK_CARD_ADDED) => {
  const heard = vi.fn();
  subscribe(event, heard);
  return heard;
};

const arrived = (call: string, count = 1) => vi.waitFor(() => expect(sandbox.requests(call)).toHaveLength(count));

beforeEach(() => {
  sandbox = createSandbox({ now: '2026-03-10T12:00:00' });
  connectAs(sandbox, GLEB);
  showToast.mockClear();
  deleteToast.mockClear();
  bindToasts({ showToast, deleteToast });
});

it.each([{ status: 500 }, { refuse: {} }])('offers nothing to change after a failed load: %o', async (effect) => {
  sandbox.next(SETTINGS, effect);
  const { getSettings, getState } = await openLoaded();
  expect(getState()).toMatchObject({ requestSettings: false, loadingError: true });
  await getSettings();
  expect(getState()).toMatchObject({ loadingError: false, settings: { phoneNumber: GLEB } });
});

it('stores the last choice, though an earlier one was still on its way when what went with it failed', async () => {
  const { setShowOnMap, setSendSMS, isUnsaved } = await openLoaded();
  const moment = () => new Promise((resolve) => setTimeout(resolve, 30));
  sandbox.next(SAVE_PROFILE, { status: 500 });
  const reply = sandbox.hold(SAVE_MESSAGES);
  setShowOnMap(false);
  setSendSMS(true);
  await arrived(SAVE_MESSAGES);
  await moment();
  setSendSMS(false);
  await moment();
  reply();
  await moment();
  await vi.waitFor(() => expect(isUnsaved()).toBe(false));
  expect(findPerson(sandbox, GLEB).settings).toMatchObject({ showOnMap: false, messageSettings: { sendSMS: false } });
});

it('stores quick changes after the one under way, all at once', async () => {
  const heard = listen(AppEvents.PROFILE_SETTINGS_CHANGED);
  const { setShowOnMap, setShowInResults, setPupilsNeedFromDate, setSendSMS, isUnsaved, getState } = await openLoaded();
  sandbox.next(SAVE_PROFILE, { delay: 50 });
  setShowOnMap(false);
  await arrived(SAVE_PROFILE);
  setShowInResults(false);
  setSendSMS(true);
  setPupilsNeedFromDate(new Date(2026, 2, 11));
  const changed = { showOnMap: false, showInResults: false, pupilsNeedFromDate: '2026-03-11' };
  expect(getState().settings).toMatchObject(changed);
  expect(isUnsaved()).toBe(true);
  await vi.waitFor(() => expect(heard).toHaveBeenCalledTimes(2));
  expect(isUnsaved()).toBe(false);
  expect(sandbox.requests(SAVE_PROFILE)).toMatchObject([{}, { body: changed }]);
  expect(sandbox.requests(SAVE_MESSAGES)).toMatchObject([{ body: { sendSMS: true, sendEmail: true } }]);
  setPupilsNeedFromDate();
  expect(getState().settings.pupilsNeedFromDate).toBeNull();
  await vi.waitFor(() => expect(isUnsaved()).toBe(false));
});

it.each([{ status: 500 }, { refuse: { errorMessage: 'Нельзя' } }])(
  'tells of a change that was not stored, until it is undone: %o',
  async (effect) => {
    const heard = listen(AppEvents.PROFILE_SETTINGS_CHANGED);
    const { setShowInResults, getState } = await openLoaded();
    sandbox.next(SAVE_PROFILE, effect);
    setShowInResults(false);
    const title = 'При сохранении настроек репетитора произошла ошибка';
    await vi.waitFor(() => expect(showToast).toHaveBeenCalledWith(expect.objectContaining({ title })));
    expect(getState().settings.showInResults).toBe(false);
    expect(heard).not.toHaveBeenCalled();
    setShowInResults(true);
    await vi.waitFor(() => expect(deleteToast).toHaveBeenCalledWith(title));
  },
);

it('sends nothing of a user who has signed out', async () => {
  const { setSendSMS, setTimeZone } = await openLoaded();
  sandbox.next(SAVE_MESSAGES, { delay: 50 });
  setSendSMS(true);
  setTimeZone(5);
  await arrived(SAVE_MESSAGES);
  noteSignOut();
  await new Promise((resolve) => setTimeout(resolve, 100));
  emit(AppEvents.FOREGROUND_STATE);
  expect(sandbox.requests(SAVE_MESSAGES)).toHaveLength(1);
  expect(sandbox.requests(SETTINGS)).toHaveLength(2);
});

it('shows the subscription to the bot when the user comes back from it, with what he has changed meanwhile', async () => {
  const { setSendSMS, setShowOnMap, getState } = await openLoaded();
  findPerson(sandbox, GLEB).settings.messageSettings.sendTelegram = true;
  sandbox.next(SETTINGS, { delay: 50 });
  emit(AppEvents.FOREGROUND_STATE);
  await arrived(SETTINGS, 2);
  setSendSMS(true);
  setShowOnMap(false);
  await vi.waitFor(() => expect(getState().settings.messageSettings.sendTelegram).toBe(true));
  expect(getState()).toMatchObject({
    requestSettings: false,
    settings: { showOnMap: false, messageSettings: { sendSMS: true } },
  });
});

it('takes back nothing that was changed elsewhere since it was read', async () => {
  const { setShowOnMap, setSendSMS, getState } = await openLoaded();
  const { settings } = findPerson(sandbox, GLEB);
  const { showOnMap } = settings;
  Object.assign(settings, { showInResults: false });
  Object.assign(settings.messageSettings, { sendEmail: false });
  setShowOnMap(!showOnMap);
  setSendSMS(true);
  const all = {
    showInResults: false,
    showOnMap: !showOnMap,
    messageSettings: { sendEmail: false, sendSMS: true },
  };
  await vi.waitFor(() => expect(settings).toMatchObject(all));
  await vi.waitFor(() => expect(getState().settings).toMatchObject(all));
});

it('takes only an accepted request for the deletion as one', async () => {
  connectAs(sandbox, ANNA);
  const { deleteAccount, getState } = await openLoaded();
  const deletion = { code: DeleteProfileCode.OTHER, reason: ' Уезжаю ' };
  sandbox.next('DELETE /api/teacher/profile', { refuse: {} });
  await deleteAccount(deletion);
  expect(getState()).toMatchObject({
    deleteAccountRequest: false,
    settings: { deletePermission: { permission: true } },
  });
  expect(showToast).toHaveBeenCalledOnce();
  await Promise.all([deleteAccount(deletion), deleteAccount(deletion)]);
  expect(sandbox.requests('DELETE /api/teacher/profile')).toHaveLength(2);
  const comments = 'Ваш запрос принят и будет обработан в ближайшее время.';
  expect(getState().settings.deletePermission).toEqual({ permission: false, warningLevel: 0, comments });
});

it('has asked for the deletion though the answer got lost', async () => {
  connectAs(sandbox, ANNA);
  const { deleteAccount, getState } = await openLoaded();
  sandbox.next('DELETE /api/teacher/profile', { lost: true });
  await deleteAccount({ code: DeleteProfileCode.OTHER, reason: 'Уезжаю' });
  expect(showToast).not.toHaveBeenCalled();
  expect(getState().settings.deletePermission).toMatchObject({ permission: false, warningLevel: 0 });
});

const CARDS = '/api/teacher/cards';
const card = { alias: 'sandbox-card', mask: '220000******1234', paymentSystem: 'Mir' };

const giveCards = (...cards: [id: number, type: BankCard['type']][]) => {
  const { id: teacherId } = findPerson(sandbox, GLEB);
  sandbox.world.cards.length = 0;
  for (const [id, type] of cards)
    sandbox.world.cards.push({ id, type, teacherId, mask: `*${id}`, paymentSystem: 'Mir' });
};

it('shows the latest card for payouts, and the one before it when that is deleted', async () => {
  const { ForPayouts, SavedPaymentMethod } = BankCardDataType;
  giveCards([5, ForPayouts], [9, ForPayouts], [12, SavedPaymentMethod]);
  const { cards, getState } = open();
  await cards.getBankCards();
  expect(getState().bankCards.card?.id).toBe(9);
  sandbox.next('DELETE /api/profile/cards/:id', { lost: true, status: 502 });
  await cards.deleteProfileBankCard(9);
  expect(getState().bankCards.card?.id).toBe(9);
  await cards.deleteProfileBankCard(9);
  await vi.waitFor(() => expect(getState().bankCards).toMatchObject({ loading: false, card: { id: 5 } }));
});

it('keeps how a closed form ended out of the next one, but shows the new card', async () => {
  const heard = listen(AppEvents.PAYOUT_BANK_CARD_ADDED);
  giveCards();
  const { cards, getState } = open();
  const close = cards.initializeAddBankCardForm();
  const added = Promise.all([cards.addBankCard(card), cards.addBankCard(card)]);
  expect(getState().bankCards.saving).toBe(true);
  close();
  cards.initializeAddBankCardForm();
  await added;
  await vi.waitFor(() => expect(getState().bankCards.card?.mask).toBe(card.mask));
  expect(getState().bankCards).toMatchObject({ success: false, error: false });
  expect(heard).toHaveBeenCalledOnce();
  sandbox.next(`POST ${CARDS}`, { refuse: {} });
  await cards.addBankCard(card);
  expect(getState().bankCards).toMatchObject({ success: false, error: true });
});

it.each([
  ['is there', {}, ['success']],
  ['is looked for at the second try', { status: 502 }, ['error', 'success']],
])('adds a card once whose answer got lost: it %s', async (_how, look, endings) => {
  giveCards([5, BankCardDataType.ForPayouts]);
  Object.assign(sandbox.world.cards[0] ?? {}, { mask: card.mask });
  const { cards, getState } = open();
  await cards.getBankCards();
  sandbox.next(`POST ${CARDS}`, { lost: true });
  sandbox.next(`GET ${CARDS}`, look);
  for (const ending of endings) {
    const close = cards.initializeAddBankCardForm();
    await cards.addBankCard(card);
    expect(getState().bankCards).toMatchObject({ success: false, error: false, [ending]: true });
    close();
    await cards.getBankCards();
  }
  expect(sandbox.world.cards).toHaveLength(2);
});

it('opens the page that adds a card safely, and tells when there is none', async () => {
  const { cards, getState } = open();
  cards.initializeAddBankCardForm();
  await cards.getAddBankCardUrl();
  expect(getState().bankCards.addBankCardUrl).toMatch(/^https:\/\/cabinet\.test\/teacher\/addCard\.aspx/);
  sandbox.next('/api/teacher/autologinUrl', { status: 500 });
  await cards.getAddBankCardUrl();
  expect(getState().bankCards.error).toBe(true);
});

it.each([
  ['{"status":true}', 'success'],
  ['{"status":false}', 'error'],
  ['null', 'error'],
  ['<html>', 'error'],
])('reads what the page that adds a card says: %s', (message, ending) => {
  const { cards, getState } = open();
  cards.initializeAddBankCardForm();
  cards.handleAddCardPageMessage(message);
  expect(getState().bankCards).toMatchObject({ success: ending === 'success', error: ending === 'error' });
});
