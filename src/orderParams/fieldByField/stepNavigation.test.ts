/*
 * Runs the step functions over the first, a middle and the last step of five, and over a form of
 * one step, where both moves stay at 0 and neither button shows.
 */
import { expect, it } from 'vitest';
import {
  getNextButtonVisibility,
  getNextIndexOfOrderParamsField,
  getPrevButtonVisibility,
  getPrevIndexOfOrderParamsField,
} from './stepNavigation';

it.each([
  { index: 0, length: 5, next: 1, previous: 0, showsNext: true, showsPrevious: false },
  { index: 3, length: 5, next: 4, previous: 2, showsNext: true, showsPrevious: true },
  { index: 4, length: 5, next: 4, previous: 3, showsNext: false, showsPrevious: true },
  { index: 0, length: 1, next: 0, previous: 0, showsNext: false, showsPrevious: false },
])('step $index of $length', ({ index, length, next, previous, showsNext, showsPrevious }) => {
  const step = { indexOfOrderParamsCurrentField: index, orderParamsFieldsRoadmapLength: length };
  expect(getNextIndexOfOrderParamsField(index, length)).toBe(next);
  expect(getPrevIndexOfOrderParamsField(index)).toBe(previous);
  expect(getNextButtonVisibility({ ...step, currentFieldIsValid: true })).toBe(showsNext);
  // An invalid field hides the next button on any step, whereas the previous button does not
  // depend on validity.
  expect(getNextButtonVisibility({ ...step, currentFieldIsValid: false })).toBe(false);
  expect(getPrevButtonVisibility(step)).toBe(showsPrevious);
});
