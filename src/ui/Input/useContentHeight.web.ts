import { type RefObject, useLayoutEffect } from 'react';
import type { TextInput } from 'react-native';

const matchText = (area: HTMLTextAreaElement) => {
  // Measured from the smallest height: a text area never says that it is higher than its text.
  area.style.height = '0';
  area.style.height = `${area.scrollHeight}px`;
};

/** A browser's text area keeps its height; this one follows its text, typed or given. */
export const useContentHeight = (input: RefObject<TextInput | null>, grows: boolean, value?: string) => {
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new value is a new height
  useLayoutEffect(() => {
    const area: unknown = input.current;
    if (!grows || !(area instanceof HTMLTextAreaElement)) return;
    const follow = () => matchText(area);
    follow();
    area.addEventListener('input', follow);
    return () => area.removeEventListener('input', follow);
  }, [input, grows, value]);
};
