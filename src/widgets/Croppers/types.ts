import type { CropParams } from '../../api';
import type { PickedFile } from '../../platform/filePicker.types';

/** Read once: another picture gets a cropper of its own. */
export type CroppedFile = Pick<PickedFile, 'imageSize' | 'imagePreview'>;

export type CropperProps = {
  file: CroppedFile;
  /** Hears of the first rectangle untouched, and then of each change while it runs. */
  onChange: (params: CropParams) => void;
};
