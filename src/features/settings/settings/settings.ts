import { useEffect } from 'react';
import { type UseStore, useControls, useLocalStore } from '../../../app/store';
import { askBeforeClosing } from '../../../platform/askBeforeClosing';
import { createBankCardsControls } from './bankCards';
import { createSettingsControls } from './controls';
import { settingsInitialState } from './state';

/** The user's account, what his profile shows, his notifications and his card for payouts. */
export const useSettings = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(settingsInitialState);
  const groups = useControls(() => ({
    controls: createSettingsControls(getState, setState),
    bankCardsControls: createBankCardsControls(getState, setState),
  }));
  useEffect(() => askBeforeClosing(groups.controls.isUnsaved, groups.controls.retrySaving), [groups]);
  return { state: getState(), ...groups };
};

declare module '../../../app/store' {
  interface Slices {
    settings: ReturnType<typeof useSettings>;
  }
}
