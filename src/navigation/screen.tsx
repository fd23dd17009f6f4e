import { type ComponentType, lazy, useState } from 'react';
import { AppEvents, emit } from '../app/events';
import { addSlices } from '../app/store';
import { MissingScreen } from './MissingScreen';

export type Screen = ComponentType & {
  /** Loads the script ahead, so that the screen opens without a spinner. Never fails: opening it tries again. */
  load: () => Promise<void>;
};

type ImportScreen = () => Promise<{ default: ComponentType }>;

/** A screen that reads nothing but the session, such as the sign-in. Its script comes when it is first opened. */
export const sessionScreen = (importScreen: ImportScreen): Screen => {
  const importOrTell = () =>
    importScreen().catch((error) => {
      emit(AppEvents.LOG_ERROR, error);
      const tryAgainNextTime = () => {
        Current = lazy(importOrTell);
      };
      return { default: () => <MissingScreen onLeave={tryAgainNextTime} /> };
    });
  let Current: ComponentType = lazy(importOrTell);
  const load = async () => {
    try {
      Current = (await importScreen()).default;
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

const loadSlices = async () => {
  const { slices } = await import('../slices');
  addSlices(slices);
};

/**
 * A screen whose script comes when it is first opened, together with that of the screen which it shows first, and with
 * the slices if no screen has brought them yet.
 */
export const screen = (importScreen: ImportScreen, first?: Screen) =>
  sessionScreen(async () => {
    const [module] = await Promise.all([importScreen(), loadSlices(), first?.load()]);
    return module;
  });

/** The same for a screen that is open to everybody: a guest's browser loads only the slices that such screens read. */
export const guestScreen = (importScreen: ImportScreen): Screen =>
  sessionScreen(async () => {
    const [module, { guestSlices }] = await Promise.all([importScreen(), import('../guestSlices')]);
    addSlices(guestSlices);
    return module;
  });
