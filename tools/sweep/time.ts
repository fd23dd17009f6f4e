import { setTimeout as pause } from 'node:timers/promises';
import type { Page, Request } from 'playwright';
import type { Sandbox } from '../../sandbox';

const isCallTo = (call: string) => {
  const [method, path = ''] = call.split(' ');
  const pattern = new RegExp(`^${path.replace(/:\w+/g, '[^/]+')}$`);
  return (request: Request) => request.method() === method && pattern.test(new URL(request.url()).pathname);
};

/** Milliseconds by which the page's time is ahead: where the real one overtakes it, the browser may draw no more. */
const LEAD = 3_600_000;

const MOMENT = 50;

/** So many calls without an answer, and the browser sends no others. */
const CONNECTIONS = 6;

/** Real milliseconds after which a page has broken down. */
const TOO_LONG = 120_000;

/**
 * The page's time stands still until it is told to pass, and then passes at once. The server's answers take none of it.
 * So what a person sees a second later doesn't depend on how busy this machine is.
 */
export const holdTime = async (page: Page, sandbox: Sandbox) => {
  const browser = await page.context().newCDPSession(page);
  type Policy = Parameters<typeof browser.send<'Emulation.setVirtualTimePolicy'>>[1];
  const passBy = async (policy: Policy) => {
    const passed = new Promise((resolve) => browser.once('Emulation.virtualTimeBudgetExpired', () => resolve(true)));
    await browser.send('Emulation.setVirtualTimePolicy', policy);
    const hasPassed = await Promise.race([passed, pause(TOO_LONG, false, { ref: false })]);
    if (!hasPassed) throw new Error('Страница остановилась');
  };
  const start = sandbox.world.clock.now().valueOf() - LEAD;
  await passBy({ policy: 'advance', budget: LEAD, initialVirtualTime: start / 1000 });

  const unanswered = new Set<Request>();
  const heldBack = new Set<Request>();
  let isHolding = false;
  let isHeldBack = (_: Request) => false;
  page.on('request', (request) => {
    if (request.resourceType() !== 'media') (isHeldBack(request) ? heldBack : unanswered).add(request);
  });
  const forget = (request: Request) => {
    unanswered.delete(request);
    heldBack.delete(request);
  };
  page.on('requestfinished', forget);
  page.on('requestfailed', forget);

  const pass = async (milliseconds: number) => {
    if (!isHolding) return passBy({ policy: 'pauseIfNetworkFetchesPending', budget: milliseconds });
    // The browser waits for all answers or for none, and some will not come.
    for (let left = milliseconds; left > 0; left -= MOMENT) {
      while (unanswered.size && heldBack.size < CONNECTIONS)
        await Promise.all([passBy({ policy: 'advance', budget: 1 }), pause(5)]);
      await passBy({ policy: 'advance', budget: MOMENT });
    }
  };

  return {
    pass,
    /** For what may have to wait for something in the page. */
    passDuring: async <Result>(work: Promise<Result>) => {
      let isDone = false;
      const end = () => {
        isDone = true;
      };
      const ended = work.then(end, end);
      while (!isDone) {
        await Promise.race([ended, pause(MOMENT)]);
        if (!isDone) await pass(MOMENT);
      }
      return work;
    },
    isHoldingBack: () => heldBack.size > 0,
    /** From now on the call isn't answered. */
    holdBack: (call: string) => {
      let letGo = () => {};
      const until = new Promise<void>((resolve) => {
        letGo = resolve;
      });
      sandbox.always(call, { until });
      isHolding = true;
      isHeldBack = isCallTo(call);
      const answerOthers = () => {
        sandbox.always(call, {});
        isHeldBack = () => false;
      };
      return {
        /** Who asks now is answered at once. */
        answerOthers,
        release: () => {
          answerOthers();
          for (const request of heldBack) unanswered.add(request);
          heldBack.clear();
          isHolding = false;
          letGo();
        },
      };
    },
  };
};

export type Time = Awaited<ReturnType<typeof holdTime>>;
