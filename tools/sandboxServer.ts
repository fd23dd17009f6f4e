import { getRequestListener } from '@hono/node-server';
import { type Connect, type Plugin, runnerImport } from 'vite';
import type * as sandboxModule from '../sandbox';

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
    configureServer: ({ middlewares }) => mount(middlewares),
    configurePreviewServer: ({ middlewares }) => mount(middlewares),
  };
};
