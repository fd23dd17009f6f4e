import { useState } from 'react';
import { createRoot } from 'react-dom/client';
import { View } from 'react-native';
import { takePhoto } from '../../../showroom/photo';
import type { CropParams } from '../../../src/api';
import { Crop, FreehandCropper } from '../../../src/widgets';

const photo = await takePhoto({ width: 4000, height: 3000 });

/** Draws itself anew with each record, as the screens do that keep it in their slice. */
const Croppers = () => {
  const [params, setParams] = useState<CropParams>();
  const keep = (changed: CropParams) => setParams(changed);
  return (
    <View style={{ width: 350 }}>
      <Crop file={photo} cropFrameWidth={2} cropFrameHeight={3.2} minWidth={650} minHeight={1040} onChange={keep} />
      <FreehandCropper file={photo} minWidth={800} minHeight={800} onChange={keep} />
      <output>{JSON.stringify(params)}</output>
    </View>
  );
};

/** The least that follows a mouse: the photo alone, moved by the browser. */
const moveAlone = (root: HTMLElement) => {
  const image = Object.assign(new Image(), { src: photo.imagePreview, width: 350 });
  root.append(image);
  addEventListener('pointermove', ({ clientX, clientY }) => {
    image.style.transform = `translate(${clientX}px, ${clientY}px)`;
  });
};

const root = document.getElementById('root');
if (root && location.search === '?alone') moveAlone(root);
else if (root) createRoot(root).render(<Croppers />);
