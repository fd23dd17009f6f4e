import { Platform } from 'react-native';
import { quietly } from '../app/quietly';
import { OTPType } from '../enums';
import type {
  ApiEnvelope,
  CodeVerification,
  DeviceInfo,
  FcmTokenChange,
  InitialSettings,
  LoginCredentials,
  LoginResult,
  OtpTicket,
  PhoneChangeResult,
  PushReceipt,
  RemoteEnums,
  ShortCodeRequest,
  UserInfoReply,
} from './records';
import { requestNew } from './request';
import { doneOrThrow, parsedOrThrow, withStatus } from './wrapper';

const onPhones = (action: string) => (Platform.OS === 'web' ? `webApp${action}` : `mobileApp${action}`);

/* This installation */

export const regDevice = (device: DeviceInfo) =>
  quietly(() =>
    requestNew<number>({ url: '/api/regDevice', method: 'POST', body: { ...device, version: String(device.version) } }),
  );

export const regDeviceMW = doneOrThrow(regDevice, 'Ошибка регистрации устройства');

export const updateDevice = (device: DeviceInfo) =>
  quietly(() => requestNew<{ success: boolean }>({ url: '/api/updateDevice', method: 'POST', body: device }));

export const setFcmToken = (change: FcmTokenChange) =>
  quietly(() => requestNew({ url: '/api/setFcmToken', queryParams: change }));

export const unregDevice = (device: { deviceToken: string }) =>
  quietly(() => requestNew({ url: '/api/unregDevice', queryParams: device }));

export const markPushAsDelivered = (receipt: PushReceipt) =>
  quietly(() => requestNew({ url: '/api/push/markAsDelivered', method: 'POST', body: receipt }));

export const markPushAsRead = (receipt: { recipientId: string }) =>
  quietly(() => requestNew({ url: '/api/push/recipient/markAsRead', queryParams: receipt }));

/* Sign-in */

export const sendShortCodeToPhone = ({ phoneNumber, otpType, checkUser, captchaAction }: ShortCodeRequest) =>
  requestNew<ApiEnvelope<OtpTicket>>({
    url: '/api/confirm/phone/sendShortCode',
    queryParams: { phoneNumber: encodeURIComponent(phoneNumber), type: otpType ?? OTPType.SMS, checkUser },
    captcha: true,
    captchaAction: captchaAction ?? onPhones('Login'),
  });

export const sendShortCodeToPhoneMW = parsedOrThrow(
  sendShortCodeToPhone,
  'При запросе короткого кода для авторизации произошла ошибка.',
);

export const verifyPhoneAndLogin = (verification: CodeVerification) =>
  requestNew<LoginResult>({ url: '/api/verifyAndAuth', method: 'POST', body: verification });

export const verifyPhoneAndLoginMW = parsedOrThrow(verifyPhoneAndLogin, 'Ошибка при подтверждении номера для логина');

export const authWithShortCode = (verification: object) =>
  requestNew<LoginResult>({ url: '/api/verifyAndAuth', method: 'POST', body: verification });

export const authWithShortCodeMW = parsedOrThrow(
  authWithShortCode,
  'При подтверждении номера для авторизации произошла ошибка.',
);

export const loginWithPassword = (credentials: LoginCredentials) =>
  requestNew<LoginResult>({ url: '/api/authenticate', method: 'POST', body: credentials });

export const loginWithPasswordMW = parsedOrThrow(loginWithPassword, 'Ошибка при попытке авторизации с логином/паролем');

export const teacherRegister = (registration: object) =>
  requestNew({ url: '/api/register/teacher', method: 'POST', body: registration });

/* The signed-in user */

export const getUserInfo = () => requestNew<UserInfoReply>({ url: '/api/userInfo' });

export const getUserInfoMW = parsedOrThrow(
  getUserInfo,
  withStatus('Произошла ошибка при загрузке данных пользователя.'),
);

export const profileChangePhone = ({ phoneNumber, otpType, captchaAction }: Omit<ShortCodeRequest, 'checkUser'>) =>
  requestNew<ApiEnvelope<OtpTicket>>({
    url: '/api/user/profile/phoneNumber/change',
    method: 'POST',
    queryParams: { type: otpType ?? OTPType.SMS },
    body: { phoneNumber },
    captcha: true,
    captchaAction: captchaAction ?? onPhones('ChangePhoneNumber'),
  });

export const profileChangePhoneMW = parsedOrThrow(profileChangePhone, 'При попытке изменить номер произошла ошибка.');

export const verifyPhoneNumber = (verification: CodeVerification) =>
  requestNew<PhoneChangeResult>({ url: '/api/user/profile/phoneNumber/verify', method: 'POST', body: verification });

export const verifyPhoneNumberMW = parsedOrThrow(
  verifyPhoneNumber,
  'При подтверждении изменения номера произошла ошибка.',
);

/** A link that opens a page of the site already signed in. */
export const getAutoLoginUrl = (sitePath: string) =>
  requestNew<string>({
    url: '/api/teacher/autologinUrl',
    queryParams: { localPath: encodeURIComponent(sitePath) },
  });

export const getAutoLoginUrlMW = parsedOrThrow(
  getAutoLoginUrl,
  (response, url) => new Error('Ошибка при запросе автологин-ссылки', { cause: { response, requestParams: { url } } }),
);

/* Settings that the server keeps */

export const getInitialSettings = () => requestNew<InitialSettings>({ url: '/api/initialSettings' });

export const getInitialSettingsMW = parsedOrThrow(
  getInitialSettings,
  withStatus('Произошла ошибка при загрузке начальных настроек.'),
);

export const getEnums = () => requestNew<RemoteEnums>({ url: '/api/enums' });

export const getEnumsMW = parsedOrThrow(getEnums, 'Ошибка при запросе enums', ({ russianLevels }) => !!russianLevels);

export const submitAppReview = (review: object) => requestNew({ url: '/api/appReview', method: 'POST', body: review });
