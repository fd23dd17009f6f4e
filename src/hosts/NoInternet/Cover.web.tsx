import { type CSSProperties, useLayoutEffect, useRef } from 'react';
import { Palette } from '../../app/theme';
import type { CoverProps } from './Cover.types';

const style: CSSProperties = {
  alignItems: 'center',
  backgroundColor: Palette.White(),
  border: 'none',
  boxSizing: 'border-box',
  display: 'flex',
  flexDirection: 'column',
  height: '100%',
  justifyContent: 'center',
  maxHeight: 'none',
  maxWidth: 'none',
  outline: 'none',
  width: '100%',
};

/** Heard before anything else on the page: what lies beneath would close by the key too. */
const ignoreEscape = (event: KeyboardEvent) => {
  if (event.key !== 'Escape') return;
  event.preventDefault();
  event.stopPropagation();
};

/** The browser's own dialog lies over everything, takes the keyboard too, and gives the focus back where it was. */
export const Cover = ({ name, children }: CoverProps) => {
  const dialog = useRef<HTMLDialogElement>(null);
  useLayoutEffect(() => {
    const element = dialog.current;
    element?.showModal();
    window.addEventListener('keydown', ignoreEscape, true);
    return () => {
      window.removeEventListener('keydown', ignoreEscape, true);
      element?.close();
    };
  }, []);
  return (
    // A phone's back gesture closes it whatever one does; it comes back at once.
    <dialog ref={dialog} aria-label={name} style={style} onClose={() => dialog.current?.showModal()}>
      {children}
    </dialog>
  );
};
