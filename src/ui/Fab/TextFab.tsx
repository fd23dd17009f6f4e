/*
 * Sets a white text on a `Fab` stretched into a pill.
 */
import type { ViewStyle } from 'react-native';
import { Palette, uiProperties } from '../../app/theme';
import { Text } from '../Text';
import { Fab, type FabProps } from './Fab';

/**
 * Replaces the round button's fixed 60 by 60; a radius of half the height makes the ends
 * semicircles.
 */
const pill: ViewStyle = {
  width: 'auto',
  height: uiProperties.formItemHeight,
  borderRadius: uiProperties.formItemHeight / 2,
  paddingHorizontal: 25,
};

/** A floating button that is as wide as its text. */
export const TextFab = ({ text, ...props }: Omit<FabProps, 'style' | 'children'> & { text: string }) => (
  <Fab {...props} style={pill}>
    <Text color={Palette.White()}>{text}</Text>
  </Fab>
);
