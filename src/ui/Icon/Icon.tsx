import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Palette, uiProperties } from '../../app/theme';
import { PathDrawing } from './PathDrawing';

export type IconProps = {
  /** Path data on a grid of 24 by 24, as `@mdi/js` has it. */
  path: string;
  size?: number;
  color?: string;
  /** `fontSize` and `color` here win over `size` and `color`. */
  style?: StyleProp<TextStyle>;
};

export const Icon = ({
  path,
  size = uiProperties.defaultIconSize,
  color = Palette.PrimaryTextColor(),
  style,
}: IconProps) => {
  const { fontSize: side = size, color: fill = color, ...viewStyle } = StyleSheet.flatten(style) ?? {};
  return (
    <View style={viewStyle}>
      <PathDrawing path={path} side={side} fill={String(fill)} />
    </View>
  );
};
