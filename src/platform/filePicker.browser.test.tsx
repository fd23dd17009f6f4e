import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { FilePicker } from './filePicker';

const dialog = () => {
  const field = document.querySelector<HTMLInputElement>('input[type=file]');
  if (!field) throw new Error('No file dialog is open');
  return field;
};

const choose = (...files: File[]) => {
  const chosen = new DataTransfer();
  for (const file of files) chosen.items.add(file);
  dialog().files = chosen.files;
  dialog().dispatchEvent(new Event('change'));
};

/** The browser's own dialog cannot be reached by a test. */
beforeEach(() => void vi.spyOn(HTMLInputElement.prototype, 'click').mockImplementation(() => {}));

const drawing = async () => {
  const canvas = new OffscreenCanvas(40, 30);
  canvas.getContext('2d');
  return new File([await canvas.convertToBlob()], 'Задание #2.png', { type: 'image/png' });
};

test('gives the chosen files with the size of pictures, up to the limit, and says that there were more', async () => {
  const picking = FilePicker.openDocumentPickerWeb({ accept: 'image/*,.txt', maxFiles: 2 });
  expect(dialog()).toMatchObject({ accept: 'image/*,.txt', multiple: true });
  choose(await drawing(), new File(['12345'], 'б.txt', { type: 'text/plain' }), new File([''], 'в.txt'));
  const picked = await picking;
  expect(picked).toMatchObject([
    { name: 'Задание #2.png', mimeType: 'image/png', imageSize: { width: 40, height: 30 }, file: expect.any(File) },
    { name: 'б.txt', mimeType: 'text/plain', size: 5, imageSize: undefined },
  ]);
  expect(document.querySelector('input[type=file]')).toBeNull();
  await expect.element(page.getByText('Добавлены первые 2 из 3 файлов')).toBeVisible();
});

test('a damaged picture is picked without a size', async () => {
  const picking = FilePicker.openImageOrVideoPicker({ mediaType: 'photo', maxFiles: 1 });
  expect(dialog()).toMatchObject({ accept: 'image/*', multiple: false });
  choose(new File(['no picture'], 'a.png', { type: 'image/png' }));
  expect(await picking).toMatchObject([{ name: 'a.png', imageSize: undefined }]);
});

test('a cancelled choice fails', async () => {
  const picking = FilePicker.openCamera({});
  dialog().dispatchEvent(new Event('cancel'));
  await expect(picking).rejects.toThrow('Файл не выбран');
});
