/*
 * Checks the arithmetic of both croppers without a screen. Each operation takes a crop and gives
 * back another, and the params functions turn a crop into pixels of the picture, which is what the
 * cases compare. Both groups open their crops in a place 400 wide, so drags in units can be
 * converted to pixels by hand.
 */
import { describe, expect, it } from 'vitest';
import {
  createFixedCrop,
  dragPicture,
  fixedCropParams,
  frameWithin,
  pinchPicture,
  turn,
  withFrame,
  withMinimum,
  zoom,
} from './fixedCrop';
import { createFreeCrop, dragRectangle, type FreeCrop, freeCropParams, turnFree } from './freeCrop';
import { normalizeAngle, type Size } from './turns';

const none = { width: 0, height: 0 };
const portrait = { width: 1000, height: 1600 };
const square = { width: 1, height: 1 };
const card = { width: 2, height: 3.2 };
/**
 * The same ratio as card and portrait, 0.625, so the minimum, the frame and the picture fit each
 * other exactly.
 */
const cardMinimum = { width: 650, height: 1040 };

// Angles end up above -180 and at most 180, so a half turn has just one name: -180 becomes 180,
// and -450 becomes -90.
it.each([
  [270, -90],
  [-180, 180],
  [360, 0],
  [-360, 0],
  [-450, -90],
  [540, 180],
])('an angle of %i degrees is %i', (angle, same) => expect(normalizeAngle(angle)).toBe(same));

describe('a picture under a frame', () => {
  const open = (picture: Size, proportions: Size, minimum = none) =>
    withMinimum(createFixedCrop(picture, frameWithin(400, proportions)), minimum);
  const original = { originalWidth: 1000, originalHeight: 1600 };

  it('begins with its middle, and again after a turn', () => {
    const crop = open(portrait, square);
    const params = { x: 0, y: 300, width: 1000, height: 1000, rotate: 0, ...original };
    expect(fixedCropParams(crop)).toEqual(params);
    // The turn drops the zoom and centres again. The picture now lies on its side, so the spare
    // 600 pixels are split across and no longer down.
    expect(fixedCropParams(turn(zoom(crop, 1), 90))).toEqual({ ...params, x: 300, y: 0, rotate: 90 });
  });

  it('fills the frame wherever it is dragged', () => {
    const crop = open(portrait, square);
    const drag = (x: number, y: number) => fixedCropParams(dragPicture(crop, { start: crop, by: { x, y } }));
    // The frame is 370 units wide for 1000 pixels, so 37 units are 100 pixels and y goes from 300
    // to 200. Across, the picture only just fills the frame and cannot move.
    expect(drag(50, 37)).toMatchObject({ x: 0, y: 200 });
    expect(drag(0, 9999)).toMatchObject({ x: 0, y: 0 });
    // 600 is the last row at which 1000 pixels still fit into 1600.
    expect(drag(0, -9999)).toMatchObject({ x: 0, y: 600 });
  });

  it('stays in the frame when a zoom at its edge ends', () => {
    const near = pinchPicture(open(portrait, square), { start: open(portrait, square), factor: 4 });
    const aside = dragPicture(near, { start: near, by: { x: 9999, y: 9999 } });
    expect(fixedCropParams(aside)).toMatchObject({ x: 0, y: 0, width: 250, height: 250 });
    // The zoom stops at the whole width. Growing around the old middle would reach beyond the
    // picture's corner, so the part is pushed back to 0 and 0.
    expect(fixedCropParams(zoom(aside, -9))).toMatchObject({ x: 0, y: 0, width: 1000, height: 1000 });
  });

  it('keeps its part when its place gets narrower', () => {
    const crop = zoom(open(portrait, card), 1);
    const aside = dragPicture(crop, { start: crop, by: { x: 40, y: -70 } });
    // The record is the same in a place 170 wide as in one of 400, since only units change and not
    // pixels.
    expect(fixedCropParams(withFrame(aside, frameWithin(170, card)))).toEqual(fixedCropParams(aside));
  });

  it.each([
    { picture: { width: 650, height: 1040 }, least: { x: 0, y: 0, width: 650, height: 1040 } },
    { picture: { width: 1300, height: 2080 }, least: { x: 325, y: 520, width: 650, height: 1040 } },
    { picture: { width: 300, height: 480 }, least: { x: 0, y: 0, width: 300, height: 480 } },
  ])('cannot be zoomed beyond the minimum: $picture', ({ picture, least }) => {
    // A zoom of 50 is cut to what the minimum allows. 1300 pixels can be halved to 650, which
    // leaves 325 on each side; a picture smaller than the minimum is not zoomed at all.
    expect(fixedCropParams(zoom(open(picture, card, cardMinimum), 50))).toMatchObject(least);
  });

  it.each([
    { picture: portrait, minimum: cardMinimum, turns: false },
    { picture: { width: 1200, height: 1600 }, minimum: cardMinimum, turns: true },
    { picture: { width: 650, height: 700 }, minimum: { width: 650, height: 650 }, turns: true },
    { picture: { width: 500, height: 700 }, minimum: { width: 500, height: 0 }, turns: true },
    { picture: { width: 500, height: 400 }, minimum: { width: 400, height: 0 }, turns: false },
  ])('is turned only while it remains large enough: $picture, $minimum', ({ picture, minimum, turns }) => {
    // A refused turn leaves the angle at 0. Turned, the first picture would be only 1000 high and
    // the minimum is 1040; the second has 1200 and may turn.
    expect(fixedCropParams(turn(open(picture, card, minimum), -90)).rotate).toBe(turns ? -90 : 0);
  });
});

describe('a rectangle over a picture', () => {
  // No layout happens here, so the side is set by hand.
  const open = (picture: Size, minimum = { width: 800, height: 800 }): FreeCrop => ({
    ...createFreeCrop(picture),
    minimum,
    side: 400,
  });
  const drag = (crop: FreeCrop, x: number, y: number, by: { x: number; y: number }) =>
    dragRectangle(crop, { start: crop, from: { x, y }, by });
  const tall = { width: 1000, height: 2000 };
  const whole = { x: 0, y: 0, width: 1000, height: 2000 };

  // Each axis is judged by itself. Pulled in by 100 units, the width would be 500 pixels, below
  // the minimum of 800, so x stays; the same pull downwards still takes 500 off the height.
  it.each([
    // The picture lies from 100 to 300 across, 5 of its pixels to a unit.
    {
      what: 'too narrow',
      from: [100, 0],
      by: { x: 100, y: 100 },
      expected: { x: 0, y: 500, width: 1000, height: 1500 },
    },
    { what: 'narrower', from: [100, 0], by: { x: 30, y: 0 }, expected: { x: 150, y: 0, width: 850, height: 2000 } },
    { what: 'past the picture', from: [305, 405], by: { x: 90, y: 90 }, expected: whole },
    { what: 'beside it', from: [60, 200], by: { x: 30, y: 30 }, expected: whole },
  ])('is pulled by a corner: $what', ({ from: [x = 0, y = 0], by, expected }) =>
    expect(freeCropParams(drag(open(tall), x, y, by))).toMatchObject(expected),
  );

  it('stops where a corner was before the rectangle would have got too small', () => {
    const start = open({ width: 2000, height: 2000 });
    // Each step of a drag is measured from its start, while crop is the state that the step before
    // has left.
    const pulled = (crop: FreeCrop, way: number) =>
      dragRectangle(crop, { start, from: { x: 0, y: 0 }, by: { x: way, y: way } });
    // The first step takes 1000 of 2000 pixels. The second would leave only 50, so the corner
    // stays where the first had put it and does not jump to the exact minimum.
    expect(freeCropParams(pulled(pulled(start, 200), 390))).toMatchObject({
      x: 1000,
      y: 1000,
      width: 1000,
      height: 1000,
    });
  });

  it('keeps its size while it is moved, however fast it meets a side', () => {
    const small = drag(open(tall), 300, 400, { x: -30, y: -200 });
    expect(freeCropParams(small)).toMatchObject({ x: 0, y: 0, width: 850, height: 1000 });
    // 999 units would carry it far outside, so x stops at 1000 - 850 = 150, while 50 units down
    // are 250 pixels.
    expect(freeCropParams(drag(small, 180, 100, { x: 999, y: 50 }))).toMatchObject({
      x: 150,
      y: 250,
      width: 850,
      height: 1000,
    });
    // Both directions are limited: x would be -25 and becomes 0, and y stops at 2000 - 1000.
    expect(freeCropParams(drag(small, 180, 100, { x: -5, y: 999 }))).toMatchObject({
      x: 0,
      y: 1000,
      width: 850,
      height: 1000,
    });
  });

  it('stays on the same part of the picture when its place gets narrower', () => {
    const crop = drag(open(tall), 100, 0, { x: 30, y: 100 });
    expect(freeCropParams({ ...crop, side: 90 })).toEqual(freeCropParams(crop));
  });

  it('is the whole picture after a turn, along the sides as picked', () => {
    const crop = drag(open(tall), 100, 0, { x: 30, y: 100 });
    expect(freeCropParams(turnFree(crop, 90))).toMatchObject({ ...whole, rotate: 90 });
    // Two turns to the left add up to -180, reported as 180. Width and height remain those of the
    // unturned picture.
    expect(freeCropParams(turnFree(turnFree(crop, -90), -90))).toMatchObject({ ...whole, rotate: 180 });
  });

  // Equal is not enough: a side of 800 against a minimum of 800 refuses the turn.
  it.each([
    { picture: { width: 1200, height: 900 }, rotate: 90 },
    { picture: { width: 1000, height: 800 }, rotate: 0 },
  ])('turns only a picture larger than its minimum: $picture', ({ picture, rotate }) =>
    expect(freeCropParams(turnFree(open(picture), 90))?.rotate).toBe(rotate),
  );
});
