import { getRequestListener } from '@hono/node-server';
import { type Connect, type Plugin, runnerImport } from 'vite';
import type * as sandboxModule from '../sandbox';

const WELCOME = `
  Вход:  номер +7 900 000-00-02 (репетитор) или +7 900 000-00-05 (клиент), код 1234
         или тот же номер как логин, пароль sandbox1
`;

/** Puts a sandbox behind the page, both while developing and behind the built page. */
export const sandboxServer = (): Plugin => {
  const mount = async (middlewares: Connect.Server) => {
    const { module } = await runnerImport<typeof sandboxModule>('./sandbox/index.ts');
    const sandbox = module.createSandbox();
    // Only a connection that a test has dropped comes without a reply.
    const answer = getRequestListener((request, { outgoing }) =>
      sandbox.fetch(request).catch((dropped) => {
        outgoing.destroy();
        throw dropped;
      }),
    );
    middlewares.use((request, response, next) => {
      if (module.isSandboxPath(request.url ?? '')) answer(request, response);
      else next();
    });
  };
  return {
    name: 'sandbox-server',
    configureServer: (server) => {
      const { printUrls } = server;
      server.printUrls = () => {
        printUrls();
        console.log(WELCOME);
      };
      return mount(server.middlewares);
    },
    configurePreviewServer: ({ middlewares }) => mount(middlewares),
  };
};
