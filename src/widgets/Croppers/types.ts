import type { CropParams } from '../../api';
import type { PickedFile } from '../../platform/filePicker.types';

export type CroppedFile = Pick<PickedFile, 'imageSize' | 'imagePreview'>;

/** Hears of the first rectangle untouched, and then of each change while it runs. */
type Report = { onChange: (params: CropParams) => void };

export type CropperProps = Report & {
  /** Read once: another picture gets a cropper of its own. */
  file: CroppedFile;
};

/** What the door of this folder makes of them: neither changes while the cropper is open. */
export type OpenedProps = Report & { file: Required<CroppedFile> };
