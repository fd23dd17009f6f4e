const page = typeof window === 'object' ? window : undefined;

/**
 * While there is something unsaved, the browser asks before it closes the page or loads it anew. The returned function
 * ends that.
 */
export const askBeforeClosing = (hasUnsaved: () => boolean): (() => void) => {
  const ask = (event: BeforeUnloadEvent) => {
    if (hasUnsaved()) event.preventDefault();
  };
  page?.addEventListener('beforeunload', ask);
  return () => page?.removeEventListener('beforeunload', ask);
};
