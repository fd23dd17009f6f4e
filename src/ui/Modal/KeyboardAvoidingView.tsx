import { Platform, KeyboardAvoidingView as PlatformView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { KeyboardAvoidingViewProps } from './KeyboardAvoidingView.types';

/** Keeps its children clear of the on-screen keyboard, and lets presses on free space through. */
export const KeyboardAvoidingView = ({ children, keyboardVerticalOffset = 0 }: KeyboardAvoidingViewProps) => (
  // The platform's view adds its place in its parent to the offset: a parent's padding would count twice.
  <View pointerEvents="box-none" style={styles.view}>
    <PlatformView
      behavior={Platform.OS === 'ios' ? 'padding' : 'height'}
      keyboardVerticalOffset={useSafeAreaInsets().top + keyboardVerticalOffset}
      pointerEvents="box-none"
      style={styles.view}
    >
      {children}
    </PlatformView>
  </View>
);

const styles = StyleSheet.create({ view: { flex: 1 } });
