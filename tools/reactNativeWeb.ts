import { readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';
import { transformAsync } from '@babel/core';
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
    // The worklets package asks whether it runs under a test runner of the phone world.
    'process.env.JEST_WORKER_ID': 'undefined',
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

/** Functions that run on the phones' interface thread are marked at build time; the web build needs the marks too. */
const worklets = (): Plugin => ({
  name: 'worklets',
  async transform(code, id) {
    if (id.includes('/node_modules/') || !/\.tsx?$/.test(id) || !code.includes('react-native-reanimated')) return null;
    const result = await transformAsync(code, {
      filename: id,
      babelrc: false,
      configFile: false,
      sourceMaps: true,
      parserOpts: { plugins: ['typescript', 'jsx'] },
      plugins: ['react-native-worklets/plugin'],
    });
    return result?.code ? { code: result.code, map: result.map } : null;
  },
});

export const reactNativeWeb = (settings: Settings = process.env): Plugin[] => [
  { name: 'react-native-web', config: (_config, { mode }) => webConfig(mode !== 'production', settings) },
  { ...worklets(), enforce: 'pre' },
];
