import react from '@vitejs/plugin-react';
import type { Plugin, PluginOption } from 'vite';

/** Modules that others hold on to (slices, the store, lists of routes) can't be replaced one by one. */
const reloadForTheRest = (): Plugin => ({
  name: 'reload-for-the-rest',
  apply: 'serve',
  // Components take longer to prepare: begin before the browser asks for them.
  config: () => ({ server: { warmup: { clientFiles: ['index.web.ts'] } } }),
  hotUpdate({ modules }) {
    if (modules.every((module) => module.isSelfAccepting)) return;
    this.environment.hot.send({ type: 'full-reload' });
    return [];
  },
  configureServer: ({ environments: { client } }) => {
    // The page found more than components in what was saved. Without this its importers would be replaced, up to the app.
    client.hot.on('vite:invalidate', () => client.hot.send({ type: 'full-reload' }));
  },
});

/**
 * While the page is being developed, a saved component takes its place in it: dialogs stay open, and what was typed
 * stays. Anything else that is saved loads the page anew.
 */
export const replacedComponents = (): PluginOption => [
  react().map((plugin) => ({ ...plugin, apply: 'serve' })),
  reloadForTheRest(),
];
