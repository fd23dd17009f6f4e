import { type Browser, type BrowserContext, chromium, type Page } from 'playwright';
import { type PreviewServer, preview } from 'vite';
import { afterAll, afterEach, beforeAll, expect, inject } from 'vitest';
import type { Sandbox } from '../../sandbox';
import { findChromium, quietChromium } from '../../tools/chromium';

type Controls = Omit<Sandbox, 'world' | 'fetch'>;

export const NARROW = { width: 390, height: 800 };
export const WIDE = { width: 1200, height: 800 };

/** What a person would have seen when it went wrong. */
const describePages = async (context: BrowserContext) => {
  for (const page of context.pages()) console.error(page.url(), await page.locator('body').ariaSnapshot());
};

/** The built page with a world of its own behind it, for the tests of one file. */
export const startCabinet = () => {
  let server: PreviewServer;
  let browser: Browser;
  let address = '';
  const complaints: string[] = [];

  beforeAll(async () => {
    server = await preview({ build: { outDir: inject('builtPage') }, preview: { port: 0 }, logLevel: 'warn' });
    address = server.resolvedUrls?.local[0]?.replace(/\/$/, '') ?? '';
    browser = await chromium.launch({ executablePath: findChromium(), args: quietChromium });
  });

  afterEach(async ({ task }) => {
    for (const context of browser.contexts()) {
      if (task.result?.state === 'fail') await describePages(context);
      await context.close();
    }
    expect(complaints.splice(0)).toEqual([]);
  });

  afterAll(async () => {
    await browser?.close();
    await server?.close();
  });

  return {
    /** A person's browser, at an address of the cabinet. */
    open: async (path = '/', viewport = NARROW): Promise<Page> => {
      const context = await browser.newContext({ baseURL: address, locale: 'ru-RU', viewport });
      context.setDefaultTimeout(10_000);
      const page = await context.newPage();
      page.on('pageerror', (error) => complaints.push(error.message));
      await page.goto(path);
      return page;
    },
    /** One of the sandbox's controls, from afar. */
    control: async <Name extends keyof Controls>(name: Name, ...values: Parameters<Controls[Name]>) => {
      const reply = await fetch(`${address}/sandbox/${name}`, { method: 'POST', body: JSON.stringify(values) });
      return (await reply.json()) as ReturnType<Controls[Name]>;
    },
  };
};
