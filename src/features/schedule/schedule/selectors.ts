import type { Slices } from '../../../app/store';

export const selectSchedule = ({ schedule: { state, controls } }: Slices) => ({
  timetableMode: state.timetableMode,
  initialized: state.initialized,
  initialIndex: state.initialIndex,
  pageDates: state.pageDates,
  controls,
});

export const selectSwitchTableMode = ({ schedule }: Slices) => schedule.controls.switchTableMode;

export const selectEditEvent = ({ schedule: { state, editEventControls } }: Slices) => ({
  ...state.editEvent,
  controls: editEventControls,
});
