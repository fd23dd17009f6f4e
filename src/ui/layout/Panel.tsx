/*
 * Draws a white box with rounded corners whose padding grows with the window.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { mediaQueries, Palette } from '../../app/theme';
import { type StyleSets, useMediaQuery } from '../responsive';

type PanelProps = { children?: ReactNode; style?: StyleProp<ViewStyle> };

const paddings: StyleSets<number> = { sm: 25, md: 25, lg: 45, xlg: 65, xxlg: 65 };

export const Panel = ({ children, style }: PanelProps) => {
  const padding = useMediaQuery(mediaQueries).select(paddings);
  // The caller's style stands last, so a `padding` given there replaces the one chosen by width.
  return <View style={[{ backgroundColor: Palette.White(), borderRadius: 15, padding }, style]}>{children}</View>;
};
