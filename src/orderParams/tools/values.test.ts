import { expect, it } from 'vitest';
import { isLoadingStateFromExternalStorage, valueIsArrayAndHasLength, valueIsString, valueIsValidDate } from './values';

it.each([
  { value: [], length: undefined, passes: false },
  { value: [], length: 0, passes: true },
  { value: [1, 2], length: undefined, passes: true },
  { value: [1, 2], length: 3, passes: false },
  { value: [1, 2], length: '3', passes: true },
  { value: 'ab', length: 2, passes: false },
  { value: null, length: 0, passes: false },
])('$value is a list of length $length: $passes', ({ value, length, passes }) => {
  expect(valueIsArrayAndHasLength(value, length)).toBe(passes);
});

it('takes neither an empty text nor a list for a text, and only a valid date for a date', () => {
  expect(['а', '', ['а'], 1, null].map(valueIsString)).toEqual([true, false, false, false, false]);
  expect([new Date('2026-09-01'), new Date('скоро'), '2026-09-01', 0].map(valueIsValidDate)).toEqual([
    true,
    false,
    false,
    false,
  ]);
});

it('waits for flags that are not exactly true', () => {
  expect([[], [true, true], [true, 1]].map(isLoadingStateFromExternalStorage)).toEqual([true, true, false]);
});
