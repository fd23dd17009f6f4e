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
import { createLoad } from '../../../app/load';
import type { SetState } from '../../../app/store';
import { keepChanges } from '../../../app/utils';
import { lookBeforeFailing, quietly, tellFailedPress } from '../../../services';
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
  const unsent = new Set<() => Promise<unknown>>();
  let saving = Promise.resolve();

  const change = (changes: Partial<UserSettings>) => setState({ settings: { ...getState().settings, ...changes } });

  const sendProfile = async () => {
    await setTeacherProfileMW(getState().settings);
    emit(AppEvents.PROFILE_SETTINGS_CHANGED);
  };
  const sendMessages = () => setMessageSettingsMW(getState().settings.messageSettings);

  /**
   * Each call sends a whole record, and the newest must be stored last. So one save waits for another, and takes all that
   * has changed until then.
   */
  const save = (send: () => Promise<unknown>) => {
    const isOneWaiting = unsent.size > 0;
    unsent.add(send);
    if (isOneWaiting) return;
    saving = saving.then(async () => {
      const sends = [...unsent];
      unsent.clear();
      if (isSameUser()) await Promise.all(sends.map((one) => one().catch(tellFailedPress)));
    });
  };

  const saveProfile = (changes: Partial<UserSettings>) => {
    change(changes);
    save(sendProfile);
  };

  const saveMessages = (changes: Partial<MessageSettings>) => {
    change({ messageSettings: { ...getState().settings.messageSettings, ...changes } });
    save(sendMessages);
  };

  const messageFlag = (name: MessageFlag) => (isOn: boolean) => saveMessages({ [name]: isOn });

  /**
   * Saves wait until the record has been read, since they send it whole: somebody may have changed it in another tab or on
   * another device. What is changed here meanwhile stays.
   */
  const read = (call = getSettingsMW) => {
    const before = getState().settings;
    const reading = saving.then(async () => {
      if (!isSameUser()) return;
      const stored = await call();
      if (!isSameUser()) return;
      const { settings } = getState();
      const messageSettings = keepChanges(stored.messageSettings, before.messageSettings, settings.messageSettings);
      setState({ settings: { ...keepChanges(stored, before, settings), messageSettings } });
    });
    saving = reading.catch(() => {});
    return reading;
  };

  const getSettings = createLoad({
    call: () => read(),
    tell: (requestSettings, error) => setState({ requestSettings, loadingError: !!error }),
    take: () => {},
  });

  return {
    getSettings,
    isUnsent: () => unsent.size > 0,

    /** After a while away. The settings stay in sight. */
    rereadSettings: () => read(() => quietly(getSettingsMW)).catch((error) => emit(AppEvents.LOG_ERROR, error)),

    /* The account's own dialogs have told the server. */
    setEmail: (email: string) => change({ email }),
    setPhoneNumber: (phoneNumber: string) => change({ phoneNumber }),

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
        change({ deletePermission });
      } catch (error) {
        tellFailedPress(error);
      }
      setState({ deleteAccountRequest: false });
    },
  };
};
