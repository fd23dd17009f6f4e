import type { Keyframes } from '../motion';

/** How far the menu is open at a share of the time: an elastic curve that swings a little past its end. */
const progressAt = (time: number) => 1 - Math.cos((time * Math.PI) / 2) ** 3 * Math.cos(time * Math.PI);

const within = (value: number) => Math.min(Math.max(value, 0), 1);

type Look = (progress: number) => { opacity: number; scale: number };

const keyframes = (look: Look, opens: boolean): Keyframes =>
  Object.fromEntries(
    Array.from({ length: 11 }, (_, step) => {
      const progress = progressAt(step / 10);
      const { opacity, scale } = look(opens ? progress : 1 - progress);
      return [`${step * 10}%`, { opacity: within(opacity), transform: [{ scale: Math.max(scale, 0) }] }];
    }),
  );

/** The button is gone after the first fifth of the opening; the panel comes into sight in the second half. */
const button: Look = (progress) => ({ opacity: 1 - progress * 5, scale: 1 - progress });
const panel: Look = (progress) => ({ opacity: progress * 2 - 1, scale: progress });

export const openingTime = 300;
export const closingTime = 400;

export const buttonMotion = { opening: keyframes(button, true), closing: keyframes(button, false) };
export const panelMotion = { opening: keyframes(panel, true), closing: keyframes(panel, false) };
