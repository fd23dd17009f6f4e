import type { SharedLink } from './shareLink.types';

/**
 * Copies the link, or fails where the browser refuses. It allows that only right after a press: so the clipboard gets the
 * promise at once, and the link when it comes.
 */
export const shareLink = async ({ url }: SharedLink) => {
  const text = url.then((address) => {
    if (!address) throw new Error('There is no link to copy');
    return new Blob([address], { type: 'text/plain' });
  });
  try {
    await navigator.clipboard.write([new ClipboardItem({ 'text/plain': text })]);
  } catch (error) {
    // Some browsers fail before they have looked at the promise.
    text.catch(() => {});
    if (await url) throw error;
  }
};
