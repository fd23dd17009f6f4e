import { useInsertionEffect } from 'react';
import type { Role } from 'react-native';
import { Palette } from '../../app/theme';

export type KeyPress = Pick<
  React.KeyboardEvent<HTMLElement>,
  'key' | 'target' | 'currentTarget' | 'preventDefault' | 'stopPropagation'
>;

const ring = `
[data-touchable] { transition: opacity 0.12s }
[data-touchable]:focus { outline: none }
[data-touchable]:focus-visible { outline: 2px solid ${Palette.Primary()}; outline-offset: 2px }
@media (prefers-reduced-motion: reduce) { [data-touchable] { transition: none } }
`;

let styled = false;

const addRing = () => {
  if (styled) return;
  styled = true;
  const style = document.createElement('style');
  style.textContent = ring;
  document.head.append(style);
};

/** The framework lets the space bar press buttons only; people expect it to work switches and choices too. */
const pressedBySpace: readonly Role[] = ['checkbox', 'radio', 'switch', 'tab', 'option'];

/** The focus ring, shown when the focus came by keyboard, and the space bar. */
export const useKeyboard = (role: Role, onKeyDown?: (event: KeyPress) => void): object => {
  useInsertionEffect(addRing, []);
  return {
    dataSet: { touchable: '' },
    onKeyDown: (event: KeyPress) => {
      onKeyDown?.(event);
      if (event.key !== ' ' || event.target !== event.currentTarget || !pressedBySpace.includes(role)) return;
      event.preventDefault();
      event.currentTarget.click();
    },
  };
};
