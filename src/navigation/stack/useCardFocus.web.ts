import { type Ref, useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

/**
 * Keyboard and screen reader stay on the card on top: a new one takes the focus, and gives it back to where it was when
 * it leaves.
 */
export const useCardFocus = (isOnTop: boolean, isFirst: boolean): Ref<View> | undefined => {
  const card = useRef<View>(null);
  const lastFocused = useRef<Element | null>(null);
  const mayTakeFocus = useRef(!isFirst);

  useLayoutEffect(() => {
    const element = card.current as unknown as HTMLElement | null;
    if (!element) return;
    if (!isOnTop) {
      lastFocused.current = element.contains(document.activeElement) ? document.activeElement : null;
      element.inert = true;
      return;
    }
    element.inert = false;
    if (lastFocused.current instanceof HTMLElement) lastFocused.current.focus();
    else if (mayTakeFocus.current && !element.contains(document.activeElement)) {
      element.tabIndex = -1;
      element.style.outline = 'none';
      element.focus({ preventScroll: true });
    }
    mayTakeFocus.current = true;
  }, [isOnTop]);

  return card;
};
