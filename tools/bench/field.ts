import type { Page } from 'playwright';
import { weighScripts } from './scripts';
import type { Stage } from './stage';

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
export const openForm = async (page: Page, address = '/') => {
  await page.addInitScript(watchForField);
  const painted = page.waitForEvent('console', (message) => message.text() === 'field painted');
  await page.goto(address);
  await painted;
};

/** The scripts that had been asked for before there was a field, on the app's page or on the one of the given name. */
export const weighForm =
  ({ page: name, address }: { page?: string; address?: string } = {}) =>
  async (stage: Stage) => {
    const page = await stage.letIn({ page: name });
    const weight = weighScripts(page);
    await openForm(page, address);
    const asked = await page.evaluate(() => {
      const [field] = performance.getEntriesByName('field');
      const requests = performance.getEntriesByType('resource');
      return requests.filter(({ startTime }) => field && startTime < field.startTime).map(({ name }) => name);
    });
    return { value: await weight((script) => asked.includes(script)) };
  };
