// Measures the page: `npm run bench`. Node.js reads no TypeScript by itself, the web bundler does.
import { runnerImport } from 'vite';

process.env.NODE_ENV = 'production';
const { module } = await runnerImport('./tools/bench/bench.ts');
await module.bench();
