import type { Plugin } from 'vite';

/**
 * Chromium compiles a script so marked as a whole while it is still arriving, instead of each function when it is first
 * called. Most of what the page is sent runs at once, so that it starts about a tenth sooner.
 */
export const compiledWhileLoading = (): Plugin => ({
  name: 'compiled-while-loading',
  generateBundle: {
    order: 'post',
    handler: (_options, bundle) => {
      for (const file of Object.values(bundle)) {
        if (file.type === 'chunk') file.code = `//# allFunctionsCalledOnLoad\n${file.code}`;
      }
    },
  },
});
