import {
  addBankCardForPayoutsMW,
  deleteProfileBankCardMW,
  getAutoLoginUrlMW,
  getBankCardsMW,
  type NewBankCard,
} from '../../../api';
import { AppEvents, emit } from '../../../app/events';
import { createLatest, onlyNewest } from '../../../app/latest';
import { createLoad } from '../../../app/load';
import type { SetState } from '../../../app/store';
import { BankCardDataType } from '../../../enums';
import { asDeleted, lookBeforeFailing, tellFailedPress } from '../../../services';
import { type BankCardsState, bankCardsInitialState, type SettingsState } from './state';

const ADD_CARD_PAGE = '/teacher/addCard.aspx';

/** The card that pupils' payments go to: it is entered at the payment provider, or on the site, never in the app. */
export const createBankCardsControls = (getState: () => SettingsState, setState: SetState<SettingsState>) => {
  const forms = createLatest();
  const byNewest = onlyNewest();
  let isFormOpen = () => false;

  const change = (changes: Partial<BankCardsState>) => setState({ bankCards: { ...getState().bankCards, ...changes } });

  const getBankCards = createLoad({
    call: getBankCardsMW,
    tell: (loading, error) => change({ loading, loadingError: !!error }),
    take: (cards) => {
      const forPayouts = cards.filter(({ type }) => type === BankCardDataType.ForPayouts);
      const [card] = forPayouts.sort((one, other) => other.id - one.id);
      change({ card });
    },
  });

  /** What the settings show stays. */
  const resetAddBankCardForm = () => {
    forms.cancel();
    const { card, loading, loadingError } = getState().bankCards;
    change({ ...bankCardsInitialState, card, loading, loadingError });
  };

  const setError = () => change({ error: true });

  const tellOfNewCard = () => {
    getBankCards();
    emit(AppEvents.PAYOUT_BANK_CARD_ADDED);
  };

  /** The card whose adding was tried last, unless it is known to be there, and the newest one before it. */
  let tried: { mask: string; newest: number } | undefined;

  /** The server would take the same card twice: a second try looks first whether the answer to the first got lost. */
  const add = async (card: NewBankCard) => {
    const earlier = tried?.mask === card.mask ? tried : undefined;
    const newest = earlier?.newest ?? getState().bankCards.card?.id ?? 0;
    const isThere = async () => {
      const added = (await getBankCardsMW()).filter(
        ({ id, type }) => type === BankCardDataType.ForPayouts && id > newest,
      );
      return added.some(({ mask, paymentSystem }) => mask === card.mask && paymentSystem === card.paymentSystem);
    };
    tried = { mask: card.mask, newest };
    if (!earlier || !(await isThere())) {
      await lookBeforeFailing({
        call: () => addBankCardForPayoutsMW(card).then(() => true),
        mayBeDone: () => false,
        find: isThere,
      });
    }
    tried = undefined;
  };

  return {
    getBankCards,

    /** Opens the form for a new card. The returned function clears it: a reply that comes later leaves the next form alone. */
    initializeAddBankCardForm: () => {
      isFormOpen = forms.start();
      return byNewest(resetAddBankCardForm);
    },
    setError,
    setWebScriptLoading: (webScriptLoading: boolean) => change({ webScriptLoading }),

    getAddBankCardUrl: async () => {
      const isShown = isFormOpen;
      try {
        const address = await getAutoLoginUrlMW(ADD_CARD_PAGE);
        const addBankCardUrl = address.startsWith('https://') ? address : `https://${address}`;
        if (isShown()) change({ addBankCardUrl });
      } catch (error) {
        if (isShown()) setError();
        emit(AppEvents.LOG_ERROR, error);
      }
    },

    /** On phones a page of the site adds the card, and tells in JSON whether it did. */
    handleAddCardPageMessage: (message: string) => {
      try {
        if (!JSON.parse(message)?.status) {
          throw new Error('Ошибка при добавлении банковской карты', { cause: message });
        }
        change({ success: true });
        tellOfNewCard();
      } catch (error) {
        setError();
        emit(AppEvents.LOG_ERROR, error);
      }
    },

    addBankCard: async (card: NewBankCard) => {
      if (getState().bankCards.saving) return;
      const isShown = isFormOpen;
      if (isShown()) change({ saving: true });
      try {
        await add(card);
        if (isShown()) change({ saving: false, success: true });
        tellOfNewCard();
      } catch (error) {
        if (isShown()) change({ saving: false, error: true });
        emit(AppEvents.LOG_ERROR, error);
      }
    },

    deleteProfileBankCard: async (cardId: number) => {
      try {
        await deleteProfileBankCardMW({ cardId }).catch(asDeleted);
        if (getState().bankCards.card?.id === cardId) change({ card: undefined });
        getBankCards();
        emit(AppEvents.BANK_CARD_DELETED);
      } catch (error) {
        tellFailedPress(error);
      }
    },
  };
};
