import { cacheDirectory, copyAsync, deleteAsync, makeDirectoryAsync } from 'expo-file-system/legacy';
import { toFormName } from './formName';
import type { HttpRequest, Upload } from './httpRequest.types';
import { uuid } from './uuid';

/** The form calls a file as its path ends, and that of a picked one ends with a number. A copy takes up no room here. */
const withOwnName = async <Result>({ path, name }: Upload, work: (copy: string) => Promise<Result>) => {
  const folder = `${cacheDirectory}${uuid()}/`;
  const copy = folder + encodeURIComponent(toFormName(name));
  await makeDirectoryAsync(folder);
  try {
    await copyAsync({ from: path, to: copy });
    return await work(copy);
  } finally {
    // Whatever comes of it: the file may have arrived.
    deleteAsync(folder, { idempotent: true }).catch((error) => console.warn(error));
  }
};

/** Sends a file as it is read from the disk, in the form of a usual request. */
class FileRequest implements HttpRequest {
  timeout = 0;
  status = 0;
  statusText = '';
  responseText = '';
  upload: { onprogress: ((event: { loaded: number; total: number }) => void) | null } = { onprogress: null };
  onload: (() => void) | null = null;
  onerror: (() => void) | null = null;
  ontimeout: (() => void) | null = null;

  private address = '';
  private sent: Record<string, string> = {};
  private received: Record<string, string> = {};
  private readonly cancelling = new AbortController();

  constructor(private readonly file: Upload) {}

  open(_method: string, address: string | URL) {
    this.address = String(address);
  }

  setRequestHeader(name: string, value: string) {
    this.sent[name] = value;
  }

  getResponseHeader(name: string) {
    const known = Object.keys(this.received).find((one) => one.toLowerCase() === name.toLowerCase());
    return known === undefined ? null : (this.received[known] ?? null);
  }

  getAllResponseHeaders() {
    return Object.entries(this.received)
      .map(([name, value]) => `${name}: ${value}\r\n`)
      .join('');
  }

  abort() {
    this.cancelling.abort();
  }

  async send() {
    const { mime, fieldName, fields } = this.file;
    try {
      const { File, UploadType } = await import('expo-file-system');
      const { status, headers, body } = await withOwnName(this.file, (copy) =>
        new File(copy).upload(this.address, {
          uploadType: UploadType.MULTIPART,
          // One that goes on in the background would wait for a lost connection, and never fail.
          sessionType: 'foreground',
          headers: this.sent,
          fieldName,
          mimeType: mime,
          parameters: fields,
          signal: this.cancelling.signal,
          onProgress: ({ bytesSent, totalBytes }) => this.upload.onprogress?.({ loaded: bytesSent, total: totalBytes }),
        }),
      );
      this.status = status;
      this.received = headers;
      this.responseText = body;
    } catch (error) {
      console.warn('Файл не отправлен', error);
      if (!this.cancelling.signal.aborted) this.onerror?.();
      return;
    }
    this.onload?.();
  }
}

/** A request to a server, not sent yet. An iPhone's own form would hold the whole file in memory, and that twice. */
export const createHttpRequest = (upload?: Upload): HttpRequest =>
  upload ? new FileRequest(upload) : new XMLHttpRequest();
