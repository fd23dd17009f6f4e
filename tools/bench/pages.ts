import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { resolve } from 'node:path';
import { build } from 'vite';

/** The page that people get; any other name is that of a folder here, which holds a page to measure or compare with. */
export const APP = 'app';

const FOLDER = 'tools/bench';

/** Builds a page with the app's own settings. */
const buildPage = (name: string, outDir: string) =>
  build({
    configFile: resolve('vite.config.ts'),
    root: name === APP ? '.' : `${FOLDER}/${name}`,
    logLevel: 'warn',
    build: { outDir, emptyOutDir: true },
  });

/** Builds the app's page with the bundler of the phones. */
const buildWithMetro = (name: string, outDir: string) =>
  execFileSync(resolve('node_modules/.bin/expo'), ['export', '--platform', 'web', '--output-dir', outDir], {
    cwd: `${FOLDER}/${name}`,
    env: { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' },
    stdio: ['ignore', 'ignore', 'inherit'],
  });

/** Gives the folder of the built page. */
export const makePage = async (name: string) => {
  const outDir = resolve('dist/bench', name);
  if (existsSync(`${FOLDER}/${name}/metro.config.cjs`)) buildWithMetro(name, outDir);
  else await buildPage(name, outDir);
  return outDir;
};
