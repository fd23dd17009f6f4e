// Runs before the project's commands: installs the packages when they are missing or the lock file has changed.
import { execSync } from 'node:child_process';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';

const STAMP = 'node_modules/.installed';
const wanted = readFileSync('package-lock.json', 'utf8');
const installed = existsSync(STAMP) ? readFileSync(STAMP, 'utf8') : '';

if (wanted !== installed) {
  execSync('npm ci --no-audit --no-fund', { stdio: 'inherit' });
  writeFileSync(STAMP, wanted);
}
