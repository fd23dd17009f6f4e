import { useEffect } from 'react';
import { BackHandler, StyleSheet, View } from 'react-native';
import { Palette } from '../../app/theme';
import type { CoverProps } from './Cover.types';

const ignoreBack = () => true;

/** Lies over whatever is drawn before it, and takes every touch, the Back button and the screen reader. */
export const Cover = ({ name, children }: CoverProps) => {
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', ignoreBack);
    return () => subscription.remove();
  }, []);
  return (
    <View role="alert" aria-label={name} accessibilityViewIsModal style={styles.cover}>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: Palette.White(),
    justifyContent: 'center',
  },
});
