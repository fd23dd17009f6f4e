/** A key pressed while a control has the focus; in a browser only. */
export type KeyPress = {
  key: string;
  target: unknown;
  currentTarget: unknown;
  preventDefault: () => void;
  stopPropagation: () => void;
};

/** On phones the system itself shows the focus and presses what has it. */
export const useKeyboard = (
  _pressKeys: readonly string[],
  _onKeyDown?: (event: KeyPress) => void,
  _leadsOn?: boolean,
): object => ({});
