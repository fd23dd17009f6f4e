/*
 * Checks the price bands in both directions: from a price to the flags of the bands it holds, and
 * from a press on a band to new flags and the price they make.
 */
import { expect, test } from 'vitest';
import { getChosenBands, getPriceOfBands, pressBand } from './priceBands';

const BANDS = [
  { priceFrom: 0, priceTo: 1000, resultsNum: 12 },
  { priceFrom: 1000, priceTo: 1500, resultsNum: 30 },
  { priceFrom: 1500, priceTo: 2500, resultsNum: 25 },
  { priceFrom: 2500, priceTo: null, resultsNum: 8 },
];

const toFlags = (chosen: string) => [...chosen].map((flag) => flag === '+');

// From 800 to 3000 the first band starts too low and the last has no end, so only the middle two
// are held.
test.each([
  [null, null, '----'],
  [null, 1500, '----'],
  [0, null, '++++'],
  [1500, null, '--++'],
  [1000, 2500, '-++-'],
  [800, 3000, '-++-'],
])('a price from %j to %j holds the bands %s', (minPrice, maxPrice, chosen) => {
  expect(getChosenBands(BANDS, { minPrice, maxPrice })).toEqual(toFlags(chosen));
});

// Pressing 3 beside a lone 1 also takes in 2.
test.each([
  ['----', 1, '-+--', 1000, 1500],
  ['-+--', 3, '-+++', 1000, null],
  ['-+++', 2, '--+-', 1500, 2500],
  ['--+-', 2, '----', null, null],
  ['-++-', 0, '+++-', 0, 2500],
  ['+++-', 2, '++--', 0, 1500],
])('of the bands %s a press on number %i leaves %s: from %j to %j', (before, index, after, minPrice, maxPrice) => {
  const chosen = pressBand(toFlags(before), index);
  expect(chosen).toEqual(toFlags(after));
  expect(getPriceOfBands(BANDS, chosen)).toEqual({ minPrice, maxPrice });
});
