import { execFileSync } from 'node:child_process';

export const BUILT_PAGE = 'dist/journeys';

/** The page as people get it, built once for all journeys. In a process of its own: this one is marked as a test run. */
export default () => {
  execFileSync(
    process.execPath,
    ['node_modules/vite/bin/vite.js', 'build', '--outDir', BUILT_PAGE, '--logLevel', 'warn'],
    {
      env: { ...process.env, NODE_ENV: 'production' },
      stdio: 'inherit',
    },
  );
};
