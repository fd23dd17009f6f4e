import type { GestureResponderEvent } from 'react-native';
import { MOMENT, REACH } from './rule';

/** Lies for a moment over the place that was pressed last. A journey that presses there waits for it by itself. */
const createCover = () => {
  const cover = document.createElement('div');
  cover.dataset.cover = '';
  Object.assign(cover.style, { position: 'fixed', zIndex: 2 ** 31 - 1, padding: `${REACH}px`, margin: `${-REACH}px` });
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

const note = (press: PointerEvent) => {
  if (press.target !== cover) lastPress = press;
};
// Slices load the kit too, and are tested without a browser.
globalThis.addEventListener?.('pointerdown', note, true);

/** What lies under the finger has just changed: for a moment that place takes no press. */
export const ignoreSecondPress = () => {
  if (!lastPress) return;
  cover ??= createCover();
  Object.assign(cover.style, { left: `${lastPress.clientX}px`, top: `${lastPress.clientY}px` });
  document.body.append(cover);
  clearTimeout(timer);
  timer = setTimeout(() => cover?.remove(), MOMENT);
};

/** The cover takes them. */
export const isSecondPress = (_press: GestureResponderEvent) => false;
