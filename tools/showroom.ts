import { readFile } from 'node:fs/promises';
import type { Plugin } from 'vite';

/** Shows the components one by one at `/kit` while the page is being developed. No build contains it. */
export const showroom = (): Plugin => ({
  name: 'showroom',
  apply: 'serve',
  // Packages that a browser meets only while it is at work would reload the page under it.
  config: () => ({ optimizeDeps: { entries: ['index.html', 'showroom/**/*.tsx'] } }),
  configureServer: ({ middlewares, transformIndexHtml }) => {
    middlewares.use('/kit', async (request, response, next) => {
      try {
        const page = await readFile('showroom/index.html', 'utf8');
        response.setHeader('Content-Type', 'text/html');
        response.end(await transformIndexHtml(request.originalUrl ?? '/kit', page));
      } catch (failure) {
        next(failure);
      }
    });
  },
});
