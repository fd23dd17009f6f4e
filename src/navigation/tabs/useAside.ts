import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/**
 * Props for what opens beside or over the cabinet and for what lies beneath: the one that is open has the screen reader
 * and answers the Back button.
 */
export const useAside = (isOpen: boolean, onClose: () => void) => {
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (!isOpen) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      close();
      return true;
    });
    return () => subscription.remove();
  }, [isOpen]);
  return {
    aside: { accessibilityViewIsModal: true, onAccessibilityEscape: onClose },
    beneath: { 'aria-hidden': isOpen },
  };
};
