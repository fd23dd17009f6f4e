import type { FileToDownload } from './downloadFile.types';
import { openUrl } from './openUrl';

/** As a file of no known type: opened in the page's name, foreign HTML would run as ours. */
const save = (content: Blob, name: string) => {
  const address = URL.createObjectURL(new Blob([content], { type: 'application/octet-stream' }));
  const link = document.createElement('a');
  link.href = address;
  link.download = name;
  link.click();
  // The browser reads it after the press.
  setTimeout(() => URL.revokeObjectURL(address), 60_000);
};

/** Saves a file under its own name. Fails when the file didn't come. */
export const downloadFile = async ({ url, headers, name }: FileToDownload) => {
  let reply: Response;
  try {
    reply = await fetch(url, { headers });
  } catch (error) {
    // Another server may keep its files from our page, but shows them in their own.
    if (new URL(url).origin === location.origin || !navigator.onLine) throw error;
    openUrl(url);
    return;
  }
  if (!reply.ok) throw new Error(`Файл не загружен. Status code: ${reply.status}`);
  save(await reply.blob(), name);
};
