/*
 * Checks picked files against optional limits, then either hands the whole pick to a callback or
 * shows an alert. The checks run in a fixed order: count, type, bytes, pixels. The first one that
 * fails gives the only message, so a single bad file holds back all the others.
 */
import { getNumEnding } from '../../orderParams';
import type { PickedFile } from '../../platform/filePicker.types';
import { showAlert } from '../../services';

export type FileLimits = {
  accept?: 'image' | 'video';
  maxNumberOfFiles?: number;
  maxFileSizeBytes?: number;
  /** Width against width and height against height: nothing is turned. */
  minImageSizePx?: { width: number; height: number };
};

const IMAGES = ['image/jpeg', 'image/png'];
const KB = 1024;
const MB = 1024 * KB;

const toSizeText = (bytes: number) => {
  // Units step by 1024 and keep up to three decimals: 1536 bytes give 1.5 КБ, while exactly
  // 1048576 are no longer below MB and give 1 МБ.
  const [size, unit] = bytes < MB ? [bytes / KB, 'КБ'] : [bytes / MB, 'МБ'];
  return `${Math.round(size * 1000) / 1000} ${unit}`;
};

const whatIsWrong = (
  { accept, maxNumberOfFiles, maxFileSizeBytes, minImageSizePx }: FileLimits,
  files: readonly PickedFile[],
) => {
  // The limit itself is still allowed, and 0 counts as a limit because only undefined switches the
  // check off.
  if (maxNumberOfFiles !== undefined && files.length > maxNumberOfFiles)
    return `Можно выбрать не более ${maxNumberOfFiles} ${getNumEnding(maxNumberOfFiles, ['файла', 'файлов', 'файлов'])}`;
  if (accept === 'image' && files.some(({ mimeType }) => !IMAGES.includes(mimeType)))
    return 'Допустимы только файлы изображений (JPEG или PNG)';
  if (maxFileSizeBytes !== undefined && files.some(({ size }) => size > maxFileSizeBytes))
    return `Файл слишком большой. Максимальный допустимый размер файла — ${toSizeText(maxFileSizeBytes)}.`;
  if (minImageSizePx) {
    const { width, height } = minImageSizePx;
    // A file without a known imageSize passes. With a minimum of 600 by 400, a picture of 400 by
    // 600 fails on its width.
    if (files.some(({ imageSize: size }) => size && (size.width < width || size.height < height)))
      return `Минимально допустимый размер изображения: ширина ${width}px, высота ${height}px`;
  }
  return undefined;
};

/** Hands the files on when all are as they should be; otherwise an alert tells the first fault. */
export const validateFiles = (limits: FileLimits, files: PickedFile[], onSelect: (files: PickedFile[]) => void) => {
  const message = whatIsWrong(limits, files);
  if (message) showAlert?.({ title: 'Ошибка', message, actions: [{ title: 'Ок', type: 'cancel' }] });
  else onSelect(files);
};
