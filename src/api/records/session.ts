import type { OTPType, UserPerk, UserRole } from '../../enums';
import type { AreaData } from './reference';

export type DeviceInfo = {
  /** Missing until the first registration has given one. */
  id?: number;
  name: string;
  os: string;
  /** A number on Android (the API level), a text elsewhere. */
  version: string | number;
  type: number;
  deviceToken: string;
  appVersion: string;
};

export type UserInfo = {
  id: number;
  roles: UserRole[];
  perks: UserPerk[];
  /** Only the replies to a sign-in carry it. */
  token?: string;
  firstName: string;
  phoneNumber: string;
  photoPathSquare: string;
  area?: AreaData | null;
  /** `ordersDelay`: new orders reach this teacher so many hours late. */
  properties: { ordersDelay?: number };
  customerId: string;
  currentRole?: UserRole;
};

export type LoginCredentials = { login: string; password: string };

export type LoginResult = {
  userLoggedIn: boolean;
  userInfo: UserInfo | null;
  errorMessage: string;
  /** Only after a sign-in by phone code. */
  phoneConfirmedLifespanMilliseconds?: number;
};

export type UserInfoReply = { success: boolean; userInfo: UserInfo | null; errorMessage: string };

export type OtpTicket = { hash: string; phoneNumber: string };

export type CodeVerification = OtpTicket & { confirmationCode: string };

export type PhoneChangeResult = { phoneNumberConfirmed: boolean; errorMessage: string };

export type ShortCodeRequest = {
  phoneNumber: string;
  otpType?: OTPType;
  checkUser?: boolean;
  captchaAction?: string;
};

export type InitialSettings = {
  secureSettings: { captchaEnabled: boolean; captchaSiteKey: string };
  enabledTestGroups: string[];
};

export type RemoteEnums = { russianLevels: { value: number; name: string }[] };

export type FcmTokenChange = { deviceId: number; newToken: string; oldToken: string };

export type PushReceipt = { recipientId: string; deviceToken: string };
