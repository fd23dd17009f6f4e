import { useEffect, useEffectEvent } from 'react';

/** So long after the last key the typing counts as finished. */
export const SEARCH_DELAY = 500;

type StepLoad = {
  /** What is loaded is needed now. */
  isNeeded: boolean;
  /** What the load depends on: it runs again when their content changes. */
  values: readonly unknown[];
  load: () => void;
  /** Waits first, and begins the wait anew with each change. */
  delay?: number;
};

/** Keeps loaded what a step offers, from the answers there are. */
export const useStepLoad = ({ isNeeded, values, load, delay }: StepLoad) => {
  const loadNow = useEffectEvent(load);
  const content = JSON.stringify(values);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the content tells when to load, not how
  useEffect(() => {
    if (!isNeeded) return;
    if (!delay) {
      loadNow();
      return;
    }
    const timer = setTimeout(loadNow, delay);
    return () => clearTimeout(timer);
  }, [isNeeded, content, delay]);
};
