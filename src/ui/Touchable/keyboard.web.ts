import type { KeyboardEvent } from 'react';
import { useFocusRing } from '../focus';

export type KeyPress = Pick<
  KeyboardEvent<HTMLElement>,
  'key' | 'target' | 'currentTarget' | 'preventDefault' | 'stopPropagation'
>;

type Control = KeyboardEvent<HTMLElement>['currentTarget'];

const steps: Record<string, number> = { ArrowUp: -1, ArrowLeft: -1, ArrowDown: 1, ArrowRight: 1 };

/** The radios of the same question: those in the closest common parent, unless a group says more. */
const radiosAround = (radio: Control) => {
  let parent = radio.closest('[role=radiogroup]') ?? radio.parentElement;
  let radios: HTMLElement[] = [];
  for (; parent && radios.length < 2; parent = parent.parentElement) {
    radios = [...parent.querySelectorAll<HTMLElement>('[role=radio]:not([aria-disabled=true])')];
  }
  return radios;
};

/** As everywhere in a browser, the arrow keys choose among radios, unless a choice leads on at once. */
const goToNextRadio = (event: KeyPress, leadsOn: boolean) => {
  const step = steps[event.key];
  if (!step || event.currentTarget.role !== 'radio') return;
  event.preventDefault();
  const radios = radiosAround(event.currentTarget);
  const next = radios.at((radios.indexOf(event.currentTarget) + step) % radios.length);
  next?.focus();
  if (!leadsOn) next?.click();
};

/** A ring around what got the focus by keyboard, and presses by the keys that the framework leaves out. */
export const useKeyboard = (
  pressKeys: readonly string[],
  onKeyDown?: (event: KeyPress) => void,
  leadsOn = false,
): object => ({
  ...useFocusRing('control'),
  onKeyDown: (event: KeyPress) => {
    onKeyDown?.(event);
    if (event.target !== event.currentTarget) return;
    goToNextRadio(event, leadsOn);
    if (!pressKeys.includes(event.key)) return;
    event.preventDefault();
    event.currentTarget.click();
  },
});
