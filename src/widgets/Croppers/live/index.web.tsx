import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import type { View } from 'react-native';
import { AnimatedView, notSelectable } from '../../../ui';
import { followFingers } from './followFingers';
import { type AreaProps, type Gestures, GLIDE_DURATION, type Look } from './types';

const createLive = <Value,>(initial: Value) => {
  let current = initial;
  const listeners = new Set<() => void>();
  return {
    get value() {
      return current;
    },
    set value(next: Value) {
      current = next;
      for (const listener of listeners) listener();
    },
    listen: (listener: () => void) => {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
  };
};

/** A value that fingers change many times a second, without a drawing of its component. */
export type Live<Value> = ReturnType<typeof createLive<Value>>;

export const useLive = <Value,>(initial: Value): Live<Value> => useState(() => createLive(initial))[0];

/** Changes the value from outside of a gesture. */
export const update = <Value, By>(live: Live<Value>, change: (value: Value, by: By) => Value, by: By) => {
  live.value = change(live.value, by);
};

/**
 * Tells at once, and after each change, what `reportOf` makes of the value; nothing where it makes nothing. Another
 * `onReport` is told at once too.
 */
export const useReport = <Value, Report>(
  live: Live<Value>,
  reportOf: (value: Value) => Report | undefined,
  onReport: (report: Report) => void,
) => {
  useEffect(() => {
    const tell = () => {
      const report = reportOf(live.value);
      if (report) onReport(report);
    };
    tell();
    return live.listen(tell);
  }, [live, reportOf, onReport]);
};

const gliding = { transitionDuration: GLIDE_DURATION, transitionProperty: ['transform' as const] };

/** The browser glides by itself. */
const asItIs = <Place,>(place: Place) => place;

type LiveViewProps<Value> = AreaProps & Look<Value> & { live: Live<Value> };

export const LiveView = <Value,>({ live, styleOf, glides, style, children }: LiveViewProps<Value>) => {
  const value = useSyncExternalStore(live.listen, () => live.value);
  return <AnimatedView style={[style, styleOf(value, asItIs), glides?.(value) && gliding]}>{children}</AnimatedView>;
};

type GestureAreaProps<Value> = AreaProps & Gestures<Value> & { live: Live<Value> };

export const GestureArea = <Value,>(props: GestureAreaProps<Value>) => {
  const { live, grabs, onDrag, onPinch, style, children } = props;
  const area = useRef<View & HTMLDivElement>(null);
  useEffect(
    () => (area.current ? followFingers(area.current, live, { grabs, onDrag, onPinch }) : undefined),
    [live, grabs, onDrag, onPinch],
  );
  return (
    <AnimatedView ref={area} style={[notSelectable, style]}>
      {children}
    </AnimatedView>
  );
};
