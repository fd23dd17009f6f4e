import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Plugin } from 'vite';

const ADDRESS = '/css/TwemojiMozilla.woff2';

const readFont = () =>
  readFileSync(createRequire(import.meta.url).resolve('country-flag-emoji-polyfill/dist/TwemojiCountryFlags.woff2'));

/** Windows has no pictures for the flags of countries: there the page loads this font. */
export const flagFont = (): Plugin => ({
  name: 'flag-font',
  configureServer: ({ middlewares }) => {
    middlewares.use(ADDRESS, (_request, response) => response.end(readFont()));
  },
  generateBundle() {
    this.emitFile({ type: 'asset', fileName: ADDRESS.slice(1), source: readFont() });
  },
});
