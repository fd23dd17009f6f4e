import type { CropParams } from '../../api';
import type { Glide, Point } from './live/types';
import { normalizeAngle, type Size, turnedSize } from './turns';

/** A picture under a frame that stays where it is. Lengths are the screen's, except where pixels are named. */
export type FixedCrop = {
  /** In pixels, as picked. */
  picture: Size;
  /** The least that the frame may hold, in pixels of the turned picture. */
  minimum: Size;
  frame: Size;
  /** In degrees clockwise. It grows with every turn, so that the picture always turns the way that was pressed. */
  rotation: number;
  /** 1 where the picture just covers the frame. */
  scale: number;
  /** How far the middle of the picture lies from that of the frame. */
  x: number;
  y: number;
  glides: boolean;
};

/** What remains beside the longer side of the frame. */
const MARGIN = 15;

/** A frame of these proportions in the middle of a square. */
export const frameWithin = (side: number, { width, height }: Size): Size => {
  const unit = (side - 2 * MARGIN) / Math.max(width, height);
  return { width: width * unit, height: height * unit };
};

export const createFixedCrop = (picture: Size, frame: Size): FixedCrop => ({
  picture,
  minimum: { width: 1, height: 1 },
  frame,
  rotation: 0,
  scale: 1,
  x: 0,
  y: 0,
  glides: false,
});

/** The length of one pixel where the picture just covers the frame. */
const coveringPixel = ({ picture, frame, rotation }: FixedCrop) => {
  'worklet';
  const { width, height } = turnedSize(picture, rotation);
  return Math.max(frame.width / width, frame.height / height);
};

const within = (value: number, limit: number) => {
  'worklet';
  return Math.min(Math.max(value, -limit), limit);
};

/** How far the picture's middle may lie from the frame's until an edge of the picture would show. */
const reachOf = (crop: FixedCrop): Point => {
  'worklet';
  const pixel = coveringPixel(crop) * crop.scale;
  const { width, height } = turnedSize(crop.picture, crop.rotation);
  return {
    x: Math.max(0, (width * pixel - crop.frame.width) / 2),
    y: Math.max(0, (height * pixel - crop.frame.height) / 2),
  };
};

/** Keeps the frame full of picture, and as much of it in there as the minimum asks for. */
const held = (crop: FixedCrop): FixedCrop => {
  'worklet';
  const { frame, minimum } = crop;
  const greatest = Math.min(frame.width / minimum.width, frame.height / minimum.height) / coveringPixel(crop);
  const scale = Math.max(1, Math.min(crop.scale, greatest));
  const reach = reachOf({ ...crop, scale });
  return { ...crop, scale, x: within(crop.x, reach.x), y: within(crop.y, reach.y) };
};

/** Without a limit, which is 0, one pixel remains. */
export const withMinimum = (crop: FixedCrop, { width, height }: Size) => {
  'worklet';
  return held({ ...crop, minimum: { width: width || 1, height: height || 1 } });
};

/** The same part of the picture in a frame of another size. */
export const withFrame = (crop: FixedCrop, frame: Size): FixedCrop => {
  'worklet';
  const growth = frame.width / crop.frame.width;
  return { ...crop, frame, x: crop.x * growth, y: crop.y * growth, glides: false };
};

/** A turn ends the gestures that began before it: their start belongs to another picture. */
const isOfAnotherTurn = (crop: FixedCrop, start: FixedCrop) => {
  'worklet';
  return crop.rotation !== start.rotation;
};

export const dragPicture = (crop: FixedCrop, { start, by }: { start: FixedCrop; by: Point }) => {
  'worklet';
  if (isOfAnotherTurn(crop, start)) return crop;
  return held({ ...crop, x: start.x + by.x, y: start.y + by.y, glides: false });
};

export const pinchPicture = (crop: FixedCrop, { start, factor }: { start: FixedCrop; factor: number }) => {
  'worklet';
  if (isOfAnotherTurn(crop, start)) return crop;
  return held({ ...crop, scale: start.scale * factor, glides: false });
};

export const zoom = (crop: FixedCrop, step: number) => {
  'worklet';
  return held({ ...crop, scale: crop.scale + step, glides: true });
};

/** Gives the same crop where the turned picture would be too small. */
export const turn = (crop: FixedCrop, degrees: number): FixedCrop => {
  'worklet';
  const { minimum } = crop;
  const rotation = crop.rotation + degrees;
  const { width, height } = turnedSize(crop.picture, rotation);
  const isLargeEnough = width > minimum.width && height > minimum.height;
  // A square that fits now fits after each turn.
  if (minimum.width !== minimum.height && !isLargeEnough) return crop;
  return { ...crop, rotation, scale: 1, x: 0, y: 0, glides: true };
};

/** The rectangle in the frame, in pixels of the turned picture. */
export const fixedCropParams = (crop: FixedCrop): CropParams => {
  'worklet';
  const pixel = coveringPixel(crop) * crop.scale;
  const reach = reachOf(crop);
  return {
    x: Math.round((reach.x - crop.x) / pixel),
    y: Math.round((reach.y - crop.y) / pixel),
    width: Math.round(crop.frame.width / pixel),
    height: Math.round(crop.frame.height / pixel),
    rotate: normalizeAngle(crop.rotation),
    originalWidth: crop.picture.width,
    originalHeight: crop.picture.height,
  };
};

/** The size at which the picture is laid out; gestures only move, turn and scale it. */
export const laidOutSize = (picture: Size, frame: Size): Size => {
  const pixel = Math.max(frame.width / picture.width, frame.height / picture.height);
  return { width: picture.width * pixel, height: picture.height * pixel };
};

export const isGliding = ({ glides }: FixedCrop) => {
  'worklet';
  return glides;
};

export const picturePlace = (crop: FixedCrop, glide: Glide) => {
  'worklet';
  const scale = (crop.scale * coveringPixel(crop)) / coveringPixel({ ...crop, rotation: 0 });
  return {
    transform: [
      { translateX: glide(crop.x) },
      { translateY: glide(crop.y) },
      { rotate: glide(`${crop.rotation}deg`) },
      { scale: glide(scale) },
    ],
  };
};
