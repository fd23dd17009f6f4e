import type { CropParams } from '../../../../api';

type Size = { width: number; height: number };

/**
 * Where the whole picture lies in a box that shows only the chosen part of it: a layer as large as the turned picture,
 * and in its middle the picture itself, which is turned about its centre.
 */
export const getPreviewPlace = (crop: CropParams, box: Size) => {
  const { x, y, width, height, rotate, originalWidth, originalHeight } = crop;
  const isUpright = (rotate / 90) % 2 === 0;
  const turned = isUpright
    ? { width: originalWidth, height: originalHeight }
    : { width: originalHeight, height: originalWidth };
  const scale = { x: box.width / width, y: box.height / height };
  const layer = { width: turned.width * scale.x, height: turned.height * scale.y };
  const picture = isUpright ? layer : { width: layer.height, height: layer.width };
  return {
    layer: { ...layer, left: -x * scale.x, top: -y * scale.y },
    picture: {
      ...picture,
      left: (layer.width - picture.width) / 2,
      top: (layer.height - picture.height) / 2,
      transform: [{ rotate: `${rotate}deg` }],
    },
  };
};
