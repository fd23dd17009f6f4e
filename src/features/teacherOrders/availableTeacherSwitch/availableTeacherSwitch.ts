import { useEffect } from 'react';
import { availableTeacherDisableMW, availableTeacherEnableMW, getInitialSettingsMW } from '../../../api';
import { AppEvents, emit } from '../../../app/events';
import { type SetState, type UseStore, useControls, useLocalStore, useSelector } from '../../../app/store';
import { quietly, tellFailedPress, tellRefusal } from '../../../services';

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
  refreshUserInfo: () => Promise<void>,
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

  return {
    setAvailableTeacher: (availableTeacher: boolean) => setState({ availableTeacher }),

    askWhetherOffered: async () => {
      try {
        const { enabledTestGroups } = await quietly(getInitialSettingsMW);
        setState({ offered: enabledTestGroups.includes(TEST_GROUP) });
      } catch (error) {
        emit(AppEvents.LOG_ERROR, error);
      }
    },

    switchTeacherAvailability: async () => {
      if (getState().loading) return;
      await switchOnServer();
      // The switch is one of the user's perks, which others read too.
      await refreshUserInfo();
    },
  };
};

export const useAvailableTeacherSwitch = (useStore: UseStore = useLocalStore) => {
  const { refreshUserInfo } = useSelector(({ session }) => session.controls);
  const perk = useSelector(({ session }) => session.userPerks.availableTeacher);
  const [getState, setState] = useStore(initialState);
  const controls = useControls(() => createSwitchControls(getState, setState, refreshUserInfo));
  useEffect(() => controls.setAvailableTeacher(perk), [perk, controls]);
  return { state: getState(), controls };
};

declare module '../../../app/store' {
  interface Slices {
    availableTeacherSwitch: ReturnType<typeof useAvailableTeacherSwitch>;
  }
}
