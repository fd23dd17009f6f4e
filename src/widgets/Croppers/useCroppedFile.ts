import { useEffect, useState } from 'react';
import type { CroppedFile } from './types';

/** The picture that the cropper has opened with, if it can be cropped. */
export const useCroppedFile = (file: CroppedFile) => {
  const [{ imageSize, imagePreview }] = useState(file);
  useEffect(() => {
    if (!imageSize) console.error('imageSize not defined');
  }, [imageSize]);
  return imageSize?.width && imageSize.height ? { size: imageSize, uri: imagePreview } : undefined;
};
