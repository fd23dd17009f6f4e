import { useEffect } from 'react';
import { AppEvents, useEvent } from '../../app/events';
import { bindSessionService } from '../../app/sessionService';
import { localStorage } from '../../app/storage';
import { type UseStore, useControls, useLocalStore } from '../../app/store';
import { createSessionControls } from './controls';
import { getUserPerks, sessionInitialState, sessionReducer } from './state';

export { DeviceType, type SessionState } from './state';

/** Who is signed in on this device, and how the server knows the installation. */
export const useSession = (useStore: UseStore = useLocalStore) => {
  const [getState, dispatch] = useStore(sessionInitialState, sessionReducer);
  const controls = useControls(() => {
    const created = createSessionControls(getState, dispatch);
    bindSessionService(created);
    return created;
  });

  const state = getState();
  // After every render: a sign-out may undo a start before anything of it was drawn.
  useEffect(() => {
    if (!state.ready) controls.initializeSession();
  });

  useEffect(() => localStorage.watchOtherTabs('userInfo', controls.followOtherTabs), [controls]);

  // He may have changed something about himself on another device.
  useEvent(AppEvents.FOREGROUND_STATE, () => {
    if (getState().ready && getState().token) controls.refreshUserInfo();
  });
  useEvent(AppEvents.FCM_TOKEN_CHANGED, controls.setDeviceTokenFCM);
  useEvent(AppEvents.CHECK_AND_REQUEST_NOTIFICATION_PERMISSION, controls.checkNotificationPermission);

  return { state, userPerks: getUserPerks(state.userInfo?.perks), controls };
};

declare module '../../app/store' {
  interface Slices {
    session: ReturnType<typeof useSession>;
  }
}
