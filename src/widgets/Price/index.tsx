import { mdiCurrencyRub } from '@mdi/js';
import { NumbersRangeSelect } from './NumbersRangeSelect';

type PriceRange = { minPrice: number; maxPrice: number };

type PriceProps = {
  /** Where the range starts; a later change doesn't move it. */
  price: PriceRange;
  minThreshold?: number;
  maxThreshold?: number;
  onChange: (price: PriceRange) => void;
};

/** What a lesson may cost, in roubles. */
export const Price = ({ price, minThreshold = 0, maxThreshold = 10000, onChange }: PriceProps) => (
  <NumbersRangeSelect
    minimumValue={price.minPrice}
    maximumValue={price.maxPrice}
    min={minThreshold}
    max={maxThreshold}
    minInputLabel="от"
    maxInputLabel="до"
    minInputIcon={mdiCurrencyRub}
    maxInputIcon={mdiCurrencyRub}
    step={50}
    onChange={([minPrice, maxPrice]) => onChange({ minPrice, maxPrice })}
  />
);
