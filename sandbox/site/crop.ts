import type { CropParams } from '../../src/api/records';

/** Moves a picture that was turned around its corner back to where it is measured from. */
const turned = ({ rotate, originalWidth, originalHeight }: CropParams) => {
  const isUpsideDown = Math.abs(rotate) === 180;
  const x = isUpsideDown ? originalWidth : rotate === 90 ? originalHeight : 0;
  const y = isUpsideDown ? originalHeight : rotate === -90 ? originalWidth : 0;
  return `translate(${x} ${y}) rotate(${rotate})`;
};

/**
 * A certificate's rectangle comes as shares of the shown picture, counted in pixels of the sides as picked. A quarter turn
 * has exchanged these sides: what runs across the shown picture is its height.
 */
export const alongShownSides = (part: CropParams): CropParams => {
  if (part.rotate % 180 === 0) return part;
  const { originalWidth, originalHeight } = part;
  return {
    ...part,
    x: (part.x * originalHeight) / originalWidth,
    y: (part.y * originalWidth) / originalHeight,
    width: (part.width * originalHeight) / originalWidth,
    height: (part.height * originalWidth) / originalHeight,
  };
};

/** The chosen part of the picture at this address, as a drawing. */
export const drawPart = (address: string, part: CropParams) => {
  const { x, y, width, height, originalWidth, originalHeight } = part;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${x} ${y} ${width} ${height}" width="${width}" height="${height}">
  <image href="${address}" width="${originalWidth}" height="${originalHeight}" transform="${turned(part)}"/>
</svg>`;
};

const STEP = 0x8000;

/** Also in a browser, where component tests run the sandbox. */
const toBase64 = (bytes: Uint8Array) => {
  let text = '';
  for (let start = 0; start < bytes.length; start += STEP)
    text += String.fromCharCode(...bytes.subarray(start, start + STEP));
  return btoa(text);
};

/** The part of the picture that was chosen, as a picture of its own; all of it when none was. */
export const crop = async (picture: File, part: CropParams | undefined) => {
  if (!part?.width) return picture;
  const data = toBase64(new Uint8Array(await picture.arrayBuffer()));
  return new File([drawPart(`data:${picture.type};base64,${data}`, part)], 'part.svg', { type: 'image/svg+xml' });
};
