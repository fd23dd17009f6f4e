import { Platform } from 'react-native';
import { emptyReplyCache } from '../../api/request';
import { tellOfSignOut } from './signOutNotice';
import { type StoredSession, sessionActions } from './state';
import type { SessionSteps } from './steps';
import { readSession } from './storage';

/** The tab got its token from the site, and the server has yet to tell whose it is. */
const isUnresolved = ({ token, userInfo }: StoredSession) => !!token && !userInfo;

/** The tabs of a browser share the device's copy of the session. */
export const createOtherTabs = ({ getState, dispatch, leaveSession }: SessionSteps) => {
  /** The copy, if another tab has stored a token since. */
  const readNewer = async () => {
    const { token } = getState();
    if (Platform.OS !== 'web' || !token) return undefined;
    const stored = await readSession().catch(() => undefined);
    return stored?.token === token ? undefined : stored;
  };

  return {
    /** Until it is known whether he stays, nothing of this tab's user may be stored. */
    isReplacingUser: async () => {
      const stored = await readNewer();
      return !!stored && isUnresolved(stored);
    },

    /**
     * Where another tab has signed this tab's user out, or somebody else in, nothing of him may stay here, nor be stored
     * again. Tells whether the copy had something new. Until it is known who comes he stays, unless his session has ended:
     * the other tab may have been closed without ever learning it.
     */
    follow: async ({ hasEnded = false } = {}) => {
      const stored = await readNewer();
      if (!stored) return false;
      const isUnknown = isUnresolved(stored);
      if (isUnknown && !hasEnded) return true;
      if (!isUnknown && stored.token && stored.userInfo?.id === getState().userInfo?.id) {
        dispatch(sessionActions.setAuthenticationToken({ token: stored.token }));
        return true;
      }
      tellOfSignOut(isUnknown ? 'enteredAnewInOtherTab' : stored.token ? 'replacedInOtherTab' : 'leftInOtherTab');
      leaveSession();
      await emptyReplyCache();
      return true;
    },
  };
};
