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
 * While there is something unsaved, the browser asks before it closes the page or loads it anew, and so does "Выход", which
 * first waits for what `send` sends. The returned function ends that.
 */
export const askBeforeClosing = (hasUnsaved: () => boolean, send?: () => void): (() => void) => {
  const ask = (event: BeforeUnloadEvent) => {
    if (event.timeStamp - lastCall <= MOMENT || !hasUnsaved()) return;
    // What is only sent while the page goes may never arrive. The question gives it the time.
    send?.();
    event.preventDefault();
  };
  const forget = noteUnsavedWork(hasUnsaved, send);
  page?.addEventListener('beforeunload', ask);
  return () => {
    forget();
    page?.removeEventListener('beforeunload', ask);
  };
};
