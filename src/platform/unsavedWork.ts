type Work = {
  hasUnsaved: () => boolean;
  /** Sends what still waits. Without it the person has to press something himself. */
  send?: () => void;
};

const works = new Set<Work>();

/** What waits for the server, or stands in an open form, would be lost with its user. */
export const isAnythingUnsaved = () => [...works].some(({ hasUnsaved }) => hasUnsaved());

export const sendUnsaved = () => {
  for (const { send } of works) send?.();
};

/** The returned function ends that. */
export const noteUnsavedWork = (hasUnsaved: () => boolean, send?: () => void) => {
  const work = { hasUnsaved, send };
  works.add(work);
  return () => void works.delete(work);
};
