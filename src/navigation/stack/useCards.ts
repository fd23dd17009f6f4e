import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { hasBrowserMovedPage } from './browserMotion';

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
 *
 * What comes meanwhile ends the exit: a page resets its slice when it closes, which would empty the next one's. A page
 * that comes back while it leaves simply stays.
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
  const lastDrawn = useRef<Card<Description>[]>([]);
  const [lastLeaving, setLeaving] = useState<Card<Description>>();
  const isAmong = (cards: readonly Route[]) => (card: Route) => cards.some(({ key }) => key === card.key);

  const top = lastDrawn.current.at(-1);
  const hasLeft = top && !isAmong(routes)(top);
  const hasNew = !routes.every(isAmong(lastDrawn.current));
  const candidate = hasLeft ? { ...top, isLeaving: true, isOnTop: false } : lastLeaving;
  const leaving = hasNew || (hasLeft && hasBrowserMovedPage()) ? undefined : candidate;

  useLayoutEffect(() => {
    lastDrawn.current = staying;
    if (leaving !== lastLeaving) setLeaving(leaving);
  });

  useEffect(() => {
    if (!lastLeaving) return;
    const timer = setTimeout(() => setLeaving(undefined), exitDuration);
    return () => clearTimeout(timer);
  }, [lastLeaving, exitDuration]);

  return leaving ? [...staying, leaving] : staying;
};
