import { type KeyboardEvent, useLayoutEffect, useRef } from 'react';

/**
 * Props for what opens beside or over the cabinet and for what lies beneath: the one that is open takes the keyboard,
 * closes by Escape and then gives the focus back.
 */
export const useAside = (isOpen: boolean, onClose: () => void) => {
  const aside = useRef<HTMLDivElement>(null);
  const beneath = useRef<HTMLDivElement>(null);

  useLayoutEffect(() => {
    const [opened, covered, opener] = [aside.current, beneath.current, document.activeElement];
    if (!isOpen || !opened || !covered) return;
    covered.inert = true;
    opened.focus({ preventScroll: true });
    return () => {
      covered.inert = false;
      const { activeElement, body } = document;
      const isForgotten = !activeElement || activeElement === body || opened.contains(activeElement);
      if (isForgotten && opener instanceof HTMLElement) opener.focus({ preventScroll: true });
    };
  }, [isOpen]);

  const closeByEscape = (event: KeyboardEvent) => {
    if (event.key !== 'Escape') return;
    event.stopPropagation();
    onClose();
  };
  return { aside: { ref: aside, tabIndex: -1, onKeyDown: closeByEscape }, beneath: { ref: beneath } };
};
