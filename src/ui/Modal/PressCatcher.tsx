import { Pressable, StyleSheet } from 'react-native';

/** Fills its parent and takes the presses beside what is drawn over it. For the pointer only: the keyboard has Escape. */
export const PressCatcher = ({ onPress }: { onPress?: () => void }) => (
  <Pressable accessible={false} aria-hidden tabIndex={-1} onPress={onPress} style={styles.catcher} />
);

const styles = StyleSheet.create({
  catcher: { ...StyleSheet.absoluteFill, cursor: 'auto' },
});
