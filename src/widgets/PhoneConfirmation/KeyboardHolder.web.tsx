import type { CSSProperties } from 'react';
import type { KeyboardHolderProps } from './KeyboardHolder';

// With smaller letters an iPhone would zoom in on it.
const unseen: CSSProperties = {
  position: 'absolute',
  width: 0,
  height: 0,
  padding: 0,
  border: 0,
  opacity: 0,
  fontSize: 16,
};

/**
 * iPhones open the keyboard of a page only at a press, not when the server has answered it. This field takes the focus
 * at once, and with it holds the keyboard until the next field is there.
 */
export const KeyboardHolder = ({ ref, waiting }: KeyboardHolderProps) => (
  <input ref={ref} aria-label="Загрузка" aria-hidden={!waiting} tabIndex={-1} inputMode="numeric" style={unseen} />
);
