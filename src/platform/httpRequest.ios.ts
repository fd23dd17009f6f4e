import { cacheDirectory, copyAsync, deleteAsync, makeDirectoryAsync } from 'expo-file-system/legacy';
import { toFormName } from './formName';
import type { HttpRequest, Upload } from './httpRequest.types';
import { OwnRequest } from './ownRequest';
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
class FileRequest extends OwnRequest {
  constructor(private readonly file: Upload) {
    super();
  }

  protected async exchange(_content: unknown, signal: AbortSignal) {
    const { mime, fieldName, fields } = this.file;
    const { File, UploadType } = await import('expo-file-system');
    return withOwnName(this.file, (copy) =>
      new File(copy).upload(this.address, {
        uploadType: UploadType.MULTIPART,
        // One that goes on in the background would wait for a lost connection, and never fail.
        sessionType: 'foreground',
        headers: this.headers,
        fieldName,
        mimeType: mime,
        parameters: fields,
        signal,
        onProgress: ({ bytesSent, totalBytes }) => this.upload.onprogress?.({ loaded: bytesSent, total: totalBytes }),
      }),
    );
  }
}

/** A request to a server, not sent yet. An iPhone's own form would hold the whole file in memory, and that twice. */
export const createHttpRequest = (upload?: Upload, _hasFile?: boolean): HttpRequest =>
  upload ? new FileRequest(upload) : new XMLHttpRequest();
