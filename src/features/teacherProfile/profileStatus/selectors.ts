import type { Slices } from '../../../app/store';

export const selectProfileStatus = ({ profileStatus: { state, controls } }: Slices) => ({ ...state, controls });

export const selectProfileStatusButton = ({ profileStatus: { state, controls } }: Slices) => ({
  loading: state.loading,
  alertLevel: state.navbarButtonAlertLevel,
  visibility: state.visibility,
  toggleModal: controls.toggleModal,
});
