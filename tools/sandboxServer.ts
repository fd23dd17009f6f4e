import { getRequestListener } from '@hono/node-server';
import { type Connect, type Plugin, runnerImport } from 'vite';
import type * as sandboxModule from '../sandbox';

const WELCOME = `
  Вход:  номер +7 900 000-00-02 (репетитор) или +7 900 000-00-05 (клиент), код 1234
         или тот же номер как логин, пароль sandbox1
`;

const load = async () => {
  const { module } = await runnerImport<typeof sandboxModule>('./sandbox/index.ts');
  return { isSandboxPath: module.isSandboxPath, sandbox: module.createSandbox() };
};

/** Answers each request with the sandbox that is chosen for it. */
export const answerFrom = (choose: (request: Request) => Pick<sandboxModule.Sandbox, 'fetch'>) =>
  getRequestListener((request, { outgoing }) =>
    // Only a connection that a test has dropped comes without a reply.
    choose(request)
      .fetch(request)
      .catch((dropped) => {
        outgoing.destroy();
        throw dropped;
      }),
  );

type Answer = ReturnType<typeof answerFrom>;

/** What is meant for the server goes to the sandbox, anything else is a file of the page. */
export const putBehind = (middlewares: Connect.Server, isForServer: (url: string) => boolean, answer: Answer) => {
  middlewares.use((request, response, next) => {
    if (isForServer(request.url ?? '')) answer(request, response);
    else next();
  });
};

/** Gives what starts the sandbox anew. */
const mount = async (middlewares: Connect.Server) => {
  let current = await load();
  putBehind(
    middlewares,
    (url) => current.isSandboxPath(url),
    answerFrom(() => current.sandbox),
  );
  return async () => {
    current = await load();
  };
};

/** Puts a sandbox behind the page, both while developing and behind the built page. */
export const sandboxServer = (): Plugin => ({
  name: 'sandbox-server',
  configureServer: async (server) => {
    const { printUrls, watcher, config } = server;
    server.printUrls = () => {
      printUrls();
      console.log(WELCOME);
    };
    const startAnew = await mount(server.middlewares);
    watcher.on('change', (file) => {
      if (!file.includes('/sandbox/') || file.includes('.test.')) return;
      startAnew().catch((error) => config.logger.error(`The sandbox stays as it was: ${error}`));
    });
  },
  configurePreviewServer: async ({ middlewares }) => {
    await mount(middlewares);
  },
});
