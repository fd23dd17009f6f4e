/*
 * Checks the search on plain data: case is ignored, and a match may lie in the middle of a title.
 */
import { expect, test } from 'vitest';
import { filterData, filterSections, titleContains, titleOf } from './filter';

const match = titleContains(titleOf);
const cities = [{ title: 'Москва' }, { title: 'Казань' }, { title: 'Астрахань' }];
const sections = [
  { title: 'Столицы', data: cities.slice(0, 1), isOpen: true },
  { title: 'На Волге', data: cities.slice(1), isOpen: true },
  { title: 'Пустая', data: [] },
];

test.each([
  ['', cities],
  ['АНЬ', cities.slice(1)],
  ['аз', [{ title: 'Казань' }]],
  ['ё', []],
])('%j leaves the items whose title contains it, in any case', (term, left) => {
  expect(filterData(cities, term, match)).toEqual(left);
});

test('a term drops sections without a match and reduces the others; none leaves all as they are', () => {
  // `isOpen` is missing from the result because a filtered section is built anew from its title
  // and data.
  expect(filterSections(sections, 'каз', match)).toEqual([{ title: 'На Волге', data: [{ title: 'Казань' }] }]);
  // `toBe` demands the very same array, so the empty section and the extra fields survive.
  expect(filterSections(sections, '', match)).toBe(sections);
});
