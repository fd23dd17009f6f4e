import {
  deleteProfileMW,
  getSettingsMW,
  type MessageSettings,
  type ProfileDeletion,
  setMessageSettingsMW,
  setTeacherProfileMW,
  telegramBotInfoMW,
  type UserSettings,
} from '../../../api';
import { dayjs } from '../../../app/dates';
import { AppEvents, emit } from '../../../app/events';
import { createLatest } from '../../../app/latest';
import type { SetState } from '../../../app/store';
import { tellFailedPress } from '../../../services';
import type { SettingsState } from './state';

/** When notifications may come: two times "HH:mm:ss", or two empty texts when none may. */
export type TimeRange = { send: boolean; sendFrom: string; sendTo: string };

type MessageFlag = {
  [Name in keyof MessageSettings]: MessageSettings[Name] extends boolean ? Name : never;
}[keyof MessageSettings];

const DELETION_IS_ASKED_FOR: UserSettings['deletePermission'] = {
  warningLevel: 0,
  permission: false,
  comments: 'Ваш запрос принят и будет обработан в ближайшее время.',
};

export const createSettingsControls = (getState: () => SettingsState, setState: SetState<SettingsState>) => {
  const isSameUser = createLatest().start();
  const loading = createLatest();
  let saving = Promise.resolve();

  const change = (changes: Partial<UserSettings>) => {
    const settings = { ...getState().settings, ...changes };
    setState({ settings });
    return settings;
  };

  /** One after the other: each call sends a whole record, and the newest must be stored last. */
  const save = (send: () => Promise<unknown>) => {
    saving = saving.then(async () => {
      if (isSameUser()) await send().catch(tellFailedPress);
    });
  };

  const saveProfile = (changes: Partial<UserSettings>) => {
    const settings = change(changes);
    save(async () => {
      await setTeacherProfileMW(settings);
      emit(AppEvents.PROFILE_SETTINGS_CHANGED);
    });
  };

  const saveMessages = (changes: Partial<MessageSettings>) => {
    const { messageSettings } = change({ messageSettings: { ...getState().settings.messageSettings, ...changes } });
    save(() => setMessageSettingsMW(messageSettings));
  };

  const messageFlag = (name: MessageFlag) => (isOn: boolean) => saveMessages({ [name]: isOn });

  /** A record that was read while the user changed something is older than what he sees: it is read again. */
  const read = async () => {
    for (;;) {
      const { settings } = getState();
      await saving;
      const loaded = await getSettingsMW();
      if (getState().settings === settings) return loaded;
    }
  };

  const getSettings = async () => {
    const isCurrent = loading.start();
    setState({ requestSettings: true, loadingError: false });
    try {
      const settings = await read();
      if (isCurrent()) setState({ requestSettings: false, settings });
    } catch (error) {
      if (isCurrent()) setState({ requestSettings: false, loadingError: true });
      emit(AppEvents.LOG_ERROR, error);
    }
  };

  return {
    getSettings,

    /** After a visit to the messenger's bot, which alone changes the subscription. The settings stay in sight. */
    checkTelegramSubscription: async () => {
      if (!isSameUser()) return;
      if (getState().requestSettings) return getSettings();
      const isCurrent = loading.start();
      try {
        const settings = await read();
        if (isCurrent()) setState({ settings });
      } catch (error) {
        emit(AppEvents.LOG_ERROR, error);
      }
    },

    /* The account's own dialogs have told the server. */
    setEmail: (email: string) => void change({ email }),
    setPhoneNumber: (phoneNumber: string) => void change({ phoneNumber }),

    /** Without a day the teacher wants pupils now. */
    setPupilsNeedFromDate: (day?: Parameters<typeof dayjs>[0]) =>
      saveProfile({ pupilsNeedFromDate: day ? dayjs(day).format('YYYY-MM-DD') : null }),
    setShowOnMap: (showOnMap: boolean) => saveProfile({ showOnMap }),
    setShowInResults: (showInResults: boolean) => saveProfile({ showInResults }),
    setShowAtPartners: (showAtPartners: boolean) => saveProfile({ showAtPartners }),
    setSendMailing: (sendMailing: boolean) => saveProfile({ sendMailing }),

    setSendSuitableOrderMessages: messageFlag('sendSuitableOrderMessages'),
    setSendMatchedOrderMessages: messageFlag('sendMatchedOrderMessages'),
    setSendEmail: messageFlag('sendEmail'),
    setSendPush: messageFlag('sendPush'),
    setSendSMS: messageFlag('sendSMS'),
    setSendMessenger: messageFlag('sendMessenger'),
    setTimeZone: (timeZone: number) => saveMessages({ timeZone }),
    setWeekdaysMessagingTime: ({ send, sendFrom, sendTo }: TimeRange) =>
      saveMessages({ sendOnWeekdays: send, sendOnWeekdaysFrom: sendFrom, sendOnWeekdaysTo: sendTo }),
    setHolidaysMessagingTime: ({ send, sendFrom, sendTo }: TimeRange) =>
      saveMessages({ sendOnHolidays: send, sendOnHolidaysFrom: sendFrom, sendOnHolidaysTo: sendTo }),

    /** Nothing after a failure. */
    getTelegramBotInfo: () => telegramBotInfoMW().catch(tellFailedPress),

    deleteAccount: async (deletion: ProfileDeletion) => {
      if (getState().deleteAccountRequest) return;
      setState({ deleteAccountRequest: true });
      try {
        await deleteProfileMW(deletion);
        change({ deletePermission: DELETION_IS_ASKED_FOR });
      } catch (error) {
        tellFailedPress(error);
      }
      setState({ deleteAccountRequest: false });
    },
  };
};
