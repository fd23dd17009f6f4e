import { type ReactNode, useEffect, useState } from 'react';
import type { CropParams } from '../../src/api';
import { Text } from '../../src/ui';
import { Crop, FreehandCropper } from '../../src/widgets';
import type { States } from '../exhibit';

type Size = { width: number; height: number };

/** A photo of this size, as a picker would give it. */
const takePhoto = async ({ width, height }: Size) => {
  const canvas = document.createElement('canvas');
  Object.assign(canvas, { width, height });
  const drawing = canvas.getContext('2d');
  if (!drawing) throw new Error('The browser draws no pictures');
  const sky = drawing.createLinearGradient(0, 0, width, height);
  sky.addColorStop(0, '#9cd3e0');
  sky.addColorStop(1, '#d58a4f');
  drawing.fillStyle = sky;
  drawing.fillRect(0, 0, width, height);
  const unit = Math.min(width, height) / 10;
  drawing.fillStyle = '#3b4a6b';
  drawing.beginPath();
  drawing.arc(width / 2, height / 2 - unit, unit * 2, 0, 2 * Math.PI);
  drawing.ellipse(width / 2, height / 2 + unit * 4, unit * 3.5, unit * 2.6, 0, 0, 2 * Math.PI);
  drawing.fill();
  drawing.font = `${unit}px Roboto`;
  drawing.textBaseline = 'top';
  drawing.fillText(`${width} × ${height}`, unit / 2, unit / 2);
  const file = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg'));
  return { imageSize: { width, height }, imagePreview: file ? URL.createObjectURL(file) : '' };
};

type Photo = Awaited<ReturnType<typeof takePhoto>>;
type WithPhotoProps = Size & { children: (file: Photo, onChange: (params: CropParams) => void) => ReactNode };

/** Shows what is reported below the cropper, and so draws itself anew with each report, as its owner does. */
const WithPhoto = ({ width, height, children }: WithPhotoProps) => {
  const [photo, setPhoto] = useState<Photo>();
  const [params, setParams] = useState<CropParams>();
  useEffect(() => {
    takePhoto({ width, height }).then(setPhoto);
  }, [width, height]);
  return (
    <>
      {photo && children(photo, (changed) => setParams(changed))}
      <Text fontSize={12} style={{ marginTop: 15 }}>
        {JSON.stringify(params)}
      </Text>
    </>
  );
};

const portrait = { width: 3000, height: 4000 };
const landscape = { width: 4000, height: 3000 };

const card = (size: Size) => (
  <WithPhoto {...size}>
    {(file, onChange) => (
      <Crop file={file} cropFrameWidth={2} cropFrameHeight={3.2} minWidth={650} minHeight={1040} onChange={onChange} />
    )}
  </WithPhoto>
);

const square = (size: Size) => (
  <WithPhoto {...size}>
    {(file, onChange) => <Crop file={file} cropFrameWidth={1} cropFrameHeight={1} onChange={onChange} />}
  </WithPhoto>
);

const free = (size: Size) => (
  <WithPhoto {...size}>
    {(file, onChange) => <FreehandCropper file={file} minWidth={800} minHeight={800} onChange={onChange} />}
  </WithPhoto>
);

export const states: States = {
  'Crop, a portrait': card(portrait),
  'Crop, a landscape': card(landscape),
  'Crop, as small as may be': card({ width: 650, height: 1040 }),
  'Crop, a square': square(landscape),
  'Crop, tiny and without a minimum': square({ width: 40, height: 60 }),
  'Crop, long': square({ width: 6000, height: 700 }),
  'FreehandCropper, a portrait': free(portrait),
  'FreehandCropper, a landscape': free(landscape),
  'FreehandCropper, as small as may be': free({ width: 800, height: 1000 }),
  'FreehandCropper, a square': free({ width: 1000, height: 1000 }),
};
