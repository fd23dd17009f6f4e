import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AboveLayers } from '../../ui/Modal/aboveLayers';

/** The top of the window, over dialogs too. Presses beside the toasts go through. */
export const ToastLayer = ({ children }: { children: ReactNode }) => (
  <AboveLayers>
    <View aria-live="polite" pointerEvents="box-none" style={[styles.layer, { top: useSafeAreaInsets().top }]}>
      {children}
    </View>
  </AboveLayers>
);

const styles = StyleSheet.create({ layer: { position: 'absolute', left: 0, right: 0 } });
