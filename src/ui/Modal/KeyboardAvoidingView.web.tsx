import { StyleSheet, View } from 'react-native';
import type { KeyboardAvoidingViewProps } from './KeyboardAvoidingView.types';

/** A browser scrolls the focused field into sight by itself. */
export const KeyboardAvoidingView = ({ children }: KeyboardAvoidingViewProps) => (
  <View pointerEvents="box-none" style={styles.view}>
    {children}
  </View>
);

const styles = StyleSheet.create({ view: { flex: 1 } });
