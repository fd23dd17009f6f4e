import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { bindAlerts } from '../../app/notices';
import type { PickedFile } from '../../platform/filePicker.types';
import { validateFiles } from './validateFiles';

const KB = 1024;
const MB = 1024 * KB;

const photo = (changes: Partial<PickedFile> = {}): PickedFile => ({
  name: 'я.jpg',
  mimeType: 'image/jpeg',
  size: 10 * MB,
  imagePreview: '',
  imageSize: { width: 650, height: 1040 },
  file: {},
  ...changes,
});

const limits = {
  accept: 'image',
  maxNumberOfFiles: 1,
  maxFileSizeBytes: 10 * MB,
  minImageSizePx: { width: 650, height: 1040 },
} as const;

const showAlert = vi.fn();

beforeEach(() => bindAlerts(showAlert));
afterEach(() => {
  showAlert.mockClear();
  bindAlerts();
});

it.each([
  ['exactly at the limits', [photo()], limits],
  ['whose size is unknown', [photo({ imageSize: undefined })], limits],
  ['of any kind where none is asked for', [photo({ mimeType: 'image/gif' })], { ...limits, accept: undefined }],
])('hands on a file %s', (_what, files, given) => {
  const onSelect = vi.fn();
  validateFiles(given, files, onSelect);
  expect(onSelect).toHaveBeenCalledWith(files);
  expect(showAlert).not.toHaveBeenCalled();
});

it.each([
  ['Можно выбрать не более 1 файла', [photo({ mimeType: 'image/gif' }), photo()], limits],
  ['Допустимы только файлы изображений (JPEG или PNG)', [photo({ mimeType: 'image/gif' })], limits],
  [
    'Файл слишком большой. Максимальный допустимый размер файла — 10 МБ.',
    [photo({ size: 10 * MB + 1 })],
    { ...limits, minImageSizePx: undefined },
  ],
  ['Файл слишком большой. Максимальный допустимый размер файла — 500 КБ.', [photo()], { maxFileSizeBytes: 500 * KB }],
  [
    'Файл слишком большой. Максимальный допустимый размер файла — 1.465 МБ.',
    [photo()],
    { maxFileSizeBytes: 1500 * KB },
  ],
  [
    'Минимально допустимый размер изображения: ширина 650px, высота 1040px',
    [photo({ imageSize: { width: 1040, height: 650 } })],
    limits,
  ],
])('refuses with «%s»', (message, files, given) => {
  const onSelect = vi.fn();
  validateFiles(given, files, onSelect);
  expect(onSelect).not.toHaveBeenCalled();
  expect(showAlert).toHaveBeenCalledWith(expect.objectContaining({ title: 'Ошибка', message }));
});
