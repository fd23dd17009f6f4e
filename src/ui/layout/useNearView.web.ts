import { type RefObject, useEffect, useState } from 'react';
import type { View } from 'react-native';

/** Whether a view is in sight, or may soon be: within so many heights of the window above and below it. */
export const useNearView = (view: RefObject<View | null>, reach = 1) => {
  const [isNear, setIsNear] = useState(false);
  useEffect(() => {
    // In a browser a view is its element.
    const element: unknown = view.current;
    if (!(element instanceof Element)) return;
    const margin = `${100 * reach}% 0px`;
    // `scrollMargin` means the list that the view scrolls in.
    const near: IntersectionObserverInit & { scrollMargin: string } = { rootMargin: margin, scrollMargin: margin };
    const observer = new IntersectionObserver((changes) => setIsNear(changes.at(-1)?.isIntersecting ?? false), near);
    observer.observe(element);
    return () => observer.disconnect();
  }, [view, reach]);
  return isNear;
};
