import { memo } from 'react';
import { Image, type ImageProps } from 'react-native';
import { deepEqual } from '../../../app/store';
import type { PickedFile } from '../../../platform/filePicker.types';

type ImageFilePreviewProps = Omit<ImageProps, 'source'> & { file: PickedFile };

/** A picked photo before it is sent. Large ones are slow to draw, so it is drawn anew only when something differs. */
export const ImageFilePreview = memo(
  ({ file, ...props }: ImageFilePreviewProps) => <Image {...props} source={{ uri: file.imagePreview }} />,
  deepEqual,
);
