import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import type { View } from 'react-native';
import type { KeyPress } from '../Touchable/keyboard';

const steps: Record<string, number> = {
  ArrowUp: -1,
  ArrowDown: 1,
  Home: Number.NEGATIVE_INFINITY,
  End: Number.POSITIVE_INFINITY,
};

/** Letters typed without a longer pause are one word. */
const TYPING_PAUSE = 700;

/** The focus begins at the option in this position; the arrow keys, Home, End and the first letters of an option move it. */
export const useOptionKeys = (list: RefObject<View | null>, startAt: number) => {
  const typed = useRef({ text: '', at: 0 });

  const options = () => {
    const element: unknown = list.current;
    return element instanceof HTMLElement ? [...element.querySelectorAll<HTMLElement>('[role=option]')] : [];
  };

  const focusFirst = useEffectEvent(() => (options()[startAt] ?? options()[0])?.focus());
  useEffect(() => {
    focusFirst();
  }, []);

  const findTyped = (key: string, all: HTMLElement[]) => {
    const now = Date.now();
    const text = (now - typed.current.at < TYPING_PAUSE ? typed.current.text : '') + key.toLowerCase();
    typed.current = { text, at: now };
    return all.find((option) => option.textContent.toLowerCase().startsWith(text));
  };

  return (event: KeyPress) => {
    const all = options();
    const step = steps[event.key];
    const current = all.indexOf(event.currentTarget);
    const isLetter = event.key.length === 1 && event.key !== ' ';
    if (!step && !isLetter) return;
    event.preventDefault();
    const next = step ? all[Math.max(0, Math.min(current + step, all.length - 1))] : findTyped(event.key, all);
    next?.focus();
  };
};
