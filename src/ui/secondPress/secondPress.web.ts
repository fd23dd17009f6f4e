import type { GestureResponderEvent } from 'react-native';
import { MOMENT, REACH } from './rule';

/** Lies for a moment over the place that was pressed last. A journey that presses there waits for it by itself. */
const createCover = () => {
  const cover = document.createElement('div');
  cover.dataset.cover = '';
  Object.assign(cover.style, {
    position: 'fixed',
    zIndex: 2 ** 31 - 1,
    padding: `${REACH}px`,
    margin: `${-REACH}px`,
    borderRadius: '50%',
  });
  // The focus stays where it is.
  cover.addEventListener('mousedown', (event) => event.preventDefault());
  // Who turns the wheel means what has appeared. Otherwise the browser would hold on to the cover while the wheel turns.
  const giveWay = (event: WheelEvent) => {
    event.preventDefault();
    cover.remove();
  };
  cover.addEventListener('wheel', giveWay, { passive: false });
  return cover;
};

let cover: HTMLElement | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;
let lastPress: PointerEvent | undefined;
let isSecond = false;
/** The mouse is pressed and not yet released. */
let isHeld = false;

const note = (press: PointerEvent) => {
  isHeld = press.pointerType !== 'touch';
  isSecond =
    !!lastPress &&
    !!cover?.isConnected &&
    Math.hypot(press.clientX - lastPress.clientX, press.clientY - lastPress.clientY) < REACH;
  if (isSecond) return;
  lastPress = press;
  cover?.remove();
};

/** A finger reaches through the cover, since it may scroll what has appeared. It only presses nothing there. */
const holdFinger = (event: TouchEvent) => {
  if (!isSecond) return;
  event.stopPropagation();
  if (event.type === 'touchend' && event.cancelable) event.preventDefault();
};

// Slices load the kit too, and are tested without a browser.
globalThis.addEventListener?.('pointerdown', note, true);
for (const end of ['pointerup', 'pointercancel']) {
  globalThis.addEventListener?.(
    end,
    () => {
      isHeld = false;
    },
    true,
  );
}
for (const type of ['touchstart', 'touchmove', 'touchend', 'touchcancel'] as const) {
  globalThis.addEventListener?.(type, holdFinger, { capture: true, passive: type !== 'touchend' });
}

/** What lies under the finger has just changed: for a moment that place takes no press. */
export const ignoreSecondPress = () => {
  // A press that is under way would end on the cover, and be no press of anything.
  if (!lastPress || isHeld) return;
  cover ??= createCover();
  const { clientX, clientY, pointerType } = lastPress;
  Object.assign(cover.style, {
    left: `${clientX}px`,
    top: `${clientY}px`,
    pointerEvents: pointerType === 'touch' ? 'none' : 'auto',
  });
  document.body.append(cover);
  clearTimeout(timer);
  timer = setTimeout(() => cover?.remove(), MOMENT);
};

/** The cover takes them. */
export const isSecondPress = (_press: GestureResponderEvent) => false;
