import { type KeyboardEvent, useLayoutEffect, useRef } from 'react';

/**
 * Props for what opens beside or over the cabinet and for what lies beneath: the one that is open takes the keyboard,
 * closes by Escape and then gives the focus back.
 */
export const useAside = (isOpen: boolean, onClose: () => void) => {
  const aside = useRef<HTMLDivElement>(null);
  const beneath = useRef<HTMLDivElement>(null);
  const opener = useRef<Element>(null);

  // Not in a clean-up: React puts the focus back to where it was before those.
  useLayoutEffect(() => {
    const { activeElement, body } = document;
    if (beneath.current) beneath.current.inert = isOpen;
    if (isOpen) {
      opener.current = activeElement;
      aside.current?.focus({ preventScroll: true });
      return;
    }
    const isFree = activeElement === body || beneath.current?.parentElement?.contains(activeElement);
    if (isFree && opener.current instanceof HTMLElement) opener.current.focus({ preventScroll: true });
    opener.current = null;
  }, [isOpen]);

  const closeByEscape = (event: KeyboardEvent) => {
    if (event.key !== 'Escape') return;
    event.stopPropagation();
    onClose();
  };
  return { aside: { ref: aside, tabIndex: -1, onKeyDown: closeByEscape }, beneath: { ref: beneath } };
};
