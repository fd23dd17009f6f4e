/*
 * Runs an upload through `requestNew` with the iPhone's request put in the place of the usual one,
 * and checks both ends: what the file system is told to send, and what the caller gets back. The
 * mocked `File` hands its path and arguments to the shared `upload`, where each test sets the
 * server's answer or failure. The session is bound before each test with an old token and unbound
 * after it.
 */
import { Platform } from 'react-native';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { requestNew } from '../api/request';
import { bindAlerts } from '../app/notices';
import { bindSessionService } from '../app/sessionService';

const upload = vi.fn();

vi.mock('./httpRequest', () => import('./httpRequest.ios'));
// Vitest lifts these mocks above the imports, so `upload` may be read only later, when a file is
// sent.
vi.mock('expo-file-system', () => ({
  UploadType: { MULTIPART: 1 },
  File: class {
    constructor(private readonly path: string) {}
    upload = (address: string, options: object) => upload(this.path, address, options);
  },
}));

vi.mock('expo-file-system/legacy', () => ({
  cacheDirectory: 'file:///cache/',
  makeDirectoryAsync: async () => {},
  copyAsync: async () => {},
  deleteAsync: async () => {},
}));

/**
 * Kept to be put back after each test, since `Platform` is one shared object.
 */
const { OS } = Platform;
const showAlert = vi.fn();
const updateAuthenticationToken = vi.fn(async () => {});

beforeEach(() => {
  Platform.OS = 'ios';
  bindAlerts(showAlert);
  bindSessionService({
    getSessionState: () => ({ token: 'old', deviceId: 1 }),
    logout: async () => {},
    endSession: async () => {},
    updateAuthenticationToken,
  });
});

afterEach(() => {
  Platform.OS = OS;
  bindSessionService();
});

const send = (onProgress?: (percent: number) => void) =>
  requestNew({
    url: '/api/upload',
    method: 'POST',
    file: { file: { name: 'я.mov', mime: 'video/quicktime', path: 'file:///me.mov' } },
    fileFieldName: 'video',
    body: { type: 3, crop: { x: 1 } },
    onProgress,
  });

it('sends a file from an iPhone’s disk as any other request', async () => {
  upload.mockImplementationOnce(async (_path, _address, { onProgress }) => {
    onProgress({ bytesSent: 30, totalBytes: 120 });
    return { status: 200, headers: { 'X-Auth-Token': 'new' }, body: '{"success":true}' };
  });
  // 30 of 120 bytes come out as 25 percent.
  const onProgress = vi.fn();
  const reply = await send(onProgress);
  expect(reply).toMatchObject({ ok: true, status: 200 });
  expect(reply.json()).toEqual({ success: true });
  expect(onProgress).toHaveBeenCalledExactlyOnceWith(25);
  // The copy bears the picked file's name, not that of its path: «я» is %D1%8F in an address. The
  // folder's name differs each time, hence the pattern. Fields of the form are text, so 3 becomes
  // '3' and the object JSON.
  expect(upload).toHaveBeenCalledExactlyOnceWith(
    expect.stringMatching(/^file:\/\/\/cache\/.*\/%D1%8F\.mov$/),
    'http://cabinet.test/api/upload',
    expect.objectContaining({
      fieldName: 'video',
      mimeType: 'video/quicktime',
      parameters: { type: '3', crop: '{"x":1}' },
      headers: expect.objectContaining({ 'x-auth-token': 'old' }),
    }),
  );
  expect(updateAuthenticationToken).toHaveBeenCalledWith('new');
});

it('fails with an alert where the connection is lost', async () => {
  upload.mockRejectedValueOnce(new Error('offline'));
  await expect(send()).rejects.toMatchObject({ ok: false });
  expect(showAlert).toHaveBeenCalledOnce();
});
