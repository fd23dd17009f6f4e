import { expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { createSandbox } from '../../../../sandbox';
import { openScreen } from '../../../../sandbox/openScreen';
import { BORIS } from '../../../../sandbox/phones';
import { closesUnasked } from '../../../../tools/closesUnasked';
import { FilePicker } from '../../../platform/filePicker';
import VideoPresentation from '.';

it('a page with a file on its way is not closed unasked', async () => {
  const sandbox = createSandbox();
  const reply = sandbox.hold('/api/teacher/uploadVideoPresentation');
  const file = new File(['видео'], 'я.mp4', { type: 'video/mp4' });
  const video = { name: file.name, mimeType: file.type, size: file.size, imagePreview: '', file };
  vi.spyOn(FilePicker, 'openDocumentPickerWeb').mockResolvedValueOnce([video]);
  await openScreen(VideoPresentation, { as: BORIS, sandbox });
  expect(closesUnasked()).toBe(true);
  await page.getByRole('button', { name: 'Выбрать и загрузить видео' }).click();
  await expect.element(page.getByRole('status')).toBeVisible();
  expect(closesUnasked()).toBe(false);
  reply();
  await expect.element(page.getByText('Отлично!')).toBeVisible();
  expect(closesUnasked()).toBe(true);
});
