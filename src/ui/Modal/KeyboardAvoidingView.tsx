import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, type KeyboardEvent, type KeyboardMetrics, StyleSheet, View } from 'react-native';
import { measureFrame } from './anchor';
import type { KeyboardAvoidingViewProps } from './KeyboardAvoidingView.types';

// Android tells afterwards only. An iPhone also tells before, so that the view moves along with the keyboard. Afterwards
// it is measured again: a dialog that has just opened was still on its way to its place.
const opening = ['keyboardWillShow', 'keyboardDidShow'] as const;
const closing = ['keyboardWillHide', 'keyboardDidHide'] as const;

/** Keeps its children clear of the on-screen keyboard, wherever it stands; lets presses on free space through. */
export const KeyboardAvoidingView = ({ children }: KeyboardAvoidingViewProps) => {
  const view = useRef<View>(null);
  const [covered, setCovered] = useState(0);

  const keepClearOf = (keyboard?: KeyboardMetrics, event?: KeyboardEvent) =>
    measureFrame(view.current, ({ y, height }) => {
      // An iPhone that fades instead of moving says of a closed keyboard that it begins at 0.
      const next = keyboard?.screenY ? Math.max(0, y + height - keyboard.screenY) : 0;
      if (next === covered) return;
      if (event) Keyboard.scheduleLayoutAnimation(event);
      setCovered(next);
    });
  const onOpen = useEffectEvent((event: KeyboardEvent) => keepClearOf(event.endCoordinates, event));
  const onClose = useEffectEvent((event: KeyboardEvent) => keepClearOf(undefined, event));

  useEffect(() => {
    const subscriptions = [
      ...opening.map((name) => Keyboard.addListener(name, (event) => onOpen(event))),
      ...closing.map((name) => Keyboard.addListener(name, (event) => onClose(event))),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);

  return (
    <View
      ref={view}
      // The keyboard may have been open before.
      onLayout={() => keepClearOf(Keyboard.metrics())}
      pointerEvents="box-none"
      style={[styles.view, { paddingBottom: covered }]}
    >
      {children}
    </View>
  );
};

const styles = StyleSheet.create({ view: { flex: 1 } });
