/*
 * Draws its children on an opaque sheet in the layer above the dialogs. For as long as it is
 * mounted it also swallows the Back button and holds the dialogs beneath; unmounting undoes both.
 */
import { useEffect } from 'react';
import { BackHandler, StyleSheet, View } from 'react-native';
import { Palette } from '../../app/theme';
import { AboveLayers, holdLayers } from '../../ui/Modal/aboveLayers';
import type { CoverProps } from './Cover.types';

/**
 * Returning `true` tells React Native the press is dealt with, so no earlier listener or default
 * exit follows.
 */
const ignoreBack = () => true;

/** Lies over the app and its dialogs, and takes every touch, the Back button and the screen reader. */
export const Cover = ({ name, children }: CoverProps) => {
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', ignoreBack);
    const release = holdLayers();
    return () => {
      subscription.remove();
      release();
    };
  }, []);
  return (
    <AboveLayers>
      <View role="alert" aria-label={name} accessibilityViewIsModal style={styles.cover}>
        {children}
      </View>
    </AboveLayers>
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
