/*
 * Draws a picture either from a server address, together with the request headers given for it, or
 * from the preview of a picked file.
 */
import { Image, type ImageStyle, type StyleProp } from 'react-native';
import type { PickedFile } from '../../platform/filePicker.types';
import { useImageSource } from '../../platform/imageSource';

type AttachmentImageProps = {
  /** An address on any server; without it the picked file is shown. */
  src?: string;
  file?: Pick<PickedFile, 'imagePreview'>;
  headers?: Record<string, string>;
  style?: StyleProp<ImageStyle>;
};

export const AttachmentImage = ({ src, file, headers, style }: AttachmentImageProps) => {
  // An empty `src` counts as none, and the headers go with `src` alone.
  const source = useImageSource(src ? { uri: src, headers } : { uri: file?.imagePreview });
  return <Image source={source.uri ? source : undefined} style={style} accessible={false} />;
};
