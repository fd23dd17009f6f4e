import type { UserInfo } from '../../api';
import { noteSignOut } from '../../app/latest';
import { localStorage } from '../../app/storage';
import type { UserRole } from '../../enums';
import { type SessionAction, type SessionState, type StoredSession, sessionActions } from './state';
import { forgetUser, readSession, storeToken, storeUserInfo } from './storage';

const tellOfLostWrite = (error: unknown) => console.error('Сессия не сохранена на устройстве', error);

/** Single changes of the session: the state at once, then the device's copy of it. */
export const createSteps = (getState: () => SessionState, dispatch: (action: SessionAction) => void) => {
  // Set when the device could not forget the user who signed out: what it still holds is not to be believed.
  let hasStaleCopy = false;

  /** Stores on the device what the action changes, and nothing else. */
  const changeAndStore = (action: SessionAction) => {
    dispatch(action);
    localStorage.set({ ...action.payload }).catch(tellOfLostWrite);
  };

  const leaveSession = () => {
    noteSignOut();
    dispatch(sessionActions.resetSession());
  };

  return {
    getState,
    dispatch,

    restore: async (): Promise<Partial<StoredSession>> => {
      try {
        const stored = await readSession();
        return hasStaleCopy ? { ...stored, token: null, deviceToken: null, userInfo: null } : stored;
      } catch (error) {
        // A device that gives nothing back starts signed out.
        console.error('Сессия не прочитана с устройства', error);
        return {};
      }
    },

    setAuthenticationToken: (token: string) => {
      dispatch(sessionActions.setAuthenticationToken({ token }));
      hasStaleCopy = false;
      return storeToken(token).catch(tellOfLostWrite);
    },

    setUserInfo: (userInfo: UserInfo) => {
      // The role is the device's choice, not the user record's.
      delete userInfo.currentRole;
      dispatch(sessionActions.setUserInfo({ userInfo }));
      return storeUserInfo(userInfo).catch(tellOfLostWrite);
    },

    setDeviceId: (deviceId: number) => changeAndStore(sessionActions.setDeviceId({ deviceId })),
    setDeviceToken: (deviceToken: string) => changeAndStore(sessionActions.setDeviceToken({ deviceToken })),
    setCurrentRole: (currentRole: UserRole) => changeAndStore(sessionActions.setCurrentRole({ currentRole })),
    setAppInstanceId: (appInstanceId: string) => changeAndStore(sessionActions.setAppInstanceId({ appInstanceId })),
    setAppVersion: (appVersion: string) => changeAndStore(sessionActions.setAppVersion({ appVersion })),

    resetSession: async () => {
      await forgetUser().catch((error) => {
        hasStaleCopy = true;
        tellOfLostWrite(error);
      });
      leaveSession();
    },
    /** Leaves the device's copy alone, which another tab has already changed. */
    leaveSession,
  };
};

export type SessionSteps = ReturnType<typeof createSteps>;
