/** One use of the captcha service: its tokens serve once, so every protected call waits for a run of its own. */
export type CaptchaRun = { id: number; siteKey: string; end: (token: string) => void };

/** Runs one after the other; `show` hears which one is under way. */
export const createRuns = (show: (run: CaptchaRun | undefined) => void) => {
  const runs: CaptchaRun[] = [];
  let lastId = 0;
  let isClosed = false;

  return {
    add: (siteKey: string) =>
      new Promise<string>((resolve) => {
        if (isClosed) {
          resolve('');
          return;
        }
        lastId += 1;
        const run: CaptchaRun = {
          id: lastId,
          siteKey,
          end: (token) => {
            resolve(token);
            if (runs[0] !== run) return;
            runs.shift();
            show(runs[0]);
          },
        };
        runs.push(run);
        show(runs[0]);
      }),
    /** Nobody is left without an answer. */
    close: () => {
      isClosed = true;
      for (const run of runs.splice(0)) run.end('');
    },
  };
};
