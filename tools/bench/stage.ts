import { setTimeout as pause } from 'node:timers/promises';
import { getRequestListener } from '@hono/node-server';
import { chromium, type Page } from 'playwright';
import { preview } from 'vite';
import { createSandbox, isSandboxPath } from '../../sandbox';
import type { World } from '../../sandbox/world';
import { findChromium, quietChromium } from '../chromium';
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

  const answer = getRequestListener(async (request) => {
    const { fetch } = sandbox;
    // Calls made at the same time are waited for together.
    if (!waiting) waited += CALL;
    waiting++;
    await pause(CALL);
    waiting--;
    return fetch(request);
  });

  const serve = async (name: string) => {
    const server = await preview({
      configFile: false,
      logLevel: 'warn',
      build: { outDir: await makePage(name) },
      preview: { port: 0 },
      plugins: [
        {
          name: 'slow-sandbox',
          configurePreviewServer: ({ middlewares }) => {
            middlewares.use((request, response, next) => {
              if (isSandboxPath(request.url ?? '')) answer(request, response);
              else next();
            });
          },
        },
      ],
    });
    return { baseURL: server.resolvedUrls?.local[0], close: () => server.close() };
  };
  const servers = new Map<string, ReturnType<typeof serve>>();
  const browser = await chromium.launch({ executablePath: findChromium(), args: quietChromium });

  return {
    /** A new visitor's empty tab, with nothing in the browser's cache and a sandbox of his own: `goto` goes on. */
    letIn: async ({ page: name = APP, as, fill }: Visitor = {}): Promise<Page> => {
      const server = servers.get(name) ?? serve(name);
      servers.set(name, server);
      const { baseURL } = await server;

      sandbox = createSandbox();
      fill?.(sandbox.world);
      waited = 0;
      const context = await browser.newContext({ baseURL, locale: 'ru-RU', viewport: { width: 1000, height: 800 } });
      const person = sandbox.world.people.find(({ id }) => id === as);
      // As the site does it for its visitors.
      if (person) {
        const value = sandbox.world.accounts.issueToken(person);
        await context.addCookies([{ name: 'x-auth-token', value, url: baseURL }]);
      }
      // Under observation each line of the page's log costs it several milliseconds.
      await context.addInitScript(() => {
        for (const method of ['log', 'warn', 'groupCollapsed'] as const) console[method] = () => {};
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
