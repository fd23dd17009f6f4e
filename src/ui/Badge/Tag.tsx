/*
 * Draws a filled label, optionally with a coloured point before its text. The outer view takes
 * `containerStyle` and limits the width to that of the parent, while the inner one carries the
 * padding and the background. The text may shrink below its longest word, so a long one breaks
 * instead of sticking out.
 */
import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { Palette } from '../../app/theme';
import { drawnFont } from '../Text';

type TagProps = {
  appearance?: 'primary' | 'secondary';
  /** Colour of a point before the text. */
  colorPoint?: string | null;
  children?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
};

/**
 * Text and background colours go in pairs, and the keys have to match the values of `appearance`.
 */
const appearances = {
  primary: { color: Palette.White(), backgroundColor: Palette.Primary() },
  secondary: { color: Palette.PrimaryTextColor(), backgroundColor: Palette.Gray210(0.4) },
};

const box: ViewStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
  paddingVertical: 7,
  paddingHorizontal: 8,
  borderRadius: 5,
};

/**
 * `colorPoint` may be null or an empty string, and then neither the point nor its margin is drawn.
 */
export const Tag = ({ appearance = 'primary', colorPoint, children, containerStyle }: TagProps) => {
  const { color, backgroundColor } = appearances[appearance];
  return (
    <View style={[{ maxWidth: '100%' }, containerStyle]}>
      <View style={[box, { backgroundColor }]}>
        {typeof colorPoint === 'string' && colorPoint !== '' && (
          <View style={{ width: 8, height: 8, borderRadius: 5, marginRight: 8, backgroundColor: colorPoint }} />
        )}
        <Text style={{ ...drawnFont('regular'), fontSize: 12, color, flexShrink: 1, minWidth: 0 }}>{children}</Text>
      </View>
    </View>
  );
};
