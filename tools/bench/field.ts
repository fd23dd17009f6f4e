import type { Page } from 'playwright';

/** Runs in the page before its own script: marks when a text field is put into it, and tells when that is painted. */
const watchForField = () => {
  const observer = new MutationObserver(() => {
    if (!document.querySelector('input')) return;
    observer.disconnect();
    performance.mark('field');
    requestAnimationFrame(() => setTimeout(() => console.debug('field painted')));
  });
  observer.observe(document, { childList: true, subtree: true });
};

/** Opens the page and waits until its first text field can be typed in. */
export const openForm = async (page: Page) => {
  await page.addInitScript(watchForField);
  const painted = page.waitForEvent('console', (message) => message.text() === 'field painted');
  await page.goto('/');
  await painted;
};
