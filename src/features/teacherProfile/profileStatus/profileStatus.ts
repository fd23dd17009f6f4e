import { useLayoutEffect, useRef } from 'react';
import { Platform } from 'react-native';
import { type ProfileStatus, TeacherProfileStatusAlertLevel, teacherProfileStatus } from '../../../api';
import { AppEvents, useEvent } from '../../../app/events';
import { createLatest } from '../../../app/latest';
import { type SetState, type Slices, type UseStore, useControls, useLocalStore, useSelector } from '../../../app/store';
import { UserRole } from '../../../enums';

const { OK, PENDING, WARNING, CRITICAL } = TeacherProfileStatusAlertLevel;

type ProfileStatusState = Required<ProfileStatus> & {
  /** Also until the first check has come back. */
  loading: boolean;
  /** No check has succeeded since the cabinet was opened: the next one may open the modal by itself. */
  modalWasNotShown: boolean;
  navbarButtonAlertLevel: TeacherProfileStatusAlertLevel;
  modalVisibility: boolean;
  /** The teacher's cabinet is the current one. */
  visibility: boolean;
};

export const initialState: ProfileStatusState = {
  loading: true,
  modalWasNotShown: true,
  notConfirmed: false,
  profileState: null,
  verificationState: null,
  payoutCardState: null,
  emailState: null,
  ordersState: null,
  navbarButtonAlertLevel: OK,
  modalVisibility: false,
  visibility: false,
};

/** Somebody who goes back and forth between tabs of the browser doesn't ask each time. */
const THROTTLE = 5 * 60 * 1000;

const getAlertLevel = (status: ProfileStatus) => {
  const { profileState, verificationState, payoutCardState, emailState, ordersState } = status;
  const levels = [profileState, verificationState, payoutCardState, emailState, ordersState].map(
    (item) => item?.status,
  );
  if (levels.includes(CRITICAL)) return CRITICAL;
  return levels.includes(WARNING) || levels.includes(PENDING) ? WARNING : OK;
};

export const createProfileStatusControls = (
  getState: () => ProfileStatusState,
  setState: SetState<ProfileStatusState>,
  isTeacher: () => boolean,
) => {
  const activations = createLatest();
  let isActive = activations.start();
  let lastSuccess: number | undefined;

  const checkProfileStatus = async (throttled = false) => {
    if (!isTeacher() || !getState().visibility) return;
    if (throttled && lastSuccess !== undefined && Date.now() - lastSuccess < THROTTLE) return;
    const isStillActive = isActive;
    setState({ loading: true });
    try {
      const reply = await teacherProfileStatus();
      if (!isStillActive()) return;
      if (reply.ok) {
        const status = reply.json();
        lastSuccess = Date.now();
        const level = getAlertLevel(status);
        setState({
          navbarButtonAlertLevel: level,
          modalVisibility: getState().modalWasNotShown && level === CRITICAL,
          modalWasNotShown: false,
          ...status,
        });
      } else console.error('Состояние анкеты неизвестно', reply.status);
    } catch (error) {
      console.error('Состояние анкеты неизвестно', error);
    }
    if (isStillActive()) setState({ loading: false });
  };

  return {
    initialize: () => {
      isActive = activations.start();
      setState({ visibility: true });
      checkProfileStatus();
    },
    /** Ignores a check that is still under way: its modal would open over the client's cabinet. */
    reset: () => {
      activations.cancel();
      setState(initialState);
    },
    toggleModal: () => setState({ modalVisibility: !getState().modalVisibility }),
    checkProfileStatus,
  };
};

const selectIsTeacher = ({ session: { state } }: Slices) =>
  !!state.token && !!state.userInfo?.roles.includes(UserRole.TEACHER);

/** What still stands between a teacher and his work, as the server sees it. */
export const useProfileStatus = (useStore: UseStore = useLocalStore) => {
  const isTeacher = useSelector(selectIsTeacher);
  const latest = useRef(isTeacher);
  useLayoutEffect(() => {
    latest.current = isTeacher;
  }, [isTeacher]);

  const [getState, setState] = useStore(initialState);
  const controls = useControls(() => createProfileStatusControls(getState, setState, () => latest.current));

  useEvent(AppEvents.FOREGROUND_STATE, () => controls.checkProfileStatus(Platform.OS === 'web'));
  useEvent(AppEvents.IDENTITY_AWAITING_CONFIRMATION, () => controls.checkProfileStatus());
  useEvent(AppEvents.PAYOUT_BANK_CARD_ADDED, () => controls.checkProfileStatus());
  useEvent(AppEvents.PROFILE_SETTINGS_CHANGED, () => controls.checkProfileStatus());
  useEvent(AppEvents.REPORT_HAS_BEEN_SENT, () => controls.checkProfileStatus());

  return { state: getState(), controls };
};

declare module '../../../app/store' {
  interface Slices {
    profileStatus: ReturnType<typeof useProfileStatus>;
  }
}
