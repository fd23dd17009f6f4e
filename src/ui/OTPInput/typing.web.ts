import type { NativeSyntheticEvent } from 'react-native';

const isKeptOut = ({ key, ctrlKey, metaKey }: KeyboardEvent) => {
  // By the key of a Russian layout Ctrl+V is "Ctrl+М", so every shortcut passes.
  if (ctrlKey || metaKey) return false;
  const movesCaret = key.startsWith('Arrow') || key === 'Home' || key === 'End';
  return movesCaret || (key.length === 1 && !/\d/.test(key));
};

/** Only digits get in, and only at the end, since the boxes show no caret. Tab and Enter keep working. */
export const keepOutOtherKeys = (event: NativeSyntheticEvent<unknown>) => {
  if (event.nativeEvent instanceof KeyboardEvent && isKeptOut(event.nativeEvent)) event.preventDefault();
};

export const moveCaretToEnd = ({ target }: { target: unknown }) => {
  if (target instanceof HTMLInputElement) target.setSelectionRange(target.value.length, target.value.length);
};
