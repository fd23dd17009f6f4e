import type { LoginCredentials, LoginResult, OtpTicket, UserInfo } from '../../api';
import { getUserInfo, loginWithPasswordMW } from '../../api';
import { tellFailedPress } from '../../api/request';
import { AppEvents, emit } from '../../app/events';
import { createLatest, noteSignIn, watchSession } from '../../app/latest';
import { quietly } from '../../app/quietly';
import { localStorage } from '../../app/storage';
import type { UserRole } from '../../enums';
import { plainAlert } from '../../platform/alert';
import { getRoleToSet } from './roles';
import { takeBackSignOutNotice } from './signOutNotice';
import { sessionActions } from './state';
import type { SessionSteps } from './steps';

const USER_INFO_DELAY = 100;
/** A confirmed phone counts for less than the server says, so that an order sent with it still arrives in time. */
const CONFIRMATION_RESERVE = 5 * 60_000;

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

export const createSignIn = (
  { getState, dispatch, setAuthenticationToken, setCurrentRole, setUserInfo }: SessionSteps,
  initializeMessaging: () => void,
) => {
  const successfulAuthentication = async (userInfo: UserInfo) => {
    const remembered = (await localStorage.get('currentRole').catch(() => null)) as UserRole | null;
    const role = getRoleToSet(remembered || null, userInfo.roles);
    if (role) setCurrentRole(role);
    else if (remembered) dispatch(sessionActions.setCurrentRole({ currentRole: remembered }));
    noteSignIn();
    takeBackSignOutNotice();
    setAuthenticationToken(userInfo.token ?? '');
    // Last: at its change other tabs look who is signed in.
    setUserInfo(userInfo);
    initializeMessaging();
  };

  const refreshing = createLatest();

  const refreshUserInfo = async () => {
    const isSameSession = watchSession();
    const isNewest = refreshing.start();
    await wait(USER_INFO_DELAY);
    if (!isSameSession() || !isNewest()) return;
    const reply = await quietly(getUserInfo);
    const { success, userInfo } = reply.ok ? reply.json() : { success: false, userInfo: null };
    if (!success || !userInfo || !isSameSession() || !isNewest()) return;
    await setUserInfo(userInfo);
    console.log('User info refreshed.');
  };

  return {
    successfulAuthentication,

    /** Settles when the user record has been asked for, whatever came of it. */
    refreshUserInfo: () => refreshUserInfo().catch((error) => emit(AppEvents.LOG_ERROR, error)),

    /** Tells whether he is signed in now. */
    loginWithPassword: async (credentials: LoginCredentials, onRefused?: (reply: LoginResult) => void) => {
      try {
        const reply = await loginWithPasswordMW(credentials);
        if (reply.userLoggedIn && reply.userInfo) {
          await successfulAuthentication(reply.userInfo);
          return true;
        }
        onRefused?.(reply);
      } catch (error) {
        tellFailedPress(error);
      }
      return false;
    },

    /** A confirmed phone without an account signs nobody in: it is kept for the order that is sent with it. */
    handleLoginWithPhoneResult: ({ hash, phoneNumber }: OtpTicket, result: LoginResult) => {
      if (result.userLoggedIn && result.userInfo) {
        successfulAuthentication(result.userInfo).catch((error) => emit(AppEvents.LOG_ERROR, error));
        return;
      }
      const lifespan = result.phoneConfirmedLifespanMilliseconds ?? 0;
      dispatch(sessionActions.setPhoneAndVerificationHash({ phoneVerificationHash: hash, phone: phoneNumber }));
      dispatch(
        sessionActions.setPhoneConfirmationExpire({
          phoneConfirmationExpire: Date.now() + lifespan - CONFIRMATION_RESERVE,
        }),
      );
    },

    executeIfAuthorizedOrPhoneConfirmationHasNotExpired: (action: () => void) => {
      const { token, phoneConfirmationExpire } = getState();
      if (token || phoneConfirmationExpire > Date.now()) {
        action();
        return;
      }
      dispatch(sessionActions.resetVerificationHash());
      plainAlert({
        title: 'Упс!',
        message: 'Ваш проверочный код устарел. Подтвердите номер телефона еще раз.',
        buttons: [{ text: 'Подтвердить' }],
      });
    },

    /** Settles when the user record has been asked for, whatever came of it. */
    updateAuthenticationToken: async (token: string) => {
      setAuthenticationToken(token);
      console.log('Auth token refreshed.');
      await refreshUserInfo().catch((error) => emit(AppEvents.LOG_ERROR, error));
    },
  };
};
