import { useEffect } from 'react';
import type { UserInfo } from '../../../api';
import { availableTeacherDisableMW, availableTeacherEnableMW, getInitialSettingsMW, getUserInfoMW } from '../../../api';
import { AppEvents, emit } from '../../../app/events';
import { watchSession } from '../../../app/latest';
import { type SetState, type UseStore, useControls, useLocalStore, useSelector } from '../../../app/store';
import { tellFailedPress, tellRefusal } from '../../../services';

/** The server offers the switch to some teachers only. */
const TEST_GROUP = 'availableTeachers';

const initialState = {
  offered: false,
  /** Clients who choose the teacher get his phone number at once. */
  availableTeacher: false,
  loading: false,
};

type SwitchState = typeof initialState;

const createSwitchControls = (
  getState: () => SwitchState,
  setState: SetState<SwitchState>,
  setUserInfo: (userInfo: UserInfo) => void,
) => {
  const switchOnServer = async () => {
    const { availableTeacher } = getState();
    setState({ loading: true });
    try {
      const change = availableTeacher ? availableTeacherDisableMW : availableTeacherEnableMW;
      const { success, errorMessage } = await change();
      if (success) setState({ availableTeacher: !availableTeacher });
      else tellRefusal(errorMessage);
    } catch (error) {
      tellFailedPress(error);
    }
    setState({ loading: false });
  };

  /** The switch is one of the user's perks, which others read too. */
  const rereadUser = async () => {
    const isSameSession = watchSession();
    try {
      const { success, userInfo, errorMessage } = await getUserInfoMW();
      if (!success || !userInfo) throw new Error(errorMessage);
      if (isSameSession()) setUserInfo(userInfo);
    } catch (error) {
      emit(AppEvents.LOG_ERROR, error);
    }
  };

  return {
    setAvailableTeacher: (availableTeacher: boolean) => setState({ availableTeacher }),

    askWhetherOffered: async () => {
      try {
        const { enabledTestGroups } = await getInitialSettingsMW();
        setState({ offered: enabledTestGroups.includes(TEST_GROUP) });
      } catch (error) {
        emit(AppEvents.LOG_ERROR, error);
      }
    },

    switchTeacherAvailability: async () => {
      if (getState().loading) return;
      await switchOnServer();
      await rereadUser();
    },
  };
};

export const useAvailableTeacherSwitch = (useStore: UseStore = useLocalStore) => {
  const { setUserInfo } = useSelector(({ session }) => session.controls);
  const perk = useSelector(({ session }) => session.userPerks.availableTeacher);
  const [getState, setState] = useStore(initialState);
  const controls = useControls(() => createSwitchControls(getState, setState, setUserInfo));
  useEffect(() => controls.setAvailableTeacher(perk), [perk, controls]);
  return { state: getState(), controls };
};

declare module '../../../app/store' {
  interface Slices {
    availableTeacherSwitch: ReturnType<typeof useAvailableTeacherSwitch>;
  }
}
