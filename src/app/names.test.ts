import { expect, it } from 'vitest';
import { nameMatches } from './names';

it.each([
  ['Фёдор Орлов', 'Федор', true],
  ['Федор Орлов', 'фёд', true],
  ['Сергей', 'Сергей ', true],
  ['Мария  Королёва', 'Мария Королёва', true],
  ['Ростов-на-Дону', 'ростов на дону', true],
  ['Андрей', '', true],
  ['Андрей', 'Андреи', false],
])('%j is found by %j: %s', (name, typed, isFound) => {
  expect(nameMatches(name, typed)).toBe(isFound);
});
