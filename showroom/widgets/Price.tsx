/*
 * Draws Price from the value and the change callback that Kept hands over, with and without an
 * upper threshold.
 */
import { Price } from '../../src/widgets';
import { Kept, type States } from '../exhibit';

const price = (from: { minPrice: number; maxPrice: number }, maxThreshold?: number) => (
  <Kept from={from}>{(value, change) => <Price price={value} maxThreshold={maxThreshold} onChange={change} />}</Kept>
);

export const states: States = {
  'any price': price({ minPrice: 0, maxPrice: 10000 }),
  'up to 20000': price({ minPrice: 1500, maxPrice: 12500 }, 20000),
};
