import { type Ref, useLayoutEffect, useRef } from 'react';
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
    const mayTakeFocus = !isOpening.current;
    isOpening.current = false;
    const element = card.current as unknown as HTMLElement | null;
    if (!element) return;
    const { activeElement } = document;
    const hasFocus = element.contains(activeElement);
    if (!isOnTop) lastFocused.current = hasFocus && activeElement instanceof HTMLElement ? activeElement : null;
    element.inert = !isOnTop;
    if (!isOnTop || hasFocus) return;
    if (lastFocused.current?.isConnected) lastFocused.current.focus();
    else if (mayTakeFocus) {
      element.tabIndex = -1;
      element.style.outline = 'none';
      element.focus({ preventScroll: true });
    }
  }, [isOnTop]);

  return card;
};
