import { useLayoutEffect, useRef, useState } from 'react';

/** Always the same function, which calls the owner's newest one. */
export const useLastReporter = <Report>(onReport: (report: Report) => void) => {
  const last = useRef(onReport);
  useLayoutEffect(() => {
    last.current = onReport;
  });
  const [reporter] = useState(() => (report: Report) => last.current(report));
  return reporter;
};
