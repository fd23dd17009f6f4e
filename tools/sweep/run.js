// Tries every screen with every fault: `npm run sweep`. Node.js reads no TypeScript by itself, the web bundler does.
import { runnerImport } from 'vite';

process.env.NODE_ENV = 'production';
const { module } = await runnerImport('./tools/sweep/sweep.ts');
process.exitCode = await module.sweep(process.argv.slice(2));
