/*
 * Writes multipart forms as text and sends an iPhone's file uploads through the sandbox. No file
 * is ever read: a part without `string` gets the word "content" as its body. `FORM_TYPE` and
 * `writeForm` share one boundary, so a request needs both together.
 */
import type { Sandbox } from '../../sandbox';

/** From the gallery. */
export type PickedPhoto = { uri: string; fileName: string; mimeType: string };

/** A text, or else a file. */
export type FormPart = { headers: [string, string][]; string?: string };

const BOUNDARY = 'end-of-part';

export const FORM_TYPE: [string, string] = ['content-type', `multipart/form-data; boundary=${BOUNDARY}`];

/**
 * Each part ends with its own line break, so parts are joined with nothing between them. The empty
 * string after the headers makes the blank line that divides them from the content.
 */
export const writeForm = (parts: FormPart[]) => {
  const written = parts.map(({ headers, string = 'content' }) =>
    [`--${BOUNDARY}`, ...headers.map((header) => header.join(': ')), '', string, ''].join('\r\n'),
  );
  return `${written.join('')}--${BOUNDARY}--\r\n`;
};

const partOf = (name: string, ...others: FormPart['headers']): FormPart => ({
  headers: [['content-disposition', `form-data; name="${name}"`], ...others],
});

type Surroundings = { sandbox: Sandbox; own: (value: unknown) => unknown };

/** An iPhone's uploads of files. Their forms call a file as its path ends. */
export const createFiles = ({ own, sandbox }: Surroundings) => {
  type Options = Record<'headers' | 'parameters', Record<string, string>> & Record<'fieldName' | 'mimeType', string>;
  class FileSystemFile {
    constructor(readonly uri: string) {}
    validatePath() {}
  }
  class FileSystemUploadTask {
    addListener() {
      return { remove: () => {} };
    }
    async start(url: string, { uri }: FileSystemFile, { headers, parameters, fieldName, mimeType }: Options) {
      const fileName = decodeURIComponent(uri.split('/').at(-1) ?? '');
      // The field name closes its own quote and opens the one of `filename`, which `partOf` then
      // closes: `name="photo"; filename="cat.jpg"`.
      const body = writeForm([
        partOf(`${fieldName}"; filename="${fileName}`, ['content-type', mimeType]),
        ...Object.entries(parameters).map(([name, string]) => ({ ...partOf(name), string })),
      ]);
      const request = { method: 'POST', headers: [...Object.entries(headers), FORM_TYPE], body };
      const reply = await sandbox.fetch(new Request(url, request));
      return own({ status: reply.status, headers: Object.fromEntries(reply.headers), body: await reply.text() });
    }
  }
  return { FileSystemFile, FileSystemUploadTask };
};
