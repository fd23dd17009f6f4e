import { noteUnsavedWork } from './unsavedWork';

const page = typeof window === 'object' ? window : undefined;

/** Between a press on a link and what the browser makes of it. */
const MOMENT = 500;

/** A call or a letter leaves the page where it is, but some browsers announce its end for them, too. */
let lastCall = Number.NEGATIVE_INFINITY;
const noteCall = ({ target, timeStamp }: Event) => {
  const link = target instanceof Element && target.closest('a');
  if (link && !link.protocol.startsWith('http')) lastCall = timeStamp;
};
page?.addEventListener('click', noteCall, true);

/**
 * While there is something unsaved, the browser asks before it closes the page or loads it anew, and "Выход" asks, too.
 * The returned function ends that.
 */
export const askBeforeClosing = (hasUnsaved: () => boolean): (() => void) => {
  const ask = (event: BeforeUnloadEvent) => {
    if (event.timeStamp - lastCall > MOMENT && hasUnsaved()) event.preventDefault();
  };
  const forget = noteUnsavedWork(hasUnsaved);
  page?.addEventListener('beforeunload', ask);
  return () => {
    forget();
    page?.removeEventListener('beforeunload', ask);
  };
};
