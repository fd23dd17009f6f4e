import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { keepEndAboveKeyboard } from './aboveKeyboard';
import type { KeyboardAvoidingViewProps } from './KeyboardAvoidingView.types';

/** A browser scrolls the focused field into sight by itself, but not the buttons that stand below what scrolls. */
export const KeyboardAvoidingView = ({ children }: KeyboardAvoidingViewProps) => (
  <View ref={keepEndAboveKeyboard as unknown as Ref<View>} pointerEvents="box-none" style={styles.view}>
    {children}
  </View>
);

const styles = StyleSheet.create({ view: { flex: 1 } });
