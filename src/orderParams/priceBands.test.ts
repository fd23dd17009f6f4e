/*
 * Checks where each price band begins and ends for several areas, and which area the older form
 * falls back on. Every price is run through all four band tests at once, so an overlap or a gap
 * between bands would show.
 */
import { expect, it } from 'vitest';
import { MOSCOW_AREA_ID, SPB_AREA_ID } from './constants';
import {
  getPriceForLessonByArea,
  getSetOfPrices,
  isFirstSetOfPrices,
  isFourSetOfPrices,
  isSecondSetOfPrices,
  isThirdSetOfPrices,
} from './priceBands';

const BANDS = {
  first: isFirstSetOfPrices,
  second: isSecondSetOfPrices,
  third: isThirdSetOfPrices,
  four: isFourSetOfPrices,
};

// Keys are upper prices, values the bands expected to hold. In Moscow 700 is the first band, 701
// already the second, and 699 belongs to none.
it.each([
  { areaId: MOSCOW_AREA_ID, prices: { 1: [], 699: [], 700: ['first'], 701: ['second'], 1500: ['second'] } },
  { areaId: MOSCOW_AREA_ID, prices: { 1501: ['third'], 2501: ['four'], 5000: ['four'], 5001: [] } },
  {
    areaId: SPB_AREA_ID,
    prices: { 500: ['first'], 700: ['second'], 1000: ['second'], 2000: ['third'], 2001: ['four'] },
  },
  { areaId: 7, prices: { 500: ['first'], 700: ['second'], 1000: ['third'], 1501: ['four'] } },
  { areaId: null, prices: { 900: ['second'], 901: ['third'] } },
])('the bands of area $areaId', ({ areaId, prices }) => {
  const setOfPrices = getSetOfPrices({ areaId });
  const getBands = (minPrice: number | null, maxPrice: number | null) =>
    Object.entries(BANDS)
      .filter(([, isBand]) => isBand({ minPrice, maxPrice, setOfPrices }))
      .map(([band]) => band);

  // Object keys are strings, so the price is turned back into a number before the comparison.
  for (const [maxPrice, bands] of Object.entries(prices)) expect(getBands(0, Number(maxPrice))).toEqual(bands);
  // A lower price other than 0, or a missing bound, fits no band.
  expect([getBands(100, 700), getBands(null, 700), getBands(0, null)]).toEqual([[], [], []]);
});

// A default parameter replaces undefined but not null, so null gets the general bands with 900
// instead of 1500.
it('takes the prices of Moscow when no area is named, but not for an area that is not chosen', () => {
  expect(getPriceForLessonByArea().secondPrice).toEqual({ min: 0, max: 1500 });
  expect(getPriceForLessonByArea(null).secondPrice).toEqual({ min: 0, max: 900 });
});
