import { useEffect, useState } from 'react';

/** Time for the browser to draw the new page, and to answer what was pressed meanwhile. */
const MOMENT = 100;

/**
 * The page that was left stays known for a moment, in which it isn't closed to the keyboard yet. To open or close a page
 * the browser goes through all its elements, and two pages at once would hold up the next drag.
 */
export const usePreviousPage = (index: number) => {
  const [previous, setPrevious] = useState(index);
  useEffect(() => {
    const timer = setTimeout(() => setPrevious(index), MOMENT);
    return () => clearTimeout(timer);
  }, [index]);
  return previous;
};
