/*
 * Turns pointer events into sideways travel while a drag lasts and into one release with its speed
 * at the end. A press is only noted; the drag becomes active when it has gone far enough sideways,
 * and `finish` reports active drags alone. The click that may follow a drag is swallowed, for
 * which `wasDragged` outlives the drag itself. The handlers returned must all be put on the same
 * element.
 */
import { type MouseEvent, type PointerEvent, useRef } from 'react';
import { DRAG_START, type Release, VERTICAL_LEAD } from './rules';

type Moment = { x: number; y: number; time: number };
type Drag = { start: Moment; recent: Moment[]; isActive: boolean; isVertical: boolean };

/** The speed at release is that of the last moments, so that a drag that has stopped is no flick. */
const RECENT = 80;

/**
 * Measured from the oldest moment still recent: from 200 to 150 within 50 ms is -1000 points a
 * second. After a rest longer than `RECENT` no moment is left, and the speed is 0.
 */
const velocityOf = ({ recent }: Drag, now: Moment) => {
  const from = recent.find(({ time }) => now.time - time <= RECENT);
  return from && now.time > from.time ? ((now.x - from.x) / (now.time - from.time)) * 1000 : 0;
};

/** Sideways drags by finger, pen or mouse. Up and down a finger scrolls the page, which cancels the drag. */
export const useDrag = ({
  onMove,
  onRelease,
}: {
  onMove: (travel: number) => void;
  onRelease: (release: Release) => void;
}) => {
  const drag = useRef<Drag>(undefined);
  const wasDragged = useRef(false);

  const finish = (release: (drag: Drag) => Release) => {
    const finished = drag.current;
    // Cleared before the report, so moves that come after the release find no drag.
    drag.current = undefined;
    if (!finished?.isActive) return;
    wasDragged.current = true;
    onRelease(release(finished));
  };
  const momentOf = ({ clientX, clientY, timeStamp }: PointerEvent) => ({ x: clientX, y: clientY, time: timeStamp });

  return {
    onPointerDown: (event: PointerEvent) => {
      // A drag may end without a click; the next press must not lose its own because of that.
      wasDragged.current = false;
      const isTyping = event.target instanceof Element && event.target.closest('input, textarea');
      if (!event.isPrimary || event.button !== 0 || isTyping) return;
      const start = momentOf(event);
      drag.current = { start, recent: [start], isActive: false, isVertical: false };
    },
    onPointerMove: (event: PointerEvent) => {
      const current = drag.current;
      if (!current) return;
      const now = momentOf(event);
      // Old moments are dropped with each move, so the list stays short however long the drag.
      current.recent = [...current.recent.filter(({ time }) => now.time - time <= RECENT), now];
      const across = now.x - current.start.x;
      const along = Math.abs(now.y - current.start.y);
      if (!current.isActive) {
        if (Math.abs(across) <= DRAG_START) return;
        current.isActive = true;
        // Capture keeps the moves coming when the pointer leaves the element. It waits until the
        // drag is certain, so a plain press goes to what was pressed.
        event.currentTarget.setPointerCapture(event.pointerId);
      }
      // Holds until the drag ends: turning sideways again does not move the pages.
      if (along - Math.abs(across) >= VERTICAL_LEAD) current.isVertical = true;
      if (!current.isVertical && along < Math.abs(across)) onMove(across);
    },
    onPointerUp: (event: PointerEvent) => {
      const now = momentOf(event);
      finish((current) => ({ travel: now.x - current.start.x, velocity: velocityOf(current, now) }));
    },
    // No travel and no speed lead to no step, so a cancelled drag brings the page back.
    onPointerCancel: () => finish(() => ({ travel: 0, velocity: 0 })),
    /** A drag that ends over a button has not pressed it. */
    onClickCapture: (event: MouseEvent) => {
      // The capture phase comes before the handlers of the buttons inside, so they do not see this
      // click.
      if (!wasDragged.current) return;
      wasDragged.current = false;
      event.preventDefault();
      event.stopPropagation();
    },
  };
};
