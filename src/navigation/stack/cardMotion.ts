import { Palette } from '../../app/theme';
import type { AnimatedStyle } from '../../ui/motion';
import type { CabinetStackOptions, Frame } from './options';

export const CARD_DURATION = 250;

const shifted = (percent: number) => ({ transform: [{ translateX: `${percent}%` as const }] });

const FROM_RIGHT = { from: shifted(100), to: shifted(0) };
const TO_RIGHT = { from: shifted(0), to: shifted(100) };

const FADE_FROM_RIGHT = {
  '0%': { opacity: 0, ...shifted(100) },
  '60%': { opacity: 0, ...shifted(40) },
  '100%': { opacity: 1, ...shifted(0) },
};
const FADE_TO_RIGHT = {
  '0%': { opacity: 1, ...shifted(0) },
  '40%': { opacity: 0, ...shifted(40) },
  '100%': { opacity: 0, ...shifted(100) },
};

const FADE_IN = { from: { opacity: 0 }, to: { opacity: 1 } };
const FADE_OUT = { from: { opacity: 1 }, to: { opacity: 0 } };

const VEIL: object = {
  backgroundColor: Palette.White(0.3),
  backdropFilter: 'blur(6px)',
  WebkitBackdropFilter: 'blur(6px)',
};

const timed = (enter: AnimatedStyle['animationName'], exit: AnimatedStyle['animationName'], isLeaving: boolean) => ({
  animationName: isLeaving ? exit : enter,
  animationDuration: CARD_DURATION,
  animationTimingFunction: 'ease-out' as const,
});

/** How a card comes and goes: roots fade, narrow windows slide, wide ones slide and fade. */
export const getCardMotion = (options: CabinetStackOptions, frame: Frame, isLeaving: boolean): AnimatedStyle => {
  if (options.rootScreen) return timed(FADE_IN, FADE_OUT, isLeaving);
  return frame.mobile ? timed(FROM_RIGHT, TO_RIGHT, isLeaving) : timed(FADE_FROM_RIGHT, FADE_TO_RIGHT, isLeaving);
};

/** What lies between a card in a column and the cabinet beneath it. Browsers also blur the cabinet. */
export const getVeil = (isLeaving: boolean): AnimatedStyle => ({
  ...VEIL,
  ...timed(FADE_IN, FADE_OUT, isLeaving),
});
