/*
 * Checks fitInto on a table of sizes written as "width x height", for each way of resizing and for
 * a side of 0.
 */
import { expect, it } from 'vitest';
import { fitInto, type ResizeBy } from './fitInto';

const size = (written: string) => {
  const [width = 0, height = 0] = written.split('x').map(Number);
  return { width, height };
};

// In the first row the place's proportion 1 is below the picture's 2, so the width decides: 300 /
// 2 = 150. An undefined result is compared as it is.
it.each<[place: string, picture: string, resizeBy: ResizeBy, fitted: string | undefined]>([
  ['300x300', '600x300', 'auto', '300x150'],
  ['300x300', '300x600', 'auto', '150x300'],
  ['300x150', '600x300', 'auto', '300x150'],
  ['300x300', '300x600', 'width', '300x600'],
  ['300x300', '600x300', 'height', '600x300'],
  ['0x300', '600x300', 'width', undefined],
  ['300x0', '600x300', 'height', undefined],
])('into %s a picture of %s by "%s" fits as %s', (place, picture, resizeBy, fitted) =>
  expect(fitInto(size(place), size(picture), resizeBy)).toEqual(fitted && size(fitted)),
);
