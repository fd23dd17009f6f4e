import { type Ref, useEffect, useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

/**
 * Keyboard and screen reader stay on the card on top: a new one takes the focus, and gives it back to where it was when
 * it leaves. Only what the page opens with leaves the focus alone.
 */
export const useCardFocus = (isOnTop: boolean, isFirst: boolean): Ref<View> | undefined => {
  const card = useRef<View>(null);
  const lastFocused = useRef<HTMLElement>(null);
  const isOpening = useRef(isFirst);

  useLayoutEffect(() => {
    const element = card.current as unknown as HTMLElement | null;
    if (!element) return;
    const { activeElement } = document;
    if (!isOnTop && activeElement instanceof HTMLElement) {
      lastFocused.current = element.contains(activeElement) ? activeElement : null;
    }
    element.inert = !isOnTop;
  }, [isOnTop]);

  // Later: until then a dialog that closes holds the focus.
  useEffect(() => {
    const mayTakeFocus = !isOpening.current;
    isOpening.current = false;
    const element = card.current as unknown as HTMLElement | null;
    if (!isOnTop || !element || element.contains(document.activeElement)) return;
    if (lastFocused.current?.isConnected) lastFocused.current.focus();
    else if (mayTakeFocus) {
      element.tabIndex = -1;
      element.style.outline = 'none';
      element.focus({ preventScroll: true });
    }
  }, [isOnTop]);

  return card;
};
