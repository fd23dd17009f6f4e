// Ready-made prices to choose from, by area.

import { MOSCOW_AREA_ID, SPB_AREA_ID } from './constants';

type PriceRange = {
  min: number;
  max: number;
};

/** Ready-made prices of a lesson in roubles. */
export type SetOfPrices = {
  first: PriceRange;
  second: PriceRange;
  third: PriceRange;
  four: PriceRange;
};

const upTo = (max: number): PriceRange => ({ min: 0, max });

export const getSetOfPrices = ({ areaId }: { areaId?: number | null }): SetOfPrices => {
  if (areaId === MOSCOW_AREA_ID) return { first: upTo(700), second: upTo(1500), third: upTo(2500), four: upTo(5000) };
  if (areaId === SPB_AREA_ID) return { first: upTo(500), second: upTo(1000), third: upTo(2000), four: upTo(5000) };
  return { first: upTo(500), second: upTo(900), third: upTo(1500), four: upTo(5000) };
};

/** The same bands under the names of an older form. */
export const getPriceForLessonByArea = (areaId: number | null = MOSCOW_AREA_ID) => {
  const { first, second, third, four } = getSetOfPrices({ areaId });
  return { firstPrice: first, secondPrice: second, thirdPrice: third, fourPrice: four };
};

type PriceInSet = {
  minPrice?: number | null;
  maxPrice?: number | null;
  setOfPrices: SetOfPrices;
};

/** Only the exact range is the first band; each of the others takes in all upper prices above the band before it. */
export const isFirstSetOfPrices = ({ minPrice, maxPrice, setOfPrices: { first } }: PriceInSet) =>
  minPrice === first.min && maxPrice === first.max;

const isBandAbove =
  (lower: keyof SetOfPrices, band: keyof SetOfPrices) =>
  ({ minPrice, maxPrice, setOfPrices }: PriceInSet) =>
    typeof maxPrice === 'number' &&
    minPrice === setOfPrices[band].min &&
    maxPrice > setOfPrices[lower].max &&
    maxPrice <= setOfPrices[band].max;

export const isSecondSetOfPrices = isBandAbove('first', 'second');
export const isThirdSetOfPrices = isBandAbove('second', 'third');
export const isFourSetOfPrices = isBandAbove('third', 'four');
