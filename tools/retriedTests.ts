import type { Reporter } from 'vitest/node';

/** Names the tests that failed at first and passed when tried again: they need a look, though the run is green. */
export const retriedTests: Reporter = {
  onTestRunEnd: (modules) => {
    for (const module of modules) {
      for (const test of module.children.allTests()) {
        if (test.diagnostic()?.flaky) {
          console.log(`Passed only when tried again: ${module.relativeModuleId} > ${test.fullName}`);
        }
      }
    }
  },
};
