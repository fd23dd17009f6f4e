/**
 * While there is something unsaved, the browser asks before it closes the page or loads it anew. The returned function
 * ends that.
 */
export const askBeforeClosing = (hasUnsaved: () => boolean): (() => void) => {
  const ask = (event: BeforeUnloadEvent) => {
    if (hasUnsaved()) event.preventDefault();
  };
  window.addEventListener('beforeunload', ask);
  return () => window.removeEventListener('beforeunload', ask);
};
