// Measures the page: `npm run bench`, or a row of it: `npm run bench -- orders`. Node.js reads no TypeScript by itself,
// the web bundler does.
import { runnerImport } from 'vite';

process.env.NODE_ENV = 'production';
const { module } = await runnerImport('./tools/bench/bench.ts');
process.exitCode = await module.bench(process.argv.slice(2));
