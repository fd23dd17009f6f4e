/*
 * Checks getNumEnding form by form: all numbers of a row must take the same one, including 11 to
 * 19, negatives, fractions and NaN.
 */
import { expect, it } from 'vitest';
import { getNumEnding } from './numEnding';

it.each([
  { form: 'час', numbers: [1, 21, 31, 101, 1001, -1] },
  { form: 'часа', numbers: [2, 3, 4, 22, 104, -4] },
  { form: 'часов', numbers: [0, 5, 11, 12, 14, 19, 20, 111, 114, 1012, -11, 1.5, 2.5, 21.5, Number.NaN] },
])('says "$form" after $numbers', ({ form, numbers }) => {
  const forms = numbers.map((number) => getNumEnding(number, ['час', 'часа', 'часов']));
  expect(forms).toEqual(numbers.map(() => form));
});
