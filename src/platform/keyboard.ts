import { Keyboard } from 'react-native';

/** Tells when the on-screen keyboard has opened; the returned function stops it. */
export const onKeyboardShown = (listener: () => void) => {
  const subscription = Keyboard.addListener('keyboardDidShow', listener);
  return () => subscription.remove();
};
