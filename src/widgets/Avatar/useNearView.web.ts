import { type RefObject, useEffect, useState } from 'react';
import type { View } from 'react-native';

/** A window's height above and below; `scrollMargin` means the list that the view scrolls in. */
const near: IntersectionObserverInit & { scrollMargin: string } = { rootMargin: '100% 0px', scrollMargin: '100% 0px' };

/** Whether a view is in sight, or may soon be. */
export const useNearView = (view: RefObject<View | null>) => {
  const [isNear, setIsNear] = useState(false);
  useEffect(() => {
    // In a browser a view is its element.
    const element: unknown = view.current;
    if (!(element instanceof Element)) return;
    const observer = new IntersectionObserver((changes) => setIsNear(changes.at(-1)?.isIntersecting ?? false), near);
    observer.observe(element);
    return () => observer.disconnect();
  }, [view]);
  return isNear;
};
