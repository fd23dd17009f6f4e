import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** The top of the window, over whatever is drawn before it. Presses beside the toasts go through. */
export const ToastLayer = ({ children }: { children: ReactNode }) => (
  <View aria-live="polite" pointerEvents="box-none" style={[styles.layer, { top: useSafeAreaInsets().top }]}>
    {children}
  </View>
);

const styles = StyleSheet.create({ layer: { position: 'absolute', left: 0, right: 0 } });
