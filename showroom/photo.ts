/**
 * Makes a test photo in the browser, so that croppers have a file of an exact size without a
 * picker. It paints a gradient, a figure and the size in words, then encodes the canvas as JPEG
 * and returns an object URL with the dimensions.
 */
export type Size = { width: number; height: number };

/** A photo of this size, as a picker would give it. */
export const takePhoto = async ({ width, height }: Size) => {
  const canvas = document.createElement('canvas');
  // Sizing comes before drawing, because setting a canvas's width or height clears it.
  Object.assign(canvas, { width, height });
  const drawing = canvas.getContext('2d');
  if (!drawing) throw new Error('The browser draws no pictures');
  const sky = drawing.createLinearGradient(0, 0, width, height);
  sky.addColorStop(0, '#9cd3e0');
  sky.addColorStop(1, '#d58a4f');
  drawing.fillStyle = sky;
  drawing.fillRect(0, 0, width, height);
  // A tenth of the shorter side scales the figure: 3000 × 4000 gives 300, so the head has a radius
  // of 600 around (1500, 1700).
  const unit = Math.min(width, height) / 10;
  drawing.fillStyle = '#3b4a6b';
  drawing.beginPath();
  drawing.arc(width / 2, height / 2 - unit, unit * 2, 0, 2 * Math.PI);
  drawing.ellipse(width / 2, height / 2 + unit * 4, unit * 3.5, unit * 2.6, 0, 0, 2 * Math.PI);
  drawing.fill();
  drawing.font = `${unit}px Roboto`;
  drawing.textBaseline = 'top';
  drawing.fillText(`${width} × ${height}`, unit / 2, unit / 2);
  // toBlob gives null when it can't encode the image; the preview is then an empty string.
  const file = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg'));
  return { imageSize: { width, height }, imagePreview: file ? URL.createObjectURL(file) : '' };
};
