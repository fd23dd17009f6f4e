import { ignoreSecondPress } from '../secondPress';
import { onBackGesture } from './backGesture';

/**
 * What lies over the page and can be closed: dialogs, panels, menus. The top one has the keyboard: the focus stays in
 * it, and Escape asks it alone to close.
 */
type OpenLayer = {
  element: HTMLElement;
  /** Had the focus before; gets it back. */
  opener: Element | null;
  onEscape: () => void;
};

const openLayers: OpenLayer[] = [];

const focus = (element: Element | null) => {
  if (element instanceof HTMLElement) element.focus({ preventScroll: true });
};

const closeTopLayer = (event: KeyboardEvent) => {
  if (event.key !== 'Escape' || event.isComposing) return;
  event.preventDefault();
  event.stopPropagation();
  if (!event.repeat) openLayers.at(-1)?.onEscape();
};

/** The first of the elements that the browser agrees to focus. */
const focusFirstOf = (elements: HTMLElement[]) =>
  elements.some((element) => {
    if (element.tabIndex >= 0) element.focus();
    return document.activeElement === element;
  });

/** What a new layer holds may take the focus before the layer itself is on top of the others. */
const isAboutToOpen = (layer: Element | null) => !!layer && !openLayers.some(({ element }) => element === layer);

/**
 * A layer begins and ends with an empty element: who reaches it by the Tab key goes round to the other end. Only from
 * the layer itself, where the focus lies at first, the way forward leads over the first of them.
 */
const keepFocusInside = ({ target, relatedTarget }: FocusEvent) => {
  const element = openLayers.at(-1)?.element;
  if (!element || !(target instanceof Element) || isAboutToOpen(target.closest('[aria-modal]'))) return;
  const [start, content, end] = element.children;
  const inner = [...(content?.querySelectorAll<HTMLElement>('*') ?? [])];
  const isFromLayer = relatedTarget === element;
  if (target === end || (target === start && isFromLayer)) focusFirstOf(inner);
  else if (target === start || (isFromLayer && !element.contains(target))) focusFirstOf(inner.reverse());
  else if (!element.contains(target)) focus(element);
};

/** The page behind neither scrolls nor jumps sideways when its scroll bar goes. */
const holdPage = (hold: boolean) => {
  const page = document.documentElement;
  const scrollBar = window.innerWidth - page.clientWidth;
  page.style.overflow = hold ? 'hidden' : '';
  page.style.paddingRight = hold && scrollBar > 0 ? `${scrollBar}px` : '';
};

/** Text fields keep key presses to themselves, hence listeners that capture. */
const listen = () => {
  document.addEventListener('keydown', closeTopLayer, true);
  document.addEventListener('focusin', keepFocusInside, true);
  holdPage(true);
};

const stopListening = () => {
  document.removeEventListener('keydown', closeTopLayer, true);
  document.removeEventListener('focusin', keepFocusInside, true);
  holdPage(false);
};

/** Puts a layer on top of the others. The returned function takes it away, wherever it lies by then. */
export const openLayer = (layer: OpenLayer) => {
  if (openLayers.length === 0) listen();
  openLayers.push(layer);
  const stopWatching = onBackGesture(layer.onEscape);
  ignoreSecondPress();
  if (!layer.element.contains(document.activeElement)) focus(layer.element);
  return () => {
    openLayers.splice(openLayers.indexOf(layer), 1);
    stopWatching();
    ignoreSecondPress();
    if (openLayers.length === 0) stopListening();
    for (const other of openLayers) if (layer.element.contains(other.opener)) other.opener = layer.opener;
    const focused = document.activeElement;
    if (!focused || focused === document.body || layer.element.contains(focused)) focus(layer.opener);
  };
};
