import type { CommonRemoteApiErrors } from '../src/enums';
import { isCallTo, type Route } from './routing';

/** What may happen to a call in place of, or besides, its usual reply. */
export type Effect = {
  /** Milliseconds until the reply. */
  delay?: number;
  /** The reply waits for it. */
  until?: Promise<unknown>;
  status?: number;
  /** The connection breaks before anything is done, and no reply comes. */
  drop?: boolean;
  /** The work is done, but its reply gets lost. With a `status` besides, a gateway answers in its place. */
  lost?: boolean;
  refuse?: { errorMessage?: string; errorCode?: CommonRemoteApiErrors };
  /** The reply brings the person a new token; the old one stays valid. */
  newToken?: boolean;
  headers?: Record<string, string>;
  /** The reply waits until the next one from the same path has gone. */
  overtaken?: boolean;
};

export class DroppedConnection extends Error {}

// Real time, also in tests that have replaced the timers.
const { setTimeout: setRealTimeout } = globalThis;

export const createEffects = (routes: Route[]) => {
  const once: { call: string; effect: Effect }[] = [];
  const permanent = new Map<string, Effect>();
  const held: { route: Route; release: () => void }[] = [];

  const known = (call: string) => {
    if (!routes.some((route) => isCallTo(route, call))) throw new Error(`The sandbox has no call ${call}`);
    return call;
  };

  return {
    next: (call: string, effect: Effect) => {
      once.push({ call: known(call), effect });
    },
    /** An empty record ends what went before. */
    always: (call: string, effect: Effect) => {
      permanent.set(known(call), effect);
    },
    take: (route: Route): Effect => {
      const lasting = [...permanent].filter(([call]) => isCallTo(route, call)).map(([, effect]) => effect);
      const position = once.findIndex(({ call }) => isCallTo(route, call));
      const passing = position < 0 ? [] : once.splice(position, 1).map(({ effect }) => effect);
      return Object.assign({}, ...lasting, ...passing);
    },
    untilOvertaken: (route: Route) => new Promise<void>((release) => held.push({ route, release })),
    releaseOvertaken: (route: Route) => {
      const waiting = held.filter((one) => one.route.path === route.path);
      for (const one of waiting) held.splice(held.indexOf(one), 1);
      // Let the newer reply arrive first.
      if (waiting.length) setRealTimeout(() => waiting.forEach(({ release }) => void release()), 20);
    },
  };
};
