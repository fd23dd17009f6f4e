/*
 * Shows the fixed-frame and freehand croppers on generated photos of many shapes, with their
 * latest report printed below. The builders card, square and free each fix one cropper's settings
 * and take only the photo size. WithPhoto makes the photo, hands it to the cropper and keeps what
 * it reports.
 */
import { type ReactNode, useEffect, useState } from 'react';
import type { CropParams } from '../../src/api';
import { Text } from '../../src/ui';
import { Crop, FreehandCropper } from '../../src/widgets';
import type { States } from '../exhibit';
import { type Size, takePhoto } from '../photo';

type Photo = Awaited<ReturnType<typeof takePhoto>>;
type WithPhotoProps = Size & { children: (file: Photo, onChange: (params: CropParams) => void) => ReactNode };

/** Shows what is reported below the cropper, and so draws itself anew with each report, as its owner does. */
const WithPhoto = ({ width, height, children }: WithPhotoProps) => {
  // Undefined until the photo has been made, so the cropper is never drawn without a file.
  const [photo, setPhoto] = useState<Photo>();
  const [params, setParams] = useState<CropParams>();
  // Depends on the size alone: the redraw that follows a report must not make a new photo and
  // start the cropper over.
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

/**
 * The minimum has the frame's proportions: 2 / 3.2 and 650 / 1040 are both 0.625.
 */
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

/**
 * The smallest photos equal the minimum on at least one side: 650 × 1040 leaves the card frame no
 * slack, and 800 × 1000 leaves the freehand one slack in height only.
 */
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
