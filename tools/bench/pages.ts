import { execFileSync } from 'node:child_process';
import { resolve } from 'node:path';
import { build, preview } from 'vite';
import { sandboxServer } from '../sandboxServer';

const FOLDER = 'tools/bench';
const outDir = (name: string) => resolve('dist/bench', name);

/** Builds a page with the app's own settings. */
export const buildPage = async (name: string, root = `${FOLDER}/${name}`) => {
  await build({
    configFile: resolve('vite.config.ts'),
    root,
    logLevel: 'warn',
    build: { outDir: outDir(name), emptyOutDir: true },
  });
  return name;
};

/** Builds the app's page with the bundler of the phones. */
export const buildWithMetro = async (name: string) => {
  execFileSync(resolve('node_modules/.bin/expo'), ['export', '--platform', 'web', '--output-dir', outDir(name)], {
    cwd: `${FOLDER}/metro`,
    env: { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  return name;
};

/** Puts a built page and a fresh sandbox on a free port. */
export const serve = async (name: string) => {
  const server = await preview({
    configFile: false,
    logLevel: 'warn',
    plugins: [sandboxServer()],
    build: { outDir: outDir(name) },
    preview: { port: 0 },
  });
  const address = server.resolvedUrls?.local[0];
  if (!address) throw new Error(`Страница ${name} никому не видна`);
  return { address, close: () => server.close() };
};
