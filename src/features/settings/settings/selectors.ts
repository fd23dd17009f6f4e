import type { Slices } from '../../../app/store';

export const selectSettingsLoading = ({ settings: { state, controls } }: Slices) => ({
  requestSettings: state.requestSettings,
  loadingError: state.loadingError,
  controls,
});

export const selectAccount = ({ settings: { state, controls } }: Slices) => ({
  phoneNumber: state.settings.phoneNumber,
  email: state.settings.email,
  controls,
});

export const selectProfileSettings = ({ settings: { state, controls } }: Slices) => ({
  pupilsNeedFromDate: state.settings.pupilsNeedFromDate,
  showOnMap: state.settings.showOnMap,
  showInResults: state.settings.showInResults,
  showAtPartners: state.settings.showAtPartners,
  controls,
});

export const selectMessageSettings = ({ settings: { state, controls } }: Slices) => ({
  ...state.settings.messageSettings,
  sendMailing: state.settings.sendMailing,
  controls,
});

export const selectAccountDeletion = ({ settings: { state, controls } }: Slices) => ({
  ...state.settings.deletePermission,
  deleteAccountRequest: state.deleteAccountRequest,
  controls,
});

export const selectBankCards = ({ settings: { state, bankCardsControls } }: Slices) => ({
  ...state.bankCards,
  controls: bankCardsControls,
});
