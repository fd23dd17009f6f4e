/*
 * Shows the slider with one handle and with two.
 */
import { Slider } from '../../src/ui';
import { Kept, type States } from '../exhibit';

/**
 * The length of the array decides which: [1500] is one value, [1500, 3000] a range.
 */
const slider = (from: readonly number[]) => (
  <Kept from={from}>
    {(values, change) => <Slider min={500} max={5000} step={100} values={values} onValuesChange={change} />}
  </Kept>
);

export const size = { height: 70 };

export const states: States = { 'one value': slider([1500]), 'a range': slider([1500, 3000]) };
