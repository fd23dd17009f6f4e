let query: MediaQueryList | undefined;

/** Whether the person has asked the system for less motion. */
export const motionIsReduced = () => {
  query ??= globalThis.matchMedia?.('(prefers-reduced-motion: reduce)');
  return query?.matches ?? false;
};
