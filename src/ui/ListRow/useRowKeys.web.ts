import type { KeyboardEvent } from 'react';

const steps: Record<string, number> = { ArrowUp: -1, ArrowDown: 1 };

/** Text fields keep key presses to themselves, hence the capture. Among the lines of a text the arrows move the caret. */
const onKeyDownCapture = (event: KeyboardEvent<HTMLElement>) => {
  const step = steps[event.key];
  if (!step || event.target instanceof HTMLTextAreaElement) return;
  const reachable = [...event.currentTarget.querySelectorAll<HTMLElement>('*')].filter(({ tabIndex }) => tabIndex >= 0);
  const current = reachable.findIndex((element) => element.matches(':focus'));
  event.preventDefault();
  reachable[current + step]?.focus();
};

const keys = { onKeyDownCapture };

/** Props for the view around a search field and its results: the up and down arrows walk through them. */
export const useRowKeys = (): object => keys;
