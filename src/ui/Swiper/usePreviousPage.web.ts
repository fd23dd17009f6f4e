import { useEffect, useState } from 'react';

/** Until the browser has shown the new page and answered what waited meanwhile. */
const MOMENT = 100;

/**
 * The page that was left, for a moment. To close a page to the keyboard, or to open it, the browser goes through all that
 * it holds: through both at once it would take too long.
 */
export const usePreviousPage = (index: number) => {
  const [previous, setPrevious] = useState(index);
  useEffect(() => {
    const timer = setTimeout(() => setPrevious(index), MOMENT);
    return () => clearTimeout(timer);
  }, [index]);
  return previous;
};
