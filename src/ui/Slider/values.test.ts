/*
 * Checks the arithmetic of the slider's markers without drawing anything: rounding to steps,
 * limits set by the scale and by neighbours, and the choice of a marker for a press.
 */
import { expect, test } from 'vitest';
import { moveMarker, nearestMarker } from './values';

/**
 * The end lies off the steps: from 500 by hundreds the last one is 3000, yet 3050 can be reached.
 */
const prices = { min: 500, max: 3050, step: 100, allowOverlap: false };

test.each([
  { values: [1000], marker: 0, wanted: 1260, moved: [1300], why: 'to the nearest step' },
  { values: [1000], marker: 0, wanted: -5, moved: [500], why: 'not below the scale' },
  { values: [1000], marker: 0, wanted: 9000, moved: [3050], why: 'to the end, though no step leads there' },
  { values: [1000, 2000], marker: 0, wanted: 2500, moved: [1900, 2000], why: 'one step before the next marker' },
  { values: [1000, 2000], marker: 1, wanted: 600, moved: [1000, 1100], why: 'one step after the marker before' },
])('moves a marker $why', ({ values, marker, wanted, moved }) => {
  expect(moveMarker(values, marker, wanted, prices)).toEqual(moved);
});

// Three steps of 0.1 make 0.30000000000000004 in binary fractions, hence the exact 0.3 expected
// here.
test('markers meet where they may, and fractions stay exact', () => {
  const scale = { min: 0, max: 1, step: 0.1, allowOverlap: true };
  expect(moveMarker([0.1, 0.7], 0, 0.9, scale)).toEqual([0.7, 0.7]);
  expect(moveMarker([0.1], 0, 0.29, scale)).toEqual([0.3]);
});

// At 7 the second marker wins the tie, because the first could not pass it; at 3 the first one
// stays chosen.
test('a press beside two markers in one place takes the one that can follow', () => {
  expect(nearestMarker([5, 5], 7)).toBe(1);
  expect(nearestMarker([5, 5], 3)).toBe(0);
  expect(nearestMarker([2, 8], 6)).toBe(1);
});
