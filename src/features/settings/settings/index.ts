export type { TimeRange } from './controls';
export {
  selectAccount,
  selectAccountDeletion,
  selectBankCards,
  selectMessageSettings,
  selectProfileSettings,
  selectSettingsLoading,
} from './selectors';
export { useSettings } from './settings';
