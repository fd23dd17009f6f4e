import { beforeEach, expect, it, vi } from 'vitest';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs } from '../../../../sandbox/connectAs';
import { BORIS } from '../../../../sandbox/phones';
import { bindAlerts } from '../../../app/notices';
import { createPlainStore } from '../../../app/store';
import { FilePicker } from '../../../platform/filePicker';
import { createUploadVideoControls, initialState, MAX_SIZE } from './uploadVideo';

const SEND = '/api/teacher/uploadVideoPresentation';

let sandbox: Sandbox;

const open = () => {
  const seen: string[] = [];
  const [getState, setState] = createPlainStore(() => {
    const { progress, processing, processingCompleted } = getState();
    seen.push(processingCompleted ? 'done' : processing ? 'processing' : String(progress));
  })(initialState);
  return { ...createUploadVideoControls(getState, setState), getState, seen };
};

const choose = (size: number) => {
  const file = new File(['video'], 'about.mp4', { type: 'video/mp4' });
  const picked = { name: file.name, mimeType: file.type, size, imagePreview: '', file };
  vi.spyOn(FilePicker, 'openDocumentPickerWeb').mockResolvedValue([picked]);
};

beforeEach(() => {
  sandbox = createSandbox();
  connectAs(sandbox, BORIS);
  bindAlerts(() => {});
});

it('refuses a video only when it is larger than allowed, and then takes another', async () => {
  const { selectVideo, getState, seen } = open();
  choose(MAX_SIZE + 1);
  await selectVideo();
  expect(getState()).toMatchObject({ progress: null, error: expect.stringContaining('слишком большой') });
  expect(sandbox.requests(SEND)).toHaveLength(0);
  choose(MAX_SIZE);
  await Promise.all([selectVideo(), selectVideo()]);
  expect(sandbox.requests(SEND)).toHaveLength(1);
  expect(getState().processingCompleted).toBe(true);
  expect([...new Set(seen)]).toEqual(['null', '0', 'processing', 'done']);
});

it.each([
  [{ status: 500 }, 'попробуйте ещё раз'],
  [{ refuse: { errorMessage: 'На видео никого не видно.' } }, 'На видео никого не видно.'],
  [{ drop: true }, 'попробуйте ещё раз'],
])('says why, and can be tried again, after %j', async (effect, reason) => {
  const { selectVideo, getState } = open();
  choose(5);
  sandbox.next(SEND, effect);
  await selectVideo();
  expect(getState()).toMatchObject({
    progress: null,
    processing: false,
    error: expect.stringContaining(reason),
  });
});
