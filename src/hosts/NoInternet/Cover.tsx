import { StyleSheet, View } from 'react-native';
import { Palette } from '../../app/theme';
import type { CoverProps } from './Cover.types';

/** Lies over whatever is drawn before it, and takes every touch. */
export const Cover = ({ name, children }: CoverProps) => (
  <View role="alert" aria-label={name} style={styles.cover}>
    {children}
  </View>
);

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: Palette.White(),
    justifyContent: 'center',
  },
});
