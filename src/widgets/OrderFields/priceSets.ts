import { MOSCOW_AREA_ID, SPB_AREA_ID } from '../../orderParams/constants';

type PriceSet = Readonly<{ min: number; max: number }>;
type Prices = { minPrice?: number | null; maxPrice?: number | null };
type Place = 'first' | 'second' | 'third' | 'fourth' | 'fifth' | 'sixth';

/** Ready ranges for the price of a lesson, the cheapest first. */
export type PriceSets = Readonly<Record<Place, PriceSet>>;

const upTo = (max: number): PriceSet => ({ min: 0, max });

const IN_CAPITALS: PriceSets = {
  first: upTo(1000),
  second: upTo(1200),
  third: upTo(1500),
  fourth: upTo(2000),
  fifth: upTo(2500),
  sixth: upTo(5000),
};

const ELSEWHERE: PriceSets = {
  first: upTo(700),
  second: upTo(1000),
  third: upTo(1200),
  fourth: upTo(1500),
  fifth: upTo(2000),
  sixth: upTo(2500),
};

export const getPriceSets = ({ areaId }: { areaId?: number | null }): PriceSets =>
  areaId === MOSCOW_AREA_ID || areaId === SPB_AREA_ID ? IN_CAPITALS : ELSEWHERE;

const isPriceSet =
  (place: Place) =>
  ({ minPrice, maxPrice, priceSets }: Prices & { priceSets: PriceSets }) =>
    minPrice === priceSets[place].min && maxPrice === priceSets[place].max;

export const isFirstPriceSet = isPriceSet('first');
export const isSecondPriceSet = isPriceSet('second');
export const isThirdPriceSet = isPriceSet('third');
export const isFourthPriceSet = isPriceSet('fourth');
export const isFifthPriceSet = isPriceSet('fifth');
export const isSixthPriceSet = isPriceSet('sixth');
