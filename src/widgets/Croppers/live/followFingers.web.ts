import type { Gestures, Point } from './types';

/** Pixels of the wheel that zoom by the factor e. A trackpad's pinch comes as a wheel with the Ctrl key, in small steps. */
const WHEEL = 500;
const TRACKPAD = 100;

type Pointer = Pick<MouseEvent, 'clientX' | 'clientY'>;

const distanceOf = (fingers: ReadonlyMap<number, Pointer>) => {
  const [one, other] = [...fingers.values()];
  return one && other ? Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY) : 0;
};

/** Lets fingers, mouse and wheel change the value from now on; gives what ends it. */
export const followFingers = <Value>(
  area: HTMLElement,
  live: { value: Value },
  { grabs, onDrag, onPinch }: Gestures<Value>,
) => {
  const fingers = new Map<number, Pointer>();
  let drag: { start: Value; from: Point; pressed: Pointer } | undefined;
  let pinch: { start: Value; distance: number } | undefined;

  const press = (event: PointerEvent) => {
    if (event.button !== 0 || !(event.target instanceof Element)) return;
    const start = live.value;
    const { left, top } = area.getBoundingClientRect();
    const from = { x: event.clientX - left, y: event.clientY - top };
    if (grabs && !grabs(start, from)) return;
    // Captured by the pressed element, not by the area, so that the pointer keeps its look.
    event.target.setPointerCapture(event.pointerId);
    fingers.set(event.pointerId, event);
    drag = fingers.size === 1 ? { start, from, pressed: event } : undefined;
    if (fingers.size === 2) pinch = { start, distance: distanceOf(fingers) };
  };

  const move = (event: PointerEvent) => {
    if (!fingers.has(event.pointerId)) return;
    fingers.set(event.pointerId, event);
    if (drag) {
      const by = { x: event.clientX - drag.pressed.clientX, y: event.clientY - drag.pressed.clientY };
      live.value = onDrag(live.value, { ...drag, by });
    } else if (pinch?.distance) {
      const factor = distanceOf(fingers) / pinch.distance;
      if (onPinch) live.value = onPinch(live.value, { start: pinch.start, factor });
    }
  };

  const release = ({ pointerId }: PointerEvent) => {
    if (!fingers.delete(pointerId)) return;
    drag = undefined;
    pinch = undefined;
  };

  const turnWheel = (event: WheelEvent) => {
    if (!onPinch) return;
    event.preventDefault();
    const factor = Math.exp(-event.deltaY / (event.ctrlKey ? TRACKPAD : WHEEL));
    live.value = onPinch(live.value, { start: live.value, factor });
  };

  const listening = new AbortController();
  const { signal } = listening;
  area.addEventListener('pointerdown', press, { signal });
  area.addEventListener('pointermove', move, { signal });
  area.addEventListener('pointerup', release, { signal });
  area.addEventListener('pointercancel', release, { signal });
  // React's own listener could not keep the page from scrolling.
  area.addEventListener('wheel', turnWheel, { signal, passive: false });
  return () => listening.abort();
};
