import { type KeyboardEvent, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { onBackGesture } from '../../ui/Modal/backGesture';

/**
 * Props for what opens beside or over the cabinet and for what lies beneath: the one that is open takes the keyboard,
 * closes by Escape or the back gesture and then gives the focus back.
 */
export const useAside = (isOpen: boolean, onClose: () => void) => {
  const aside = useRef<HTMLDivElement>(null);
  const beneath = useRef<HTMLDivElement>(null);
  const opener = useRef<Element>(null);

  // Closing comes first: when the window changes its width, the panel hands over to the drawer, or the other way round.
  // It is no clean-up: React puts the focus back to where it was before those.
  useLayoutEffect(() => {
    if (isOpen) return;
    const { activeElement, body } = document;
    if (beneath.current) beneath.current.inert = false;
    const isFree = activeElement === body || beneath.current?.parentElement?.contains(activeElement);
    if (isFree && opener.current instanceof HTMLElement) opener.current.focus({ preventScroll: true });
    opener.current = null;
  }, [isOpen]);

  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (!isOpen) return;
    opener.current = document.activeElement;
    if (beneath.current) beneath.current.inert = true;
    aside.current?.focus({ preventScroll: true });
    return onBackGesture(() => close());
  }, [isOpen]);

  const closeByEscape = (event: KeyboardEvent) => {
    if (event.key !== 'Escape') return;
    event.preventDefault();
    event.stopPropagation();
    onClose();
  };
  return { aside: { ref: aside, tabIndex: -1, onKeyDown: closeByEscape }, beneath: { ref: beneath } };
};
