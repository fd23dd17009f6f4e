import type { Slices } from '../../../app/store';

export { useAvailableTeacherSwitch } from './availableTeacherSwitch';

export const selectAvailableTeacherSwitch = ({ availableTeacherSwitch: { state, controls } }: Slices) => ({
  ...state,
  availableTeacherSwitchControls: controls,
});
