import type { ParamListBase, StackNavigationState } from '@react-navigation/native';
import { linkingOptions } from '../linkingOptions';

const browser = 'navigation' in window ? window.navigation : undefined;

/** The entries of the browser's history that the navigation library knows: it forgets them with a reload. */
let known = new Set([browser?.currentEntry?.key]);

browser?.addEventListener('currententrychange', ({ navigationType }) => {
  const key = browser.currentEntry?.key;
  known = navigationType === 'push' || known.has(key) ? known.add(key) : new Set([key]);
});

let goOn: (() => void) | undefined;

// Added before the library's own: a window calls its listeners in that order.
window.addEventListener('popstate', (event) => {
  if (!goOn) return;
  event.stopImmediatePropagation();
  goOn();
  goOn = undefined;
});

const getAddressBeneath = (stack: StackNavigationState<ParamListBase>) => {
  const routes = stack.routes.slice(0, -1);
  return linkingOptions.getPathFromState({ ...stack, routes, index: routes.length - 1 }, linkingOptions.config);
};

/**
 * Leaves the top page. Where the library knows no earlier entry, it would write the page beneath over that of the top one,
 * and Forward would lead nowhere. So the browser goes back first, unheard by the library.
 */
export const goBackInHistory = (stack: StackNavigationState<ParamListBase>, goBack: () => void) => {
  if (goOn) return;
  const index = browser?.currentEntry?.index ?? 0;
  const earlier = browser?.entries().slice(0, index) ?? [];
  if (known.has(earlier.at(-1)?.key)) return goBack();
  const address = window.location.origin + getAddressBeneath(stack);
  const beneath = earlier.findLast(({ url, sameDocument }) => sameDocument && url === address);
  if (!beneath) return goBack();
  goOn = goBack;
  window.history.go(beneath.index - index);
};
