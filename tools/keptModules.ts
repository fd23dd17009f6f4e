import type { Plugin } from 'vite';

/**
 * In a single run no module changes: a page that tests one file after another asks for each module once, not again for
 * every file. What a test has mocked doesn't come from here, and isn't kept.
 */
export const keptModules = (): Plugin => ({
  name: 'kept-modules',
  apply: () => process.argv.includes('run'),
  configureServer: ({ middlewares }) => {
    middlewares.use((_request, response, next) => {
      const setHeader = response.setHeader.bind(response);
      response.setHeader = (name, value) =>
        setHeader(name, name === 'Cache-Control' && value === 'no-cache' ? 'max-age=3600' : value);
      next();
    });
  },
});
