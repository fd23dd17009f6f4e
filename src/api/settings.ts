import type {
  ApiEnvelope,
  MessageSettings,
  PasswordChange,
  PasswordChangeResult,
  ProfileDeletion,
  TelegramBotInfo,
  UserSettings,
} from './records';
import { requestNew } from './request';
import { converted, doneOrThrow, parsedOrThrow, withResult } from './wrapper';

export { DeleteProfileCode } from './records';

export const getSettings = () => requestNew<UserSettings>({ url: '/api/user/profile' });

export const getSettingsMW = doneOrThrow(getSettings, withResult('При запросе настроек произошла ошибка'));

/* The account */

export const changeEmail = ({ email }: { email: string }) =>
  requestNew<ApiEnvelope>({ url: '/api/user/profile/email', method: 'POST', body: { email } });

/** A refusal is an error here, like a failed call. */
export const changeEmailMW = converted(
  parsedOrThrow(
    changeEmail,
    (response, params) => new Error('При изменении e-mail произошла ошибка', { cause: { response, params } }),
    (reply) => reply?.success,
  ),
  ({ result }) => result,
);

export const setPassword = ({ newPassword, oldPassword }: PasswordChange) =>
  requestNew<PasswordChangeResult>({
    url: '/api/user/profile/password',
    method: 'POST',
    body: { newPassword, oldPassword },
  });

export const setPasswordMW = parsedOrThrow(setPassword, 'При попытке изменить пароль произошла ошибка');

/** Asks for the deletion; the server carries it out later. */
export const deleteProfile = ({ code, reason }: ProfileDeletion) =>
  requestNew({ url: '/api/teacher/profile', method: 'DELETE', body: { code, reason } });

export const deleteProfileMW = doneOrThrow(deleteProfile, 'При запросе удаления аккаунта произошла ошибка');

/* The teacher's profile and notifications */

/** The wish for suitable orders stands twice in the record; the one among the notifications counts. */
export const setTeacherProfile = (settings: UserSettings) =>
  requestNew({
    url: '/api/teacher/profile',
    method: 'POST',
    body: { ...settings, sendSuitableInfo: settings.messageSettings.sendSuitableOrderMessages },
  });

export const setTeacherProfileMW = doneOrThrow(
  setTeacherProfile,
  'При сохранении настроек репетитора произошла ошибка',
);

export const setMessageSettings = (messageSettings: MessageSettings) =>
  requestNew({ url: '/api/teacher/profile/messageSettings', method: 'POST', body: messageSettings });

export const setMessageSettingsMW = doneOrThrow(
  setMessageSettings,
  'При сохранении настроек уведомлений произошла ошибка',
);

/** The link that subscribes the user to the messenger's bot. */
export const telegramBotInfo = () => requestNew<TelegramBotInfo>({ url: '/api/user/telegramBotInfo' });

export const telegramBotInfoMW = doneOrThrow(telegramBotInfo, 'При запросе настроек телеграм-бота произошла ошибка');
