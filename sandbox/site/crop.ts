import type { CropParams } from '../../src/api/records';

/** Moves a picture that was turned around its corner back to where it is measured from. */
const turned = ({ rotate, originalWidth, originalHeight }: CropParams) => {
  const isUpsideDown = Math.abs(rotate) === 180;
  const x = isUpsideDown ? originalWidth : rotate === 90 ? originalHeight : 0;
  const y = isUpsideDown ? originalHeight : rotate === -90 ? originalWidth : 0;
  return `translate(${x} ${y}) rotate(${rotate})`;
};

/** The part of the picture that was chosen, as a picture of its own; all of it when none was. */
export const crop = async (picture: File, cropParams: string | undefined) => {
  const part: CropParams | undefined = cropParams && JSON.parse(cropParams);
  if (!part?.width) return picture;
  const { x, y, width, height, originalWidth, originalHeight } = part;
  const data = Buffer.from(await picture.arrayBuffer()).toString('base64');
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${x} ${y} ${width} ${height}" width="${width}" height="${height}">
  <image href="data:${picture.type};base64,${data}" width="${originalWidth}" height="${originalHeight}" transform="${turned(part)}"/>
</svg>`;
  return new File([svg], 'part.svg', { type: 'image/svg+xml' });
};
