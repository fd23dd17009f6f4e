import { type BrowserContext, chromium } from 'playwright';
import { preview } from 'vite';
import { isSandboxPath, type Sandbox } from '../sandbox';
import { findChromium, quietChromium } from './chromium';
import { answerFrom, putBehind } from './sandboxServer';

/** Serves the built page in a folder, with a sandbox behind it that is chosen for each request. */
export const serveBuiltPage = async (folder: string, choose: Parameters<typeof answerFrom>[0]) => {
  const answer = answerFrom(choose);
  const server = await preview({
    configFile: false,
    logLevel: 'warn',
    build: { outDir: folder },
    preview: { port: 0 },
    plugins: [
      {
        name: 'chosen-sandbox',
        configurePreviewServer: ({ middlewares }) => putBehind(middlewares, isSandboxPath, answer),
      },
    ],
  });
  const [address] = server.resolvedUrls?.local ?? [];
  if (!address) throw new Error(`The page in ${folder} has no address`);
  return { address, close: () => server.close() };
};

export const openBrowser = () => chromium.launch({ executablePath: findChromium(), args: quietChromium });

/** Signs somebody in, if there is such a person, as the site does it for its visitors. */
export const handOverToken = async (context: BrowserContext, address: string, { world }: Sandbox, id?: number) => {
  const person = world.people.find((candidate) => candidate.id === id);
  if (!person) return;
  await context.addCookies([{ name: 'x-auth-token', value: world.accounts.issueToken(person), url: address }]);
};
