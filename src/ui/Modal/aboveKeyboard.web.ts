const followSeenArea = (adjust: (seen: VisualViewport) => void) => {
  const seen = window.visualViewport;
  if (!seen) return;
  const run = () => adjust(seen);
  // Measured at once, a new page would be laid out twice.
  requestAnimationFrame(run);
  seen.addEventListener('resize', run);
  seen.addEventListener('scroll', run);
  return () => {
    seen.removeEventListener('resize', run);
    seen.removeEventListener('scroll', run);
  };
};

/** Zoomed in with two fingers a person sees a part of the window too, but there is room for all of it. */
const isZoomed = ({ scale }: VisualViewport) => scale > 1;

/**
 * As the reference of a layer's content, keeps it in the part of the window that is seen. An on-screen keyboard lies
 * over the page, which keeps its height, and a browser may push the page up to show the field that is typed into.
 */
export const keepAboveKeyboard = (content: HTMLElement | null) => {
  if (!content) return;
  return followSeenArea((seen) => {
    const above = isZoomed(seen) ? 0 : seen.offsetTop;
    const below = isZoomed(seen) ? 0 : Math.max(0, content.clientHeight - above - seen.height);
    content.style.paddingTop = `calc(env(safe-area-inset-top) + ${above}px)`;
    content.style.paddingBottom = `${below}px`;
  });
};

/** The same for a part of a page, whose end alone is kept in sight. In a dialog the layer has seen to it. */
export const keepEndAboveKeyboard = (part: HTMLElement | null) => {
  if (!part || part.closest('[aria-modal]')) return;
  return followSeenArea((seen) => {
    // While it moves in, the part reaches beyond the window.
    const end = Math.min(part.getBoundingClientRect().bottom, window.innerHeight);
    const covered = end - seen.offsetTop - seen.height;
    part.style.paddingBottom = `${isZoomed(seen) ? 0 : Math.max(0, Math.round(covered))}px`;
  });
};
