import { expect, it } from 'vitest';
import { toRating } from '../../../../../sandbox/views/rating';
import { world } from '../../../../../showroom/samples';
import { Palette } from '../../../../app/theme';
import { getRatingColorAndDescription, toFixed } from './verdict';

it.each([
  [9.99, 'низкий', Palette.Danger()],
  [10, 'средний', Palette.Warning()],
  [21, 'высокий', Palette.Success()],
])('a rating of %d is %s', (totalRating, ratingDescription, ratingColor) => {
  const [teacher] = world.teachers;
  const rating = teacher && { ...toRating(world, teacher), totalRating, mediumValue: 10, goodValue: 21 };
  expect(rating && getRatingColorAndDescription(rating)).toEqual({ ratingColor, ratingDescription });
});

it.each([
  [4.567, 1, '4.6'],
  [100.04, 1, '100'],
  [3.25, 1, '3.25'],
  [10000, 1, '10000'],
  [1.23456, 2, '1.23'],
])('%d with %d decimals is written %s', (value, decimals, text) => expect(toFixed(value, decimals)).toBe(text));
