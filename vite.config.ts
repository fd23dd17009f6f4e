import { defineConfig } from 'vite';
import { compiledWhileLoading } from './tools/compiledWhileLoading';
import { firstScriptLimit } from './tools/firstScriptLimit';
import { flagFont } from './tools/flagFont';
import { iconsApart } from './tools/iconsApart';
import { reactNativeWeb } from './tools/reactNativeWeb';
import { replacedComponents } from './tools/replacedComponents';
import { sandboxServer } from './tools/sandboxServer';
import { showroom } from './tools/showroom';

/** Modules that only define things: what a page doesn't use stays out of its script, though it stands behind one door. */
const onlyDefines = /\/src\/(ui|widgets|api|orderParams|enums|hosts)\/|\/src\/services\.ts$/;

const port = Number(process.env.PORT ?? 5173);

export default defineConfig({
  plugins: [
    reactNativeWeb(),
    replacedComponents(),
    sandboxServer(),
    compiledWhileLoading(),
    firstScriptLimit(),
    flagFont(),
    iconsApart(),
    showroom(),
  ],
  // Pages are built into folders of their own there while somebody works at this one.
  server: { port, strictPort: true, watch: { ignored: ['**/dist/**'] } },
  preview: { port, strictPort: true },
  build: {
    outDir: 'dist/web',
    target: 'es2022',
    chunkSizeWarningLimit: 900,
    rollupOptions: {
      // Otherwise every small part that two screens share is a request of its own. With more, the sign-in form's script,
      // which is always there, takes in what only the cabinet needs.
      output: { experimentalMinChunkSize: 3_000 },
      treeshake: { moduleSideEffects: (id) => !onlyDefines.test(id) },
      onwarn: (warning, warn) => {
        // Packages mark their client parts for servers that draw pages; here everything is client.
        if (warning.code !== 'MODULE_LEVEL_DIRECTIVE') warn(warning);
      },
    },
  },
});
