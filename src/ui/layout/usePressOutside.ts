import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { GestureResponderEvent, View } from 'react-native';

type Listener = (x: number, y: number) => void;
const listeners = new Set<Listener>();

/** The page container hands each beginning press to this; it never takes the press over. */
export const reportPress = ({ nativeEvent }: GestureResponderEvent) => {
  for (const listener of listeners) listener(nativeEvent.pageX, nativeEvent.pageY);
  return false;
};

/** Calls back when a press begins on the page outside of the view. */
export const usePressOutside = (view: RefObject<View | null>, onPressOutside: () => void) => {
  const judge = useEffectEvent<Listener>((x, y) => {
    view.current?.measureInWindow((left, top, width, height) => {
      if (x < left || x > left + width || y < top || y > top + height) onPressOutside();
    });
  });
  useEffect(() => {
    const listener: Listener = (x, y) => judge(x, y);
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  }, []);
};
