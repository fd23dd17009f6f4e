import { Platform } from 'react-native';
import type { BankCard, UserSettings } from '../../../api';

export type BankCardsState = {
  /** The one that payouts go to. */
  card?: BankCard;
  loading: boolean;
  loadingError: boolean;
  /** Of the page that adds a card on phones. */
  addBankCardUrl: string;
  /** The card from the open form is on its way to the server. */
  saving: boolean;
  /** How that form has ended. */
  success: boolean;
  error: boolean;
  /** In a browser the payment provider's script draws the form. */
  webScriptLoading: boolean;
};

export const bankCardsInitialState: BankCardsState = {
  card: undefined,
  loading: false,
  loadingError: false,
  addBankCardUrl: '',
  saving: false,
  success: false,
  error: false,
  webScriptLoading: Platform.OS === 'web',
};

export type SettingsState = {
  /** As the server has them, with what the user has changed since. */
  settings: UserSettings;
  requestSettings: boolean;
  /** The last load failed. Nothing may then be shown or changed: each save sends the whole record. */
  loadingError: boolean;
  deleteAccountRequest: boolean;
  bankCards: BankCardsState;
};

export const settingsInitialState: SettingsState = {
  settings: {
    phoneNumber: '',
    email: '',
    showInResults: false,
    showOnMap: false,
    showAtPartners: false,
    sendSuitableInfo: false,
    sendMailing: false,
    pupilsNeedFromDate: null,
    deletePermission: { permission: false, warningLevel: 0, comments: '' },
    messageSettings: {
      sendSuitableOrderMessages: true,
      sendMatchedOrderMessages: true,
      sendPush: false,
      sendSMS: false,
      sendMessenger: false,
      sendEmail: false,
      sendTelegram: false,
      telegramUserId: 0,
      timeZone: 0,
      sendOnWeekdays: false,
      sendOnWeekdaysFrom: '',
      sendOnWeekdaysTo: '',
      sendOnHolidays: false,
      sendOnHolidaysFrom: '',
      sendOnHolidaysTo: '',
    },
  },
  requestSettings: false,
  loadingError: false,
  deleteAccountRequest: false,
  bankCards: bankCardsInitialState,
};
