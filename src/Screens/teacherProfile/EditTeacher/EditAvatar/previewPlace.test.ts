import { expect, it } from 'vitest';
import { getPreviewPlace } from './previewPlace';

const box = { width: 100, height: 160 };

/** Where a point of the turned picture lies in the box. */
const find = (rotate: number) => {
  // Of a picture of 3000 x 2000 pixels; turned, it is 2000 x 3000.
  const crop = { x: 200, y: 400, width: 1000, height: 1600, rotate, originalWidth: 3000, originalHeight: 2000 };
  const { layer, picture } = getPreviewPlace(crop, box);
  const centre = {
    x: layer.left + picture.left + picture.width / 2,
    y: layer.top + picture.top + picture.height / 2,
  };
  return { centre, size: [picture.width, picture.height] };
};

it.each([
  ['upright', 0, { x: 130, y: 60 }],
  ['upside down', 180, { x: 130, y: 60 }],
  ['turned to the right', 90, { x: 80, y: 110 }],
  ['turned to the left', -90, { x: 80, y: 110 }],
])('the chosen part of a picture %s fills the box, undistorted', (_what, rotate, centre) => {
  expect(find(rotate)).toEqual({ centre, size: [300, 200] });
});
