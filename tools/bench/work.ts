import type { Page } from 'playwright';

type TraceEvent = {
  name: string;
  pid: number;
  tid: number;
  ts: number;
  /** Microseconds for which the thread had the processor. */
  tdur?: number;
  args: { name?: string };
};

const MARK = 'measured page';

/**
 * What the page's main thread does during the action, in milliseconds of the processor: its longest task, which is how
 * long the page would not answer a press, and all of them. What else the machine does hardly changes them.
 */
export const workDuring = async (page: Page, action: () => Promise<unknown>) => {
  const browser = page.context().browser();
  if (!browser) throw new Error('Браузер уже закрыт');
  await browser.startTracing(page, { categories: ['disabled-by-default-devtools.timeline', 'blink.user_timing'] });
  await action();
  // The action may have led to another process; this tells which one shows the page.
  await page.evaluate((mark) => performance.mark(mark).name, MARK);
  const { traceEvents }: { traceEvents: TraceEvent[] } = JSON.parse(String(await browser.stopTracing()));

  const end = traceEvents.find(({ name }) => name === MARK);
  if (!end) throw new Error('Браузер не рассказал о работе страницы');
  const tasks = traceEvents
    .filter(({ name, pid, tid, ts }) => name === 'RunTask' && pid === end.pid && tid === end.tid && ts < end.ts)
    .map(({ tdur = 0 }) => tdur / 1000);
  return { value: Math.max(0, ...tasks), total: tasks.reduce((sum, task) => sum + task, 0) };
};

/**
 * The page's work while the mouse's wheel turns above a thing, a hundred times for each step: downwards, or upwards by a
 * negative one.
 */
export const workOfScrolling = async (page: Page, over: string | RegExp, steps = [120]) => {
  // Finding it is work too, but the measurement's.
  await page.getByText(over).first().hover();
  return workDuring(page, async () => {
    for (const step of steps) {
      for (let turn = 0; turn < 100; turn++) {
        await page.mouse.wheel(0, step);
        await page.waitForTimeout(30);
      }
    }
  });
};
