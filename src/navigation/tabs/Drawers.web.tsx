import { type CSSProperties, type PointerEvent, useLayoutEffect, useRef } from 'react';
import { Palette } from '../../app/theme';
import { motionIsReduced } from '../../ui/motion/reducedMotion';
import {
  CLOSING_TIME,
  DRAWER_WIDTH,
  type DrawersProps,
  getDragged,
  getMainPlace,
  isClosedBy,
  OPEN,
  useDrawnSide,
} from './drawerRules';
import { useAside } from './useAside';

const column: CSSProperties = { display: 'flex', flexDirection: 'column' };
// Clipped, not hidden: a browser scrolls what is hidden when something in it gets the focus.
const frameStyle: CSSProperties = { ...column, position: 'relative', flex: 1, minHeight: 0, overflow: 'clip' };
const drawerStyle: CSSProperties = {
  ...column,
  position: 'absolute',
  top: 0,
  bottom: 0,
  width: `${DRAWER_WIDTH * 100}%`,
  outline: 'none',
};
const mainStyle: CSSProperties = {
  ...column,
  position: 'relative',
  flex: 1,
  minHeight: 0,
  overflow: 'clip',
  backgroundColor: Palette.White(),
};
const stripStyle: CSSProperties = {
  position: 'absolute',
  top: 0,
  bottom: 0,
  width: `${(1 - DRAWER_WIDTH) * 100}%`,
  border: 'none',
  background: 'none',
  touchAction: 'none',
};

/** The strip lies at the edge of the screen, where Safari would take the swipe for its own way back. */
const keepFromBrowser = (strip: HTMLElement | null) =>
  strip?.addEventListener('touchstart', (event) => event.preventDefault(), { passive: false });

/** As near as a curve comes to the spring that phones have. */
const springOut = '550ms cubic-bezier(0.3, 1.3, 0.5, 1)';
const slideBack = `${CLOSING_TIME}ms ease-out`;

/** A drawer on either side of the main view, which uncovers them by moving aside. */
export const Drawers = ({ open, drawers, onClose, children }: DrawersProps) => {
  const side = useDrawnSide(open);
  const { aside, beneath } = useAside(open !== undefined, onClose);
  const grip = useRef<number>(undefined);

  const place = (position: number, motion?: string) => {
    const { shift, scale, radius } = getMainPlace(position);
    const transition = motion && !motionIsReduced() ? motion : '0s';
    if (beneath.ref.current)
      Object.assign(beneath.ref.current.style, {
        transition: `transform ${transition}, border-radius ${transition}`,
        transform: position ? `translateX(${shift * 100}%) scale(${scale})` : 'none',
        borderRadius: `${radius}px`,
      });
    if (aside.ref.current)
      Object.assign(aside.ref.current.style, {
        transition: `opacity ${transition}`,
        opacity: Math.abs(position) / 100,
      });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: a drag moves the view by itself
  useLayoutEffect(() => place(open ? OPEN[open] : 0, open ? springOut : slideBack), [open]);

  const start = open ? OPEN[open] : 0;
  const travelOf = ({ clientX }: PointerEvent) => clientX - (grip.current ?? clientX);
  const dragging = {
    onPointerDown: (event: PointerEvent) => {
      if (!event.isPrimary || event.button !== 0) return;
      event.currentTarget.setPointerCapture(event.pointerId);
      grip.current = event.clientX;
    },
    onPointerMove: (event: PointerEvent) => {
      if (open && grip.current !== undefined) place(getDragged(start, travelOf(event)));
    },
    onPointerUp: (event: PointerEvent) => {
      if (!open || grip.current === undefined) return;
      if (isClosedBy(start, travelOf(event))) onClose();
      else place(start, springOut);
      grip.current = undefined;
    },
    onPointerCancel: () => {
      if (open) place(start, springOut);
      grip.current = undefined;
    },
  };

  return (
    <div style={{ ...frameStyle, backgroundColor: side && Palette.Primary() }}>
      {side && (
        <div {...aside} role="dialog" aria-label={drawers[side].title} style={{ ...drawerStyle, [side]: 0 }}>
          {drawers[side].content}
        </div>
      )}
      <div {...beneath} style={{ ...mainStyle, pointerEvents: side && 'none' }}>
        {children}
      </div>
      {side && (
        <button
          ref={keepFromBrowser}
          type="button"
          aria-label="Закрыть"
          data-focus-ring="control"
          onKeyDown={aside.onKeyDown}
          // Pointers have closed it by then; this is for the keyboard and screen readers.
          onClick={({ detail }) => detail === 0 && onClose()}
          {...dragging}
          style={{ ...stripStyle, [side === 'left' ? 'right' : 'left']: 0 }}
        />
      )}
    </div>
  );
};
