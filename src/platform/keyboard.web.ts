const visibleArea = typeof window === 'object' ? window.visualViewport : null;
const fullHeight = visibleArea?.height ?? 0;

/** Tells when the on-screen keyboard has opened, which a page sees as less room; the returned function stops it. */
export const onKeyboardShown = (listener: () => void) => {
  const checkRoom = () => {
    if (visibleArea && visibleArea.height < fullHeight) listener();
  };
  visibleArea?.addEventListener('resize', checkRoom);
  return () => visibleArea?.removeEventListener('resize', checkRoom);
};
