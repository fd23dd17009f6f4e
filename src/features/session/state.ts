import type { UserInfo } from '../../api';
import { UserPerk, type UserRole } from '../../enums';

export enum DeviceType {
  IosDevice = 1,
  AndroidDevice = 2,
  Browser = 3,
}

/** What the device remembers between runs. */
export type StoredSession = {
  userInfo: UserInfo | null;
  token?: string | null;
  /** The push token that the server last accepted. */
  deviceToken?: string | null;
  /** The server's id of this installation. */
  deviceId?: number | null;
  appInstanceId?: string | null;
  currentRole: UserRole | null;
  /** The version last reported to the server. */
  appVersion?: string | null;
};

export type SessionState = StoredSession & {
  /** A phone confirmed by a code without a sign-in: a new order is sent with it. */
  phoneVerificationHash: string | null;
  phoneConfirmationExpire: number;
  phone: string | null;
  /** The start-up has finished: the app may be drawn. */
  ready: boolean;
};

export const sessionInitialState: SessionState = {
  userInfo: null,
  phoneVerificationHash: null,
  phoneConfirmationExpire: 0,
  phone: null,
  token: undefined,
  deviceToken: undefined,
  deviceId: undefined,
  appInstanceId: undefined,
  ready: false,
  currentRole: null,
  appVersion: undefined,
};

export enum ActionTypes {
  SET_CURRENT_ROLE = 'SET_CURRENT_ROLE',
  SET_PHONE_AND_PHONE_VERIFICATION_HASH = 'SET_PHONE_AND_PHONE_VERIFICATION_HASH',
  SET_AUTHENTICATION_TOKEN = 'SET_AUTHENTICATION_TOKEN',
  SET_DEVICE_TOKEN = 'SET_DEVICE_TOKEN',
  SET_DEVICE_ID = 'SET_DEVICE_ID',
  SET_APP_INSTANCE_ID = 'SET_APP_INSTANCE_ID',
  SET_USER_INFO = 'SET_USER_INFO',
  SET_SESSION_DATA = 'SET_SESSION_DATA',
  RESET_SESSION = 'RESET_SESSION',
  SET_SESSION_IS_READY = 'SET_SESSION_IS_READY',
  SET_APP_VERSION = 'SET_APP_VERSION',
  SET_PHONE_CONFIRMATION_EXPIRE = 'SET_PHONE_CONFIRMATION_EXPIRE',
  RESET_VERIFICATION_HASH = 'RESET_VERIFICATION_HASH',
}

export type SessionAction = { type: ActionTypes; payload?: Partial<SessionState> };

type Fields<Names extends keyof SessionState> = Pick<SessionState, Names>;

const creator =
  <Payload extends Partial<SessionState>>(type: ActionTypes) =>
  (payload: Payload): SessionAction => ({ type, payload });

export const sessionActions = {
  setCurrentRole: creator<Fields<'currentRole'>>(ActionTypes.SET_CURRENT_ROLE),
  setPhoneAndVerificationHash: creator<Fields<'phoneVerificationHash' | 'phone'>>(
    ActionTypes.SET_PHONE_AND_PHONE_VERIFICATION_HASH,
  ),
  setAuthenticationToken: creator<Fields<'token'>>(ActionTypes.SET_AUTHENTICATION_TOKEN),
  setDeviceToken: creator<Fields<'deviceToken'>>(ActionTypes.SET_DEVICE_TOKEN),
  setDeviceId: creator<Fields<'deviceId'>>(ActionTypes.SET_DEVICE_ID),
  setAppInstanceId: creator<Fields<'appInstanceId'>>(ActionTypes.SET_APP_INSTANCE_ID),
  setUserInfo: creator<Fields<'userInfo'>>(ActionTypes.SET_USER_INFO),
  setSessionData: creator<Partial<StoredSession>>(ActionTypes.SET_SESSION_DATA),
  resetSession: (): SessionAction => ({ type: ActionTypes.RESET_SESSION }),
  setSessionIsReady: (): SessionAction => ({ type: ActionTypes.SET_SESSION_IS_READY }),
  setAppVersion: creator<Fields<'appVersion'>>(ActionTypes.SET_APP_VERSION),
  setPhoneConfirmationExpire: creator<Fields<'phoneConfirmationExpire'>>(ActionTypes.SET_PHONE_CONFIRMATION_EXPIRE),
  resetVerificationHash: (): SessionAction => ({ type: ActionTypes.RESET_VERIFICATION_HASH }),
};

const noConfirmation = { phoneVerificationHash: null, phoneConfirmationExpire: 0 };
const nobody = { ...noConfirmation, userInfo: null, phone: null, token: undefined, currentRole: null, ready: false };

export const sessionReducer = (
  state: SessionState = sessionInitialState,
  { type, payload }: SessionAction,
): SessionState => {
  if (!(type in ActionTypes)) return state;
  switch (type) {
    case ActionTypes.RESET_SESSION:
      return { ...state, ...nobody };
    case ActionTypes.SET_SESSION_IS_READY:
      return { ...state, ready: true };
    case ActionTypes.RESET_VERIFICATION_HASH:
      return { ...state, ...noConfirmation };
    case ActionTypes.SET_AUTHENTICATION_TOKEN:
      return { ...state, ...noConfirmation, ...payload };
    default:
      return { ...state, ...payload };
  }
};

export const getUserPerks = (perks?: readonly UserPerk[] | null) => {
  const has = (perk: UserPerk) => Boolean(perks?.includes(perk));
  return {
    cardSavingIsAvailable: has(UserPerk.StoreCardForPayout),
    dealOperationsIsAvailable: has(UserPerk.DealOperations),
    paysPerLesson: has(UserPerk.PaysPerLesson),
    availableTeacher: has(UserPerk.AvailableTeacherEnabled),
  };
};
