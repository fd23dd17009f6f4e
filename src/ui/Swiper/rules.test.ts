/*
 * Checks where a released drag leads, by distance, by speed and at both ends of the list. Travel
 * and step have opposite signs: a finger going left brings the next page.
 */
import { expect, test } from 'vitest';
import { stepAfter } from './rules';

test.each([
  { travel: -40, velocity: 0, step: 0, why: 'slow and short' },
  { travel: -100, velocity: 0, step: 1, why: 'a third of the page' },
  { travel: 100, velocity: -700, step: -1, why: 'a third of the page, whatever the last moment' },
  { travel: -35, velocity: -700, step: 1, why: 'a flick' },
  { travel: 35, velocity: 700, step: -1, why: 'a flick to the right' },
  { travel: -25, velocity: -700, step: 0, why: 'too short for a flick' },
  { travel: -35, velocity: 700, step: 0, why: 'flicked back' },
  { travel: -200, velocity: -700, index: 4, step: 0, why: 'nothing after the last page' },
  { travel: 200, velocity: 700, index: 0, step: 0, why: 'nothing before the first page' },
])('a drag by $travel at $velocity turns by $step: $why', ({ travel, velocity, step, index = 2 }) => {
  // With pages 300 wide, a third is 100. Five pages make 4 the last index, and the default of 2
  // has neighbours on both sides.
  expect(stepAfter({ travel, velocity }, { index, count: 5, pageWidth: 300 })).toBe(step);
});
