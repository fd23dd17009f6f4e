import { type Ref, useEffect, useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

const isElement = (node: Element | null): node is HTMLElement => node instanceof HTMLElement;

/** The element, then what is nearest to it: it may be gone when the focus comes back. */
const withSurroundings = (element: HTMLElement, card: HTMLElement) => {
  const found: HTMLElement[] = [];
  for (let place = element; place !== card && place.parentElement; place = place.parentElement)
    found.push(...[place, place.nextElementSibling, place.previousElementSibling].filter(isElement));
  return found;
};

/** Gives false where that can't be: the element has gone, or is disabled. */
const takeFocus = (element: HTMLElement) => {
  if (element.tabIndex < 0 && !element.hasAttribute('tabindex')) {
    element.tabIndex = -1;
    element.style.outline = 'none';
  }
  // A list stays where it was left, though the row that was pressed may be cut off there.
  element.focus({ preventScroll: true });
  if (element !== document.activeElement) return false;
  // Whoever goes by keyboard has to see where he is. What stands in place of a row that has gone may be out of sight.
  if (element.tabIndex >= 0 && element.matches(':focus-visible')) element.scrollIntoView({ block: 'nearest' });
  return true;
};

/**
 * Keyboard and screen reader stay on the card on top: a new one takes the focus, and gives it back to where it was when
 * it leaves. Only what the page opens with leaves the focus alone.
 */
export const useCardFocus = (isOnTop: boolean, isFirst: boolean): Ref<View> | undefined => {
  const card = useRef<View>(null);
  const lastFocused = useRef<HTMLElement[]>([]);
  const isOpening = useRef(isFirst);

  useLayoutEffect(() => {
    const element = card.current as unknown as HTMLElement | null;
    if (!element) return;
    const { activeElement } = document;
    if (!isOnTop && isElement(activeElement)) {
      lastFocused.current = element.contains(activeElement) ? withSurroundings(activeElement, element) : [];
    }
    element.inert = !isOnTop;
  }, [isOnTop]);

  // Later: until then a dialog that closes holds the focus.
  useEffect(() => {
    const mayTakeFocus = !isOpening.current;
    isOpening.current = false;
    const element = card.current as unknown as HTMLElement | null;
    if (!isOnTop || !element || element.contains(document.activeElement)) return;
    if (!lastFocused.current.some(takeFocus) && mayTakeFocus) takeFocus(element);
  }, [isOnTop]);

  return card;
};
