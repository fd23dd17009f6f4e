/*
 * Draws one toast and slides it in and out. The close button only records which toast was closed;
 * that turns the animation round, and `usePresence` is given `onDismiss` to let the owner drop it.
 * A toast with an `onPress` is pressable as a whole, apart from the close button, which lies
 * beside the body and not inside it.
 */
import { mdiAlertCircle, mdiAlertOctagon, mdiCheckCircle, mdiClose, mdiInformation } from '@mdi/js';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ToastOptions } from '../../app/notices';
import { Palette, uiProperties } from '../../app/theme';
import { AnimatedView, Icon, Text, Touchable, usePresence } from '../../ui';

/**
 * The slide and `usePresence` share this number, so that removal and motion keep in step.
 */
const MOTION_DURATION = 200;
const away = { opacity: 0, transform: [{ translateX: 100 }] };
const here = { opacity: 1, transform: [{ translateX: 0 }] };
/**
 * Both ends name the same properties, so leaving is entering played backwards.
 */
const enter = { from: away, to: here };
const leave = { from: here, to: away };

const looks = {
  info: { color: Palette.Info(), path: mdiInformation },
  success: { color: Palette.Success(), path: mdiCheckCircle },
  warning: { color: Palette.Warning(), path: mdiAlertOctagon },
  danger: { color: Palette.Danger(), path: mdiAlertCircle },
};

/**
 * The toast's own icon wins over that of its type but keeps the type's colour: `danger` with an
 * icon draws that icon in the danger colour. With neither type nor icon none is drawn. An empty
 * message becomes `null`, since a bare string may not stand in a `View`.
 */
const Content = ({ toast: { type, title, message, icon } }: { toast: ToastOptions }) => {
  const look = type && looks[type];
  const path = icon ?? look?.path;
  return (
    <>
      {path && <Icon path={path} size={28} color={look?.color ?? Palette.White()} />}
      <View style={styles.texts}>
        <Text fontStyle="medium" color={Palette.White()}>
          {title}
        </Text>
        {message ? (
          <Text fontSize={14} lineHeight={18} color={Palette.White(0.7)}>
            {message}
          </Text>
        ) : null}
      </View>
    </>
  );
};

export const Toast = ({ toast, onDismiss }: { toast: ToastOptions; onDismiss: () => void }) => {
  // The closed toast instead of a flag: one that takes its place while it slides out is open.
  const [closed, setClosed] = useState<ToastOptions>();
  // Compared by identity: after A is closed, A is shut, but B in its place differs from A and is
  // open. An equal copy of A would count as open too.
  const isOpen = toast !== closed;
  usePresence(isOpen, MOTION_DURATION, onDismiss);
  // While it slides out it takes no presses, so neither button can be pressed again.
  return (
    <AnimatedView
      style={[styles.card, { animationName: isOpen ? enter : leave, animationDuration: MOTION_DURATION }]}
      pointerEvents={isOpen ? 'auto' : 'none'}
    >
      {toast.onPress ? (
        <Touchable onPress={toast.onPress} style={styles.body}>
          <Content toast={toast} />
        </Touchable>
      ) : (
        <View style={styles.body}>
          <Content toast={toast} />
        </View>
      )}
      <Touchable aria-label="Закрыть" hitSlop={10} onPress={() => setClosed(toast)} style={styles.close}>
        <Icon path={mdiClose} size={18} color={Palette.White()} />
      </Touchable>
    </AnimatedView>
  );
};

/**
 * The right padding of 50 keeps the text clear of the close button, which takes up 15 + 28 = 43
 * from that edge.
 */
const styles = StyleSheet.create({
  card: { borderRadius: uiProperties.roundness.card, backgroundColor: Palette.Black(0.8) },
  body: { flexDirection: 'row', gap: 12, padding: 15, paddingRight: 50, borderRadius: uiProperties.roundness.card },
  texts: { flex: 1, minHeight: 28, justifyContent: 'center', gap: 4 },
  close: {
    position: 'absolute',
    top: 15,
    right: 15,
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Palette.White(0.15),
  },
});
