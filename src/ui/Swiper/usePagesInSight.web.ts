import { type RefObject, useLayoutEffect, useState } from 'react';

/** How many pages can be seen on either side of the current one, if only in part. */
export const usePagesInSight = (pager: RefObject<HTMLElement | null>, pageWidth: number | undefined) => {
  const [besides, setBesides] = useState(0);
  useLayoutEffect(() => {
    const element = pager.current;
    if (!element || !pageWidth) return;
    const measure = () => setBesides(Math.max(0, Math.ceil((element.clientWidth / pageWidth - 1) / 2)));
    measure();
    const observer = new ResizeObserver(measure);
    observer.observe(element);
    return () => observer.disconnect();
  }, [pager, pageWidth]);
  return pageWidth ? besides : 0;
};
