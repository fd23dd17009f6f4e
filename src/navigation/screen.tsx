import { type ComponentType, lazy, useState } from 'react';
import { AppEvents, emit } from '../app/events';
import { MissingScreen } from './MissingScreen';

export type Screen = ComponentType & {
  /** Loads the script ahead, so that the screen opens without a spinner. Never fails: opening it tries again. */
  load: () => Promise<void>;
};

/** A screen whose script comes when it is first opened, together with that of the screen which it shows first. */
export const screen = (importScreen: () => Promise<{ default: ComponentType }>, first?: Screen): Screen => {
  const importBoth = async () => {
    const [module] = await Promise.all([importScreen(), first?.load()]);
    return module;
  };
  const importOrTell = () =>
    importBoth().catch((error) => {
      emit(AppEvents.LOG_ERROR, error);
      const tryAgainNextTime = () => {
        Current = lazy(importOrTell);
      };
      return { default: () => <MissingScreen onLeave={tryAgainNextTime} /> };
    });
  let Current: ComponentType = lazy(importOrTell);
  const load = async () => {
    try {
      Current = (await importBoth()).default;
    } catch {}
  };
  return Object.assign(
    () => {
      const [Content] = useState(() => Current);
      return <Content />;
    },
    { load },
  );
};
