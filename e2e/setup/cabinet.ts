import type { Browser, BrowserContext, Page } from 'playwright';
import { afterAll, afterEach, beforeAll, beforeEach, expect, inject } from 'vitest';
import { createSandbox, type Sandbox } from '../../sandbox';
import { openBrowser, serveBuiltPage } from '../../tools/builtPage';

export const NARROW = { width: 390, height: 800 };
export const WIDE = { width: 1200, height: 800 };

/** What a person would have seen when it went wrong. */
const describePages = async (context: BrowserContext) => {
  for (const page of context.pages()) console.error(page.url(), await page.locator('body').ariaSnapshot());
};

/** The server behind the page: a new one for each test, and for each time that it is tried. */
export let sandbox: Sandbox;

/** The built page, for the tests of one file. */
export const startCabinet = () => {
  let server: Awaited<ReturnType<typeof serveBuiltPage>>;
  let browser: Browser;
  const complaints: string[] = [];

  beforeAll(async () => {
    server = await serveBuiltPage(inject('builtPage'), () => sandbox);
    browser = await openBrowser();
  });

  beforeEach(() => {
    sandbox = createSandbox();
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
      const context = await browser.newContext({ baseURL: server.address, locale: 'ru-RU', viewport });
      context.setDefaultTimeout(30_000);
      const page = await context.newPage();
      page.on('pageerror', (error) => complaints.push(error.message));
      await page.goto(path);
      return page;
    },
  };
};
