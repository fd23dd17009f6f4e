import { createSandbox, type Sandbox } from '../../sandbox';
import { handOverToken, openBrowser, serveBuiltPage } from '../builtPage';

const HEADER = 'x-sandbox';

const MOSCOW = { latitude: 55.75, longitude: 37.62 };

/** A built page and a browser. Each person who is let in has a sandbox of his own, so that many can come at once. */
export const openStage = async (builtPage: string) => {
  const sandboxes = new Map<string, Sandbox>();
  const server = await serveBuiltPage(builtPage, (request) => {
    const sandbox = sandboxes.get(request.headers.get(HEADER) ?? '');
    if (!sandbox) throw new Error(`Nobody has asked for ${request.url}`);
    return sandbox;
  });
  const browser = await openBrowser();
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
        baseURL: server.address,
        locale: 'ru-RU',
        viewport: { width, height: 1400 },
        extraHTTPHeaders: { [HEADER]: name },
        geolocation: MOSCOW,
        permissions: ['geolocation'],
      });
      context.setDefaultTimeout(60_000);
      await handOverToken(context, server.address, sandbox, personId);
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
