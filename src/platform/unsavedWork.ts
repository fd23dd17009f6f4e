type Work = {
  hasUnsaved: () => boolean;
  /** Sends what still waits. Without it the person has to press something himself. */
  send?: () => void;
};

const works = new Set<Work>();

/** What waits for the server, or stands in an open form, would be lost with its user. */
export const isAnythingUnsaved = () => [...works].some(({ hasUnsaved }) => hasUnsaved());

const STEP = 50;
const LONGEST_WAIT = 2000;

/** The same once what can be sent has had the time to arrive. */
export const isAnythingLeftUnsaved = async () => {
  for (const { send } of works) send?.();
  for (let waited = 0; waited < LONGEST_WAIT; waited += STEP) {
    const unsaved = [...works].filter(({ hasUnsaved }) => hasUnsaved());
    if (!unsaved.length) return false;
    if (unsaved.some(({ send }) => !send)) return true;
    await new Promise((resolve) => setTimeout(resolve, STEP));
  }
  return isAnythingUnsaved();
};

/** The returned function ends that. */
export const noteUnsavedWork = (hasUnsaved: () => boolean, send?: () => void) => {
  const work = { hasUnsaved, send };
  works.add(work);
  return () => void works.delete(work);
};
