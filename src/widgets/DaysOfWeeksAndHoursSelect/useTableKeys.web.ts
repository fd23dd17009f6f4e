import type { FocusEvent, KeyboardEvent } from 'react';

const moves: Record<string, readonly [down: number, right: number]> = {
  ArrowUp: [-1, 0],
  ArrowDown: [1, 0],
  ArrowLeft: [0, -1],
  ArrowRight: [0, 1],
};

const controlsIn = (part: Element) => [...part.querySelectorAll<HTMLElement>('[tabindex]')];

const stopOnlyAt = (table: Element, stop: Element | undefined) => {
  for (const control of controlsIn(table)) control.tabIndex = control === stop ? 0 : -1;
};

const ref = (table: HTMLElement | null) => {
  if (table) stopOnlyAt(table, controlsIn(table)[0]);
};

const onFocus = ({ currentTarget, target }: FocusEvent<HTMLElement>) => stopOnlyAt(currentTarget, target);

const onKeyDown = (event: KeyboardEvent<HTMLElement>) => {
  const { key, target, currentTarget: table } = event;
  const move = moves[key];
  if (!move || !(target instanceof HTMLElement)) return;
  event.preventDefault();
  const [down, right] = move;
  const rows = [...table.children].map(controlsIn);
  const row = rows.findIndex((controls) => controls.includes(target));
  const controls = rows[row] ?? [];
  // Counted from the right: the rows of days begin with an empty cell.
  const column = controls.length - controls.indexOf(target) - right;
  if (column > 0) rows[row + down]?.at(-column)?.focus();
};

const keys = { ref, onFocus, onKeyDown };

/** Props for the view around the rows: the Tab key stops once in the whole table, the arrow keys lead through it. */
export const useTableKeys = (): object => keys;
