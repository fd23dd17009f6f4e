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
import { onlyNewest } from '../../../app/latest';
import { createLoad } from '../../../app/load';
import { createSharedRecord } from '../../../app/sharedRecord';
import { deepEqual, type SetState } from '../../../app/store';
import { lookBeforeFailing, takeBackWords, tellFailedPress } from '../../../services';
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
  const byNewest = onlyNewest();
  let failure: unknown;
  const record = createSharedRecord<UserSettings>({
    read: getSettingsMW,
    /** The server takes the notifications and the rest apart. */
    write: async (settings, before) => {
      const { messageSettings, ...profile } = settings;
      const { messageSettings: messagesBefore, ...profileBefore } = before;
      const saveProfile = async () => {
        await setTeacherProfileMW(settings);
        emit(AppEvents.PROFILE_SETTINGS_CHANGED);
      };
      const saves = [
        !deepEqual(profile, profileBefore) && saveProfile(),
        !deepEqual(messageSettings, messagesBefore) && setMessageSettingsMW(messageSettings),
      ];
      // Where one fails, the other must not arrive after the next save.
      await Promise.allSettled(saves);
      await Promise.all(saves);
      return settings;
    },
    show: (settings) => setState({ settings }),
    tell: (_saving, error) => {
      // Whoever undoes what failed sends nothing that would take the words back.
      takeBackWords(failure);
      failure = error;
      if (error) tellFailedPress(error);
    },
  });

  const change = (changes: Partial<UserSettings>) => record.change((settings) => ({ ...settings, ...changes }));
  const changeMessages = (changes: Partial<MessageSettings>) =>
    record.change((settings) => ({ ...settings, messageSettings: { ...settings.messageSettings, ...changes } }));

  const messageFlag = (name: MessageFlag) => (isOn: boolean) => changeMessages({ [name]: isOn });

  /** The account's own dialogs have told the server. */
  const note = (changes: Partial<UserSettings>) => record.note((settings) => ({ ...settings, ...changes }));

  const getSettings = createLoad({
    call: record.read,
    tell: (requestSettings, error) => setState({ requestSettings, loadingError: !!error }),
    take: (settings) => {
      record.take(settings);
      record.retry();
    },
    renewed: true,
  });

  return {
    /** Loads the settings; the returned clean-up ends that they follow what is changed elsewhere. */
    initialize: () => {
      getSettings();
      return byNewest(getSettings.cancel);
    },
    getSettings,
    isUnsaved: record.isUnsaved,
    retrySaving: record.retry,

    setEmail: (email: string) => note({ email }),
    setPhoneNumber: (phoneNumber: string) => note({ phoneNumber }),

    /** Without a day the teacher wants pupils now. */
    setPupilsNeedFromDate: (day?: Parameters<typeof dayjs>[0]) =>
      change({ pupilsNeedFromDate: day ? dayjs(day).format('YYYY-MM-DD') : null }),
    setShowOnMap: (showOnMap: boolean) => change({ showOnMap }),
    setShowInResults: (showInResults: boolean) => change({ showInResults }),
    setShowAtPartners: (showAtPartners: boolean) => change({ showAtPartners }),
    setSendMailing: (sendMailing: boolean) => change({ sendMailing }),

    setSendSuitableOrderMessages: messageFlag('sendSuitableOrderMessages'),
    setSendMatchedOrderMessages: messageFlag('sendMatchedOrderMessages'),
    setSendEmail: messageFlag('sendEmail'),
    setSendPush: messageFlag('sendPush'),
    setSendSMS: messageFlag('sendSMS'),
    setSendMessenger: messageFlag('sendMessenger'),
    setTimeZone: (timeZone: number) => changeMessages({ timeZone }),
    setWeekdaysMessagingTime: ({ send, sendFrom, sendTo }: TimeRange) =>
      changeMessages({ sendOnWeekdays: send, sendOnWeekdaysFrom: sendFrom, sendOnWeekdaysTo: sendTo }),
    setHolidaysMessagingTime: ({ send, sendFrom, sendTo }: TimeRange) =>
      changeMessages({ sendOnHolidays: send, sendOnHolidaysFrom: sendFrom, sendOnHolidaysTo: sendTo }),

    /** Gives nothing after a failure. */
    getTelegramBotInfo: () => telegramBotInfoMW().catch(tellFailedPress),

    deleteAccount: async (deletion: ProfileDeletion) => {
      if (getState().deleteAccountRequest) return;
      setState({ deleteAccountRequest: true });
      try {
        const deletePermission = await lookBeforeFailing({
          call: () => deleteProfileMW(deletion).then(() => DELETION_IS_ASKED_FOR),
          mayBeDone: () => false,
          // Who has asked for it can't ask again, and is told so without a warning.
          find: async () => {
            const { deletePermission: stored } = await getSettingsMW();
            return stored.permission || stored.warningLevel !== 0 ? undefined : stored;
          },
        });
        note({ deletePermission });
      } catch (error) {
        tellFailedPress(error);
      }
      setState({ deleteAccountRequest: false });
    },
  };
};
