import type { CSSProperties, ReactNode } from 'react';
import { createPortal } from 'react-dom';

const style: CSSProperties = {
  position: 'fixed',
  zIndex: 1,
  top: 'env(safe-area-inset-top)',
  left: 0,
  right: 0,
  pointerEvents: 'none',
};

/** The top of the window, over dialogs too: they often stay open while a toast tells how their work went. */
export const ToastLayer = ({ children }: { children: ReactNode }) =>
  createPortal(
    <div aria-live="polite" style={style}>
      {children}
    </div>,
    document.body,
  );
