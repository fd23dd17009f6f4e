/*
 * Draws a field's label in medium weight, in one of two sizes chosen by media query.
 */
import type { TextStyle } from 'react-native';
import { mediaQueries } from '../../app/theme';
import { type StyleSets, useMediaQuery } from '../responsive';
import { Text, type TextProps } from '../Text';

const narrow: TextStyle = { fontSize: 14, marginBottom: 5 };
const wide: TextStyle = { fontSize: 15, marginBottom: 7 };
/**
 * From `lg` up the text is 15 with 7 beneath it, below that 14 with 5; a caller's `style`
 * overrides both.
 */
const sizes: StyleSets<TextStyle> = { sm: narrow, md: narrow, lg: wide, xlg: wide, xxlg: wide };

export const Label = ({ style, ...props }: TextProps) => {
  const { select } = useMediaQuery(mediaQueries);
  return <Text fontStyle="medium" {...props} style={[select(sizes), style]} />;
};
