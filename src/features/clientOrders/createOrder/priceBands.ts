import type { PriceRange } from '../../../api';

/** What an hour may cost. Null at the end: any price; null at both: not told. */
export type Prices = { minPrice: number | null; maxPrice: number | null };

/** The ends of a price that is set freely. */
export const LOWEST_PRICE = 0;
export const HIGHEST_PRICE = 10000;

/** What the fields of a free price say. */
export const getShownPrice = ({ minPrice, maxPrice }: Prices): Prices =>
  minPrice === null ? { minPrice: LOWEST_PRICE, maxPrice: HIGHEST_PRICE } : { minPrice, maxPrice };

const isInBetween = (value: number, low: number, high: number) => low <= value && value <= high;

/** Which of the bands a price holds, one flag for each. */
export const getChosenBands = (bands: readonly PriceRange[], { minPrice, maxPrice }: Prices) =>
  bands.map(({ priceFrom, priceTo }) => {
    if (minPrice === null) return false;
    if (maxPrice === null) return minPrice === 0 || priceFrom >= minPrice;
    return priceTo !== null && isInBetween(priceFrom, minPrice, maxPrice) && isInBetween(priceTo, minPrice, maxPrice);
  });

/**
 * The flags after a press. Chosen bands are neighbours: an end of the run can be taken off, a band inside it stays alone,
 * and one beyond it brings along all that are between.
 */
export const pressBand = (chosen: readonly boolean[], index: number) => {
  const first = chosen.indexOf(true);
  const last = chosen.lastIndexOf(true);
  if (first === -1 || index === first || index === last) {
    return chosen.map((isChosen, other) => (other === index ? !isChosen : isChosen));
  }
  if (chosen[index]) return chosen.map((_, other) => other === index);
  const low = Math.min(last, index);
  const high = Math.max(last, index);
  return chosen.map((isChosen, other) => isChosen || isInBetween(other, low, high));
};

/** The price that the chosen bands make together. */
export const getPriceOfBands = (bands: readonly PriceRange[], chosen: readonly boolean[]): Prices => {
  const held = bands.filter((_, index) => chosen[index]);
  if (!held.length) return { minPrice: null, maxPrice: null };
  const ends = held.map(({ priceTo }) => priceTo ?? Number.POSITIVE_INFINITY);
  const end = Math.max(...ends);
  return {
    minPrice: Math.min(...held.map(({ priceFrom }) => priceFrom)),
    maxPrice: end === Number.POSITIVE_INFINITY ? null : end,
  };
};
