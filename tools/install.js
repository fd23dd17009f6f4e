// Runs before the project's commands: installs the packages when they are missing or the lock file has changed.
import { execSync } from 'node:child_process';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';

const STAMP = 'node_modules/.installed';
const wanted = readFileSync('package-lock.json', 'utf8');
const installed = existsSync(STAMP) ? readFileSync(STAMP, 'utf8') : '';

if (wanted !== installed) {
  // Its warnings are about packages of packages, which nobody here can change.
  execSync('npm ci --no-audit --no-fund --loglevel=error', { stdio: 'inherit' });
  writeFileSync(STAMP, wanted);
}
