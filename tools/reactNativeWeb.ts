import { readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';
import type { Plugin, UserConfig } from 'vite';

/** What the phone bundler does by itself and the web bundler has to be told. */

const EXTENSIONS = [
  '.web.tsx',
  '.web.ts',
  '.web.mjs',
  '.web.js',
  '.mjs',
  '.js',
  '.mts',
  '.ts',
  '.jsx',
  '.tsx',
  '.json',
];

type Settings = Record<string, string | undefined>;

/** Each setting that the code may read, with what serves where a deployment sets none. */
const defaults: Settings = parseEnv(readFileSync('.env', 'utf8'));

const webConfig = (development: boolean, settings: Settings): UserConfig => ({
  define: {
    __DEV__: JSON.stringify(development),
    global: 'globalThis',
    'process.env.EXPO_OS': '"web"',
    // In `index.html`, which shows the logo before the app does.
    'import.meta.env.EXPO_PUBLIC_LOGO_DOMAIN': JSON.stringify(
      settings.EXPO_PUBLIC_LOGO_DOMAIN || defaults.EXPO_PUBLIC_LOGO_DOMAIN,
    ),
    ...Object.fromEntries(
      Object.entries(defaults).map(([name, value]) => [`process.env.${name}`, JSON.stringify(settings[name] ?? value)]),
    ),
  },
  resolve: {
    alias: [{ find: /^react-native$/, replacement: 'react-native-web' }],
    extensions: EXTENSIONS,
  },
  build: { commonjsOptions: { transformMixedEsModules: true } },
  optimizeDeps: {
    esbuildOptions: { resolveExtensions: EXTENSIONS, loader: { '.js': 'jsx' } },
  },
});

export const reactNativeWeb = (settings: Settings = process.env): Plugin => ({
  name: 'react-native-web',
  config: (_config, { mode }) => webConfig(mode !== 'production', settings),
});
