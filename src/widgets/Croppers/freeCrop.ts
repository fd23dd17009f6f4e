import type { CropParams } from '../../api';
import type { Point } from './live/types';
import { normalizeAngle, type Size, turnedSize } from './turns';

type Edge = 'north' | 'south' | 'west' | 'east';

/** A rectangle that is drawn over a picture at rest. */
export type FreeCrop = {
  /** In pixels, as picked. */
  picture: Size;
  /** In pixels, along the picture's own width and height. */
  minimum: Size;
  /** Of the square that the picture fills; 0 until it is laid out. */
  side: number;
  /** In degrees clockwise, grows with every turn. */
  rotation: number;
  /**
   * How far each edge of the rectangle lies from that of the picture, as a share of the picture's side: the rectangle
   * stays on the same part of the picture when its square gets another size.
   */
  insets: Readonly<Record<Edge, number>>;
};

const wholePicture = { north: 0, south: 0, west: 0, east: 0 };

export const createFreeCrop = (picture: Size): FreeCrop => ({
  picture,
  minimum: { width: 0, height: 0 },
  side: 0,
  rotation: 0,
  insets: wholePicture,
});

export const withMinimum = (crop: FreeCrop, minimum: Size): FreeCrop => {
  'worklet';
  return { ...crop, minimum };
};

export const withSide = (crop: FreeCrop, side: number): FreeCrop => {
  'worklet';
  return { ...crop, side };
};

/** The picture as shown: its longer side fills the square. */
export const frameOf = ({ picture, rotation, side }: FreeCrop): Size => {
  'worklet';
  const { width, height } = turnedSize(picture, rotation);
  const pixel = side / Math.max(width, height);
  return { width: width * pixel, height: height * pixel };
};

/** The least shares of the frame's width and height that the rectangle must exceed. */
const leastShares = ({ picture, minimum, rotation }: FreeCrop): Size => {
  'worklet';
  return turnedSize({ width: minimum.width / picture.width, height: minimum.height / picture.height }, rotation);
};

/** A corner by its two edges. */
type Corner = { vertical: 'north' | 'south'; horizontal: 'west' | 'east' };

export const corners: readonly Corner[] = [
  { vertical: 'north', horizontal: 'west' },
  { vertical: 'north', horizontal: 'east' },
  { vertical: 'south', horizontal: 'east' },
  { vertical: 'south', horizontal: 'west' },
];

/** As far from a corner as a fingertip reaches. */
export const GRIP = 22;

/** Where the rectangle lies in the square. */
const rectangleOf = (crop: FreeCrop) => {
  'worklet';
  const { width, height } = frameOf(crop);
  const { north, south, west, east } = crop.insets;
  const left = (crop.side - width) / 2 + west * width;
  const top = (crop.side - height) / 2 + north * height;
  return { left, top, right: left + (1 - west - east) * width, bottom: top + (1 - north - south) * height };
};

/** The corner, or the inside of the rectangle, that a finger at this point takes hold of. */
const gripAt = (crop: FreeCrop, { x, y }: Point): Corner | 'inside' | undefined => {
  'worklet';
  const { left, top, right, bottom } = rectangleOf(crop);
  // A small rectangle keeps a place in its middle by which it can be moved.
  const inwardsX = Math.min(GRIP, (right - left) / 3);
  const inwardsY = Math.min(GRIP, (bottom - top) / 3);
  const isNear = (past: number, inwards: number) => past >= -GRIP && past <= inwards;
  const vertical = isNear(y - top, inwardsY) ? 'north' : isNear(bottom - y, inwardsY) ? 'south' : undefined;
  const horizontal = isNear(x - left, inwardsX) ? 'west' : isNear(right - x, inwardsX) ? 'east' : undefined;
  if (vertical && horizontal) return { vertical, horizontal };
  return x >= left && x <= right && y >= top && y <= bottom ? 'inside' : undefined;
};

export const canGrab = (crop: FreeCrop, at: Point) => {
  'worklet';
  return gripAt(crop, at) !== undefined;
};

/** Stops at the picture's edge, and before the rectangle gets too small. */
const pulledEdge = ({ now, wanted, opposite, least }: Record<'now' | 'wanted' | 'opposite' | 'least', number>) => {
  'worklet';
  if (wanted < 0) return 0;
  return 1 - (wanted + opposite) > least ? wanted : now;
};

const within = (value: number, from: number, to: number) => {
  'worklet';
  return Math.min(Math.max(value, from), to);
};

export const dragRectangle = (crop: FreeCrop, drag: { start: FreeCrop; from: Point; by: Point }): FreeCrop => {
  'worklet';
  const { start, from, by } = drag;
  const grip = gripAt(start, from);
  // A turn makes the rectangle anew, and what was held is gone.
  if (!grip || start.rotation !== crop.rotation) return crop;
  const frame = frameOf(crop);
  const across = by.x / frame.width;
  const down = by.y / frame.height;
  const { north, south, west, east } = start.insets;

  if (grip === 'inside') {
    const right = within(across, -west, east);
    const lower = within(down, -north, south);
    const insets = { north: north + lower, south: south - lower, west: west + right, east: east - right };
    return { ...crop, insets };
  }
  const least = leastShares(crop);
  const now = crop.insets;
  const insets = { ...now };
  if (grip.vertical === 'north')
    insets.north = pulledEdge({ now: now.north, wanted: north + down, opposite: now.south, least: least.height });
  else insets.south = pulledEdge({ now: now.south, wanted: south - down, opposite: now.north, least: least.height });
  if (grip.horizontal === 'west')
    insets.west = pulledEdge({ now: now.west, wanted: west + across, opposite: now.east, least: least.width });
  else insets.east = pulledEdge({ now: now.east, wanted: east - across, opposite: now.west, least: least.width });
  return { ...crop, insets };
};

/** Gives the same crop where the picture is too small to be turned. */
export const turnFree = (crop: FreeCrop, degrees: number): FreeCrop => {
  'worklet';
  const { picture, rotation } = crop;
  const minimum = turnedSize(crop.minimum, rotation);
  if (picture.width <= minimum.width || picture.height <= minimum.height) return crop;
  return { ...crop, rotation: rotation + degrees, insets: wholePicture };
};

/**
 * The rectangle as the server counts it: its shares of the shown picture's width and height, in pixels of the width and
 * height as picked. After a quarter turn these are not the pixels that it covers.
 */
export const freeCropParams = ({ picture, side, rotation, insets }: FreeCrop): CropParams | undefined => {
  'worklet';
  if (!side) return undefined;
  return {
    x: Math.round(insets.west * picture.width),
    y: Math.round(insets.north * picture.height),
    width: Math.round((1 - insets.west - insets.east) * picture.width),
    height: Math.round((1 - insets.north - insets.south) * picture.height),
    rotate: normalizeAngle(rotation),
    originalWidth: picture.width,
    originalHeight: picture.height,
  };
};

/* How it is drawn */

export const squareStyle = ({ side }: FreeCrop) => {
  'worklet';
  return side ? { width: side, height: side } : {};
};

export const pictureStyle = (crop: FreeCrop) => {
  'worklet';
  const { width, height } = turnedSize(frameOf(crop), crop.rotation);
  return {
    left: (crop.side - width) / 2,
    top: (crop.side - height) / 2,
    width,
    height,
    transform: [{ rotate: `${crop.rotation}deg` }],
  };
};

export const rectangleStyle = (crop: FreeCrop) => {
  'worklet';
  const { left, top, right, bottom } = rectangleOf(crop);
  return { left, top, width: right - left, height: bottom - top };
};
