/**
 * Everything that lies over the page and can be closed: dialogs, menus, panels. Escape asks only the top one to
 * close, wherever the focus is; text fields keep key presses to themselves, so the listener captures.
 */
type OpenLayer = { onEscape: () => void };

const openLayers: OpenLayer[] = [];

const closeTopLayer = (event: KeyboardEvent) => {
  if (event.key !== 'Escape' || event.isComposing) return;
  event.preventDefault();
  event.stopPropagation();
  if (!event.repeat) openLayers.at(-1)?.onEscape();
};

/** Puts a layer on top; the function it returns takes the layer away again. */
export const addOpenLayer = (onEscape: () => void) => {
  const layer: OpenLayer = { onEscape };
  if (!openLayers.length) document.addEventListener('keydown', closeTopLayer, true);
  openLayers.push(layer);
  return {
    isTop: () => openLayers.at(-1) === layer,
    remove: () => {
      openLayers.splice(openLayers.indexOf(layer), 1);
      if (!openLayers.length) document.removeEventListener('keydown', closeTopLayer, true);
    },
  };
};
