import * as icons from '@mdi/js';
import type { Plugin } from 'vite';

const paths: Record<string, string> = icons;

const imports = /import \{([^}]+)\} from '@mdi\/js'/g;
const MODULE = '\0icon:';

/**
 * All icons stand in one module, which a bundler can't divide: the sign-in form would load those of the whole app. Here
 * each is a module of its own, and comes with the first screen that draws it.
 */
export const iconsApart = (): Plugin => ({
  name: 'icons-apart',
  apply: 'build',
  enforce: 'pre',
  resolveId: (id) => (id.startsWith(MODULE) ? id : undefined),
  load: (id) => {
    if (!id.startsWith(MODULE)) return undefined;
    const name = id.slice(MODULE.length);
    return { code: `export const ${name} = ${JSON.stringify(paths[name])};`, moduleSideEffects: false };
  },
  transform: (code) => {
    if (!code.includes("'@mdi/js'")) return undefined;
    const toModules = (_import: string, names: string) =>
      names
        .split(',')
        .map((name) => name.trim())
        .filter(Boolean)
        .map((name) => `import { ${name} } from ${JSON.stringify(MODULE + name)}`)
        .join(';');
    return { code: code.replace(imports, toModules), map: null };
  },
});
