import { setTimeout as pause } from 'node:timers/promises';
import type { Page } from 'playwright';
import { createSandbox } from '../../sandbox';
import type { World } from '../../sandbox/world';
import { handOverToken, openBrowser, serveBuiltPage } from '../builtPage';
import { APP, makePage } from './pages';

/** Milliseconds that each call takes: a page that asks one thing after another has to pay for it. */
const CALL = 100;

type Visitor = {
  /** The app, or a folder here with another page. */
  page?: string;
  /** Who is signed in: 2 is +7 900 000-00-02. Nobody, when left out. */
  as?: number;
  /** Puts into the sandbox what the sample world has too little of. */
  fill?: (world: World) => void;
};

/** Where rows are measured: pages, built when they are first asked for, and a browser. */
export const openStage = async () => {
  let sandbox = createSandbox();
  let waiting = 0;
  let waited = 0;

  const answerSlowly = async (request: Request) => {
    const { fetch } = sandbox;
    // Calls made at the same time are waited for together.
    if (!waiting) waited += CALL;
    waiting++;
    await pause(CALL);
    waiting--;
    return fetch(request);
  };

  const serve = async (name: string) => serveBuiltPage(await makePage(name), () => ({ fetch: answerSlowly }));
  const servers = new Map<string, ReturnType<typeof serve>>();
  const browser = await openBrowser();

  return {
    /** A new visitor's empty tab, with nothing in the browser's cache and a sandbox of his own: `goto` goes on. */
    letIn: async ({ page: name = APP, as, fill }: Visitor = {}): Promise<Page> => {
      const server = servers.get(name) ?? serve(name);
      servers.set(name, server);
      const { address } = await server;

      sandbox = createSandbox();
      fill?.(sandbox.world);
      waited = 0;
      const context = await browser.newContext({
        baseURL: address,
        locale: 'ru-RU',
        viewport: { width: 1000, height: 800 },
      });
      await handOverToken(context, address, sandbox, as);
      // Under observation each line of the page's log costs it several milliseconds.
      await context.addInitScript(() => {
        for (const method of ['log', 'warn', 'groupCollapsed', 'groupEnd'] as const) console[method] = () => {};
      });
      return context.newPage();
    },
    /** Milliseconds for which the newest visitor has had to wait for the server. */
    waited: () => waited,
    clear: () => Promise.all(browser.contexts().map((context) => context.close())),
    close: async () => {
      await browser.close();
      for (const server of servers.values()) await (await server).close();
    },
  };
};

export type Stage = Awaited<ReturnType<typeof openStage>>;
