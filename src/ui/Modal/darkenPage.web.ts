import { Palette } from '../../app/theme';

const layers = new Set<HTMLElement>();

/**
 * Dialogs beneath the uppermost one darken the page but a little: several together would leave it black. A rule of style
 * could tell them apart, too, but Safari notices only with the next change that a dialog has come or gone.
 */
const shade = () => {
  const isBeneath = (layer: HTMLElement) =>
    [...layers].some((other) => layer.compareDocumentPosition(other) === Node.DOCUMENT_POSITION_FOLLOWING);
  for (const layer of layers) {
    layer.style.backgroundColor = isBeneath(layer) ? Palette.Black(0.2) : Palette.ModalOverlay;
  }
};

/** Darkens what lies behind the layer, until the returned function is called. */
export const darkenPage = (layer: HTMLElement) => {
  layers.add(layer);
  shade();
  return () => {
    layers.delete(layer);
    layer.style.backgroundColor = '';
    shade();
  };
};
