import type { KeyboardEvent } from 'react';
import { useFocusRing } from '../focus';

export type KeyPress = Pick<
  KeyboardEvent<HTMLElement>,
  'key' | 'target' | 'currentTarget' | 'preventDefault' | 'stopPropagation'
>;

/** A ring around what got the focus by keyboard, and presses by the keys that the framework leaves out. */
export const useKeyboard = (pressKeys: readonly string[], onKeyDown?: (event: KeyPress) => void): object => ({
  ...useFocusRing('control'),
  onKeyDown: (event: KeyPress) => {
    onKeyDown?.(event);
    if (event.target !== event.currentTarget || !pressKeys.includes(event.key)) return;
    event.preventDefault();
    event.currentTarget.click();
  },
});
