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

/** The browser's own dialog lies over everything, takes the keyboard too, and gives the focus back where it was. */
export const Cover = ({ name, children }: CoverProps) => {
  const dialog = useRef<HTMLDialogElement>(null);
  useLayoutEffect(() => {
    const element = dialog.current;
    element?.showModal();
    return () => element?.close();
  }, []);
  return (
    <dialog
      ref={dialog}
      aria-label={name}
      style={style}
      onKeyDown={(event) => {
        if (event.key === 'Escape') event.preventDefault();
      }}
    >
      {children}
    </dialog>
  );
};
