import type { KeyboardEvent } from 'react';

const steps: Record<string, number> = { ArrowUp: -1, ArrowDown: 1 };

/** The buttons around the field are left to the Tab key. Unlike the rows they hold no text, and have a label instead. */
const fieldAndRows = 'input, :not([aria-label])';

/** Text fields keep key presses to themselves, hence the capture. */
const onKeyDownCapture = (event: KeyboardEvent<HTMLElement>) => {
  const step = steps[event.key];
  if (!step) return;
  const reachable = [...event.currentTarget.querySelectorAll<HTMLElement>(fieldAndRows)].filter(
    ({ tabIndex }) => tabIndex >= 0,
  );
  const current = reachable.findIndex((element) => element.matches(':focus'));
  event.preventDefault();
  reachable[current + step]?.focus();
};

const keys = { onKeyDownCapture };

/** Props for the view around a search field and its results: the up and down arrows walk through them. */
export const useRowKeys = (): object => keys;
