import { Image, View } from 'react-native';
import type { CropParams } from '../../../../api';
import { getPreviewPlace } from './previewPlace';

type AvatarPreviewProps = {
  uri: string;
  cropParams: CropParams;
  containerWidth: number;
  containerHeight: number;
  containerBorderRadius?: number;
};

/** The chosen part of a picture, as others will see it. */
export const AvatarPreview = ({
  uri,
  cropParams,
  containerWidth: width,
  containerHeight: height,
  containerBorderRadius: borderRadius = 0,
}: AvatarPreviewProps) => {
  const { layer, picture } = getPreviewPlace(cropParams, { width, height });
  return (
    <View style={{ width, height, borderRadius, overflow: 'hidden' }}>
      <View style={[{ position: 'absolute' }, layer]}>
        <Image source={{ uri }} style={[{ position: 'absolute' }, picture]} />
      </View>
    </View>
  );
};
