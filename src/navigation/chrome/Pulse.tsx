import { StyleSheet, View } from 'react-native';
import { Palette } from '../../app/theme';
import { AnimatedView } from '../../ui';
import type { AnimatedStyle } from '../../ui/motion';

/** A ring of alarm that keeps spreading from the middle of what it lies in. */
export const Pulse = () => (
  <View pointerEvents="none" style={styles.middle}>
    <AnimatedView style={[styles.circle, spreading]} />
  </View>
);

const spreading: AnimatedStyle = {
  animationName: {
    '0%': { opacity: 0, transform: [{ scale: 1 }] },
    '40%': { opacity: 0.7, transform: [{ scale: 1.3 }] },
    '100%': { opacity: 0, transform: [{ scale: 1.7 }] },
  },
  animationDuration: 900,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-out',
};

const styles = StyleSheet.create({
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  circle: { backgroundColor: Palette.DangerDark(), borderRadius: 12, height: 24, width: 24 },
});
