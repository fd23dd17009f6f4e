import { type KeyboardEvent, useInsertionEffect } from 'react';
import { Palette } from '../../app/theme';

export type KeyPress = Pick<
  KeyboardEvent<HTMLElement>,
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

/** A ring around what got the focus by keyboard, and presses by the keys that the framework leaves out. */
export const useKeyboard = (pressKeys: readonly string[], onKeyDown?: (event: KeyPress) => void): object => {
  useInsertionEffect(addRing, []);
  return {
    dataSet: { touchable: '' },
    onKeyDown: (event: KeyPress) => {
      onKeyDown?.(event);
      if (event.target !== event.currentTarget || !pressKeys.includes(event.key)) return;
      event.preventDefault();
      event.currentTarget.click();
    },
  };
};
