import { gzipSync } from 'node:zlib';
import { type Browser, chromium, type Page, type Response } from 'playwright';
import { findChromium, quietChromium } from '../chromium';

export const launch = () => chromium.launch({ executablePath: findChromium(), args: quietChromium });

/** Runs in the page before its own script: marks when a text field is put into it, and tells when that is painted. */
const watchForField = () => {
  const tell = console.debug;
  // Under observation each line of the page's log costs it several milliseconds.
  for (const method of ['log', 'warn', 'groupCollapsed'] as const) console[method] = () => {};

  const observer = new MutationObserver(() => {
    if (!document.querySelector('input')) return;
    observer.disconnect();
    performance.mark('field');
    requestAnimationFrame(() => setTimeout(() => tell(`painted ${performance.now()}`)));
  });
  observer.observe(document, { childList: true, subtree: true });
};

const whenFieldIsPainted = (page: Page) =>
  new Promise<number>((resolve) => {
    page.on('console', (message) => {
      const [event, time] = message.text().split(' ');
      if (event === 'painted') resolve(Number(time));
    });
  });

const gzippedKilobytes = async (scripts: Response[]) => {
  const bodies = await Promise.all(scripts.map((script) => script.body()));
  return bodies.reduce((sum, body) => sum + gzipSync(body).length / 1000, 0);
};

/** The page as a new visitor gets it, with nothing in the browser's cache. */
export const visit = async (browser: Browser, address: string, slowdown = 1) => {
  const context = await browser.newContext({ locale: 'ru-RU', viewport: { width: 1000, height: 800 } });
  const page = await context.newPage();
  await page.addInitScript(watchForField);
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });

  const scripts: Response[] = [];
  page.on('response', (response) => {
    if (response.headers()['content-type']?.includes('javascript')) scripts.push(response);
  });
  const fieldPainted = whenFieldIsPainted(page);
  await page.goto(address);

  return {
    page,
    /** Milliseconds from the start until the first text field can be typed in. */
    timeToField: () => fieldPainted,
    /** Kilobytes of the scripts that had been asked for before there was a text field. */
    weightToField: async () => {
      await fieldPainted;
      const asked = await page.evaluate(() => {
        const [field] = performance.getEntriesByName('field');
        const requests = performance.getEntriesByType('resource');
        return requests.filter(({ startTime }) => field && startTime < field.startTime).map(({ name }) => name);
      });
      return gzippedKilobytes(scripts.filter((script) => asked.includes(script.url())));
    },
    /** Kilobytes of all scripts until now. */
    weight: () => gzippedKilobytes(scripts),
    close: () => context.close(),
  };
};

type TraceEvent = { name: string; pid: number; tid: number; dur?: number; args: { name?: string } };

/** Milliseconds of the longest task that the page's main thread has to do meanwhile. */
export const longestTask = async (page: Page, action: () => Promise<unknown>) => {
  const browser = page.context().browser();
  if (!browser) throw new Error('Браузер уже закрыт');
  await browser.startTracing(page, { categories: ['disabled-by-default-devtools.timeline'] });
  await action();
  const { traceEvents }: { traceEvents: TraceEvent[] } = JSON.parse(String(await browser.stopTracing()));
  const threadOf = ({ pid, tid }: TraceEvent) => `${pid} ${tid}`;
  const mainThreads = traceEvents.filter(({ args }) => args.name === 'CrRendererMain').map(threadOf);
  const tasks = traceEvents.filter((event) => event.name === 'RunTask' && mainThreads.includes(threadOf(event)));
  return Math.max(...tasks.map(({ dur = 0 }) => dur / 1000));
};
