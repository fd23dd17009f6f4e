/*
 * Checks an attachment's address, then downloads the file with headers made from the token, or
 * merely opens the address, and turns a failure into an alert.
 */
import { type Attachment, getAttachmentHeaders, getAttachmentScr } from '../../api';
import { downloadFile } from '../../platform/downloadFile';
import { openUrl } from '../../platform/openUrl';
import { showAlert } from '../../services';

type Download = { attachment: Attachment; token: string; onStart?: () => void; onFinish?: () => void };

const tellFailure = (error: unknown) => {
  console.error(error);
  showAlert?.({ title: 'Упс!', message: 'Произошла ошибка загрузки файла', actions: [{ title: 'Ок' }] });
};

/** Opens the file on a phone, saves it from the page. A guest is led to its address instead. */
export const downloadAttachment = async ({ attachment, token, onStart, onFinish }: Download) => {
  const { id, url, name, mimeType } = attachment;
  const address = getAttachmentScr(url);
  // Anything but http or https, a relative address included, ends here before `onStart`, so the
  // caller never turns busy.
  if (!/^https?:\/\//i.test(address)) {
    tellFailure(new Error(`Не адрес файла: ${address}`));
    return;
  }
  if (!id || !token) {
    openUrl(address);
    return;
  }
  onStart?.();
  try {
    await downloadFile({ url: address, headers: getAttachmentHeaders(address, token), name, mimeType });
  } catch (error) {
    tellFailure(error);
  }
  // Reached after a failed download too, since the `catch` doesn't throw on; otherwise the row
  // would stay busy.
  onFinish?.();
};
