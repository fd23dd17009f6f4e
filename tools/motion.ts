import { cdp } from 'vitest/browser';

/** Whether things move, or the browser tells of a person who wants less motion. */
export const setMotion = (moves: boolean) =>
  cdp().send('Emulation.setEmulatedMedia', {
    features: [{ name: 'prefers-reduced-motion', value: moves ? 'no-preference' : 'reduce' }],
  });
