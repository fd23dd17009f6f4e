import { expect, it } from 'vitest';
import { getSubArrayBySize } from './listPages';

it.each([
  { length: 33, pages: [16, 16, 1] },
  { length: 32, pages: [16, 16] },
  { length: 0, pages: [] },
])('cuts $length ids into pages of $pages', ({ length, pages }) => {
  const ids = Array.from({ length }, (_, index) => index);
  const subArrays = getSubArrayBySize({ array: ids, size: 16 });
  expect(subArrays.map((page) => page.length)).toEqual(pages);
  expect(subArrays.flat()).toEqual(ids);
});
