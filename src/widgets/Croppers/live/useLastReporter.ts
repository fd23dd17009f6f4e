import { useLayoutEffect, useRef, useState } from 'react';

/** Always the same function, which calls the owner's newest: a new callback alone brings no report. */
export const useLastReporter = <Report>(onReport: (report: Report) => void) => {
  const last = useRef(onReport);
  useLayoutEffect(() => {
    last.current = onReport;
  });
  const [reporter] = useState(() => (report: Report) => last.current(report));
  return reporter;
};
