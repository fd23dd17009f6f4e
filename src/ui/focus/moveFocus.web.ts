import type { View } from 'react-native';

/** Takes keyboard and screen reader to the view, unless a field in it has the focus already. */
export const moveFocus = (view: View) => {
  const element = view as unknown as HTMLElement;
  if (element.contains(document.activeElement)) return;
  element.tabIndex = -1;
  element.style.outline = 'none';
  element.focus({ preventScroll: true });
};
