import { useEffect, useLayoutEffect, useRef, useState } from 'react';

type Route = { key: string };
type Card<Description> = {
  key: string;
  description: Description;
  isLeaving: boolean;
  isOnTop: boolean;
  /** Another route lies beneath. */
  hasWayBack: boolean;
};

/**
 * The routes to draw: those of the stack, and for the time of its exit the one that was on top and has left. It is drawn
 * from what it was last described with.
 */
export const useCards = <Description>(
  routes: readonly Route[],
  descriptions: Record<string, Description>,
  exitDuration: number,
): Card<Description>[] => {
  const staying = routes.flatMap(({ key }, index) => {
    const description = descriptions[key];
    return description
      ? [{ key, description, isLeaving: false, isOnTop: index === routes.length - 1, hasWayBack: index > 0 }]
      : [];
  });

  // Not a state: after a sign-in the routes have new keys in every attempt to draw them, until one is on the screen.
  const lastTop = useRef<Card<Description>>(undefined);
  const top = lastTop.current;
  const hasLeft = top && !routes.some(({ key }) => key === top.key);
  const [leaving, setLeaving] = useState<Card<Description>>();
  const drawnLeaving = hasLeft ? { ...top, isLeaving: true, isOnTop: false } : leaving;

  useLayoutEffect(() => {
    lastTop.current = staying.at(-1);
    if (hasLeft) setLeaving(drawnLeaving);
  });

  useEffect(() => {
    if (!leaving) return;
    const timer = setTimeout(() => setLeaving(undefined), exitDuration);
    return () => clearTimeout(timer);
  }, [leaving, exitDuration]);

  return drawnLeaving ? [...staying, drawnLeaving] : staying;
};
