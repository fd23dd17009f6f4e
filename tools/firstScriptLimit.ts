import { resolve } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Plugin, Rollup } from 'vite';

/** Kilobytes, gzipped, of all that a new visitor's browser has to load before he sees the sign-in form. */
export const FIRST_SCRIPT_LIMIT = 200;

/** The page's own script, and the screen that a new visitor sees: wherever the bundler puts it, it counts. */
const START = resolve('index.web.ts');
const FORM = resolve('src/Screens/session/LoginWithShortCode/index.tsx');

type Bundle = Rollup.OutputBundle;

const chunkWith = (bundle: Bundle, module: string) =>
  Object.values(bundle).find((file) => file.type === 'chunk' && file.moduleIds.includes(module))?.fileName;

/** The given files with all that they import, each once. A part that loads later is no import. */
const withImports = (bundle: Bundle, names: string[], found = new Set<string>()): Rollup.OutputChunk[] =>
  names.flatMap((name) => {
    const file = bundle[name];
    if (found.has(name) || file?.type !== 'chunk') return [];
    found.add(name);
    return [file, ...withImports(bundle, file.imports, found)];
  });

/** Fails the build of a page whose sign-in form would come too late. */
export const firstScriptLimit = (): Plugin => {
  let tell: (message: string) => void;
  return {
    name: 'first-script-limit',
    apply: 'build',
    configResolved: ({ logger }) => {
      tell = (message) => logger.info(message);
    },
    generateBundle: {
      order: 'post',
      handler(_options, bundle) {
        const start = chunkWith(bundle, START);
        // Another page, built with the same settings.
        if (!start) return;
        const form = chunkWith(bundle, FORM);
        if (!form) this.error(`${FORM} is not in the page: name the screen that a new visitor sees first`);

        const files = withImports(bundle, [start, form]).map(({ fileName, code }) => ({
          fileName,
          kilobytes: gzipSync(code).length / 1000,
        }));
        const total = files.reduce((sum, { kilobytes }) => sum + kilobytes, 0);
        const figure = `Until the sign-in form the page loads ${total.toFixed(1)} KB of script, gzipped`;
        if (total <= FIRST_SCRIPT_LIMIT) return tell(`${figure}; the limit is ${FIRST_SCRIPT_LIMIT} KB`);
        this.error(
          [
            `${figure}. That is more than ${FIRST_SCRIPT_LIMIT} KB:`,
            ...files.map(({ fileName, kilobytes }) => `  ${kilobytes.toFixed(1)} KB  ${fileName}`),
            'What the form can do without belongs behind an import() that runs later.',
          ].join('\n'),
        );
      },
    },
  };
};
