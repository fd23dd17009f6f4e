import { execFileSync } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { TestProject } from 'vitest/node';

declare module 'vitest' {
  interface ProvidedContext {
    /** The folder of the built page. */
    builtPage: string;
  }
}

/**
 * The page as people get it, built once for all journeys: in a process of its own, since this one is marked as a test
 * run, and in a folder of its own, since another run may be under way.
 */
export default ({ provide }: TestProject) => {
  const folder = mkdtempSync(join(tmpdir(), 'cabinet-'));
  const build = ['node_modules/vite/bin/vite.js', 'build', '--emptyOutDir', '--logLevel', 'warn', '--outDir', folder];
  execFileSync(process.execPath, build, { env: { ...process.env, NODE_ENV: 'production' }, stdio: 'inherit' });
  provide('builtPage', folder);
  return () => rmSync(folder, { recursive: true });
};
