import { type UserInfo, unregDevice } from '../../api';
import { emptyReplyCache } from '../../api/request';
import { apiVersion, versionWithBuild } from '../../app/config';
import { AppEvents, emit, subscribe } from '../../app/events';
import { watchSession } from '../../app/latest';
import { UserRole } from '../../enums';
import { activateAnalytics, reportNotificationsEnabled, reportUserProfile } from '../../platform/analytics';
import { phonePush } from '../../platform/push';
import { takeTokenFromSite } from '../../platform/siteCookie';
import { createDeviceRegistration } from './deviceRegistration';
import { createOtherTabs } from './otherTabs';
import { createNotificationService } from './push/service';
import { getFirstRole } from './roles';
import { createSignIn } from './signIn';
import { tellOfSignOut } from './signOutNotice';
import { type SessionAction, type SessionState, sessionActions } from './state';
import { createSteps } from './steps';
import { readSession, storeUserInfo } from './storage';

const logError = (error: unknown) => emit(AppEvents.LOG_ERROR, error);

// Outside the controls: Android may draw the app anew while it runs, and the push listeners would be there twice.
const push = phonePush && createNotificationService(phonePush);

export const createSessionControls = (getState: () => SessionState, dispatch: (action: SessionAction) => void) => {
  const steps = createSteps(getState, dispatch);
  const { register, introduceDevice, setDeviceTokenFCM } = createDeviceRegistration(steps);

  let stopReregistering = () => {};

  const initializeMessaging = () => {
    stopReregistering();
    stopReregistering = subscribe(AppEvents.WS_REREG_DEVICE, (done) => {
      register().then(done);
    });
    push?.subscribe();
  };

  const signIn = createSignIn(steps, initializeMessaging);

  const restoreDataFromLocalStorage = async () => {
    const restored = await steps.restore();
    const { token: _token, deviceToken: _pushToken, userInfo, ...shown } = restored;
    console.log('Initial data restored:', shown);
    if (userInfo && !Array.isArray(userInfo.roles)) throw new Error('Сохранённая запись пользователя повреждена');
    const role = restored.currentRole ? undefined : getFirstRole(userInfo?.roles);
    dispatch(sessionActions.setSessionData(restored));
    if (role) steps.setCurrentRole(role);
  };

  const reportUser = () => {
    const { userInfo } = getState();
    if (!userInfo) return;
    reportUserProfile({
      id: userInfo.id,
      areaId: userInfo.area?.id ?? 0,
      isTeacher: userInfo.roles.includes(UserRole.TEACHER),
      isClient: userInfo.roles.includes(UserRole.CLIENT),
      version: `${versionWithBuild}, api: ${apiVersion}`,
    });
  };

  const startNotifications = async () => {
    if (!push) return;
    const isEnabled = await push.requestUserPermission().then(
      () => true,
      () => false,
    );
    reportNotificationsEnabled(isEnabled);
    console.log(`Report user profile notifications ${isEnabled ? 'enabled' : 'disabled'}.`);
    push.handleMessagesInteractions();
  };

  const restoreSession = async () => {
    const siteToken = takeTokenFromSite();
    if (siteToken) {
      const { token } = await readSession();
      const asking = signIn.updateAuthenticationToken(siteToken);
      // Whose it is only the server knows: the record that is kept here may be somebody else's.
      if (siteToken !== token) await storeUserInfo(null);
      await asking;
    }
    await restoreDataFromLocalStorage();
  };

  const restoreWithoutUser = async (error: unknown) => {
    logError(error);
    await steps.resetSession();
    await restoreDataFromLocalStorage();
  };

  const introduce = async () => {
    reportUser();
    await introduceDevice();
  };

  /** Whatever fails on the way, the app opens. */
  const start = async () => {
    activateAnalytics();
    await restoreSession().catch(restoreWithoutUser);
    await introduce().catch(logError);
    dispatch(sessionActions.setSessionIsReady());
    startNotifications().catch(logError);
    if (!getState().token) return;
    initializeMessaging();
    // He may have changed something about himself on another device.
    signIn.refreshUserInfo();
  };

  let starting: Promise<void> | undefined;

  /**
   * Makes the session ready at the start of the app and after a sign-out. It is called after every render that found the
   * session not ready: a call during a run waits for that run, and a run that failed is not repeated.
   */
  const initializeSession = async () => {
    if (getState().ready) return;
    starting ??= start().then(() => {
      starting = undefined;
    }, logError);
    await starting;
  };

  let isSigningOut = false;

  const unregister = async () => {
    const { deviceToken } = getState();
    if (!deviceToken) return;
    await unregDevice({ deviceToken }).catch(() => console.error('Устройство не снято с учёта'));
  };

  const logout = async () => {
    if (isSigningOut) return;
    isSigningOut = true;
    try {
      await unregister();
      push?.unsubscribe();
      await steps.resetSession();
      // Last: replies that come during the sign-out are still written to it.
      await emptyReplyCache().catch(logError);
    } finally {
      isSigningOut = false;
    }
  };

  const otherTabs = createOtherTabs(steps);

  /** The server no longer knows the token, unless another tab has a newer one. */
  const endSession = async () => {
    const isSameSession = watchSession();
    if (isSigningOut || (await otherTabs.follow({ hasEnded: true })) || !isSameSession()) return;
    if (getState().token) tellOfSignOut('ended');
    await logout();
  };

  /** Answers whether notifications can be shown. A page has none of its own: the server reaches its user otherwise. */
  const checkNotificationPermission = (answer: (isGranted: boolean) => void) => {
    if (!push) answer(true);
    else push.checkAndRequestUserPermission().then(answer, () => answer(false));
  };

  return {
    initializeSession,
    logout,
    endSession,
    followOtherTabs: () => otherTabs.follow(),
    ...signIn,
    /** Settles when the user record has been asked for, whatever came of it. */
    updateAuthenticationToken: async (token: string) => {
      const isSameSession = watchSession();
      if (!(await otherTabs.isReplacingUser()) && isSameSession()) await signIn.updateAuthenticationToken(token);
    },
    getSessionState: getState,
    setDeviceTokenFCM,
    setUserInfo: steps.setUserInfo,
    /** What is known of him to have changed, before the server tells it with his whole record. */
    changeUserInfo: (changes: Partial<UserInfo>) => {
      const { userInfo } = getState();
      if (userInfo) steps.setUserInfo({ ...userInfo, ...changes });
    },
    setCurrentRole: steps.setCurrentRole,
    checkNotificationPermission,
  };
};
