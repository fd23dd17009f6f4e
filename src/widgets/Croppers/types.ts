import type { CropParams } from '../../api';
import type { PickedFile } from '../../platform/filePicker.types';

export type CroppedFile = Pick<PickedFile, 'imageSize' | 'imagePreview'>;

/** Called with the first rectangle at once, and then with every change, also during a gesture. */
type Report = { onChange: (params: CropParams) => void };

export type CropperProps = Report & {
  /** Read once: another picture gets a cropper of its own. */
  file: CroppedFile;
};

/** The same as the croppers themselves get it: neither changes while they are open. */
export type OpenedProps = Report & { file: Required<CroppedFile> };
