import { Platform } from 'react-native';
import { emptyReplyCache } from '../../api/request';
import { tellOfSignOut } from './signOutNotice';
import { sessionActions } from './state';
import type { SessionSteps } from './steps';
import { readSession } from './storage';

/**
 * The tabs of a browser share the device's copy of the session. Where another one has signed this tab's user out, or
 * somebody else in, nothing of him may stay here, nor be stored again. Tells whether the copy had something new.
 */
export const createFollowing =
  ({ getState, dispatch, leaveSession }: SessionSteps) =>
  async () => {
    const { token, userInfo } = getState();
    if (Platform.OS !== 'web' || !token) return false;
    const stored = await readSession().catch(() => undefined);
    if (!stored || stored.token === token) return false;
    // The other tab got its token from the site and is still asking whose it is.
    if (stored.token && !stored.userInfo) return false;
    if (stored.token && stored.userInfo?.id === userInfo?.id) {
      dispatch(sessionActions.setAuthenticationToken({ token: stored.token }));
      return true;
    }
    tellOfSignOut(stored.token ? 'replacedInOtherTab' : 'leftInOtherTab');
    leaveSession();
    await emptyReplyCache();
    return true;
  };
