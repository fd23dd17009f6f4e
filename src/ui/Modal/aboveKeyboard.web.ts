/**
 * As the reference of a layer's content, keeps it in the part of the window that is seen. An on-screen keyboard lies
 * over the page, which keeps its height, and a browser may push the page up to show the field that is typed into.
 */
export const keepAboveKeyboard = (content: HTMLElement | null) => {
  const seen = window.visualViewport;
  if (!seen || !content) return;
  const adjust = () => {
    // Zoomed in with two fingers a person sees a part of the window too, but there is room for all of it.
    const isZoomed = seen.scale > 1;
    const above = isZoomed ? 0 : seen.offsetTop;
    const below = isZoomed ? 0 : Math.max(0, content.clientHeight - above - seen.height);
    content.style.paddingTop = `calc(env(safe-area-inset-top) + ${above}px)`;
    content.style.paddingBottom = `${below}px`;
  };
  adjust();
  seen.addEventListener('resize', adjust);
  seen.addEventListener('scroll', adjust);
  return () => {
    seen.removeEventListener('resize', adjust);
    seen.removeEventListener('scroll', adjust);
  };
};
