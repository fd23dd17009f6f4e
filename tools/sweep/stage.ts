import { chromium } from 'playwright';
import { preview } from 'vite';
import { createSandbox, isSandboxPath, type Sandbox } from '../../sandbox';
import { findChromium, quietChromium } from '../chromium';
import { answerFrom } from '../sandboxServer';

const HEADER = 'x-sandbox';

/** A built page and a browser. Each person who is let in has a sandbox of his own, so that many can come at once. */
export const openStage = async (builtPage: string) => {
  const sandboxes = new Map<string, Sandbox>();
  const answer = answerFrom((request) => {
    const sandbox = sandboxes.get(request.headers.get(HEADER) ?? '');
    if (!sandbox) throw new Error(`Nobody has asked for ${request.url}`);
    return sandbox;
  });
  const server = await preview({
    configFile: false,
    logLevel: 'warn',
    build: { outDir: builtPage },
    preview: { port: 0 },
    plugins: [
      {
        name: 'a-sandbox-each',
        configurePreviewServer: ({ middlewares }) => {
          middlewares.use((request, response, next) => {
            if (isSandboxPath(request.url ?? '')) answer(request, response);
            else next();
          });
        },
      },
    ],
  });
  const baseURL = server.resolvedUrls?.local[0];
  const browser = await chromium.launch({ executablePath: findChromium(), args: quietChromium });
  // One moment for all: what the records say about their age is the same in each try.
  const now = new Date();
  let count = 0;

  return {
    letIn: async (width: number, personId?: number) => {
      const sandbox = createSandbox({ now });
      const name = String(count++);
      sandboxes.set(name, sandbox);
      // High enough for what one would scroll to on most screens.
      const context = await browser.newContext({
        baseURL,
        locale: 'ru-RU',
        viewport: { width, height: 1400 },
        extraHTTPHeaders: { [HEADER]: name },
      });
      context.setDefaultTimeout(20_000);
      const person = sandbox.world.people.find(({ id }) => id === personId);
      // As the site does it for its visitors.
      if (person) {
        const value = sandbox.world.accounts.issueToken(person);
        await context.addCookies([{ name: 'x-auth-token', value, url: baseURL }]);
      }
      const leave = async () => {
        await context.close();
        sandboxes.delete(name);
      };
      return { sandbox, page: await context.newPage(), leave };
    },
    close: async () => {
      await browser.close();
      await server.close();
    },
  };
};

export type Stage = Awaited<ReturnType<typeof openStage>>;
