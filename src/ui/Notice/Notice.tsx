/*
 * Draws a tinted box whose look depends on `type` and whose padding depends on the width of the
 * window. The children pass through `recolourIcons` on the way, which hands them the icon colour
 * of the same look, however deep they are nested in the elements passed in.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { mediaQueries, Palette, uiProperties } from '../../app/theme';
import { Gradient } from '../Gradient';
import { type StyleSets, useMediaQuery } from '../responsive';
import { recolourIcons } from './recolourIcons';

/**
 * Derived from the keys of `looks`, so a new entry there is a new type at once.
 */
export type NoticeType = keyof typeof looks;

type NoticeProps = { type?: NoticeType; containerStyle?: StyleProp<ViewStyle>; children?: ReactNode };

/**
 * Each kind has two translucent tints, the stronger first, and the colour for its icons.
 */
const looks = {
  default: { colors: [Palette.Gray240(0.85), Palette.Gray240(0.4)], icon: Palette.Primary() },
  info: { colors: [Palette.InfoLight(0.7), Palette.InfoLight(0.4)], icon: Palette.Info() },
  success: { colors: [Palette.SuccessLight(0.7), Palette.SuccessLight(0.4)], icon: Palette.Success() },
  warning: { colors: [Palette.WarningLight(0.7), Palette.WarningLight(0.4)], icon: Palette.WarningDark() },
  danger: { colors: [Palette.Danger(0.3), Palette.Danger(0.1)], icon: Palette.Danger() },
};

const paddings: StyleSets<ViewStyle> = { sm: { padding: 15 }, default: { padding: 25 } };

/** A tinted box for hints, warnings and errors; the icons in it take the colour of its kind. */
export const Notice = ({ type = 'default', containerStyle, children }: NoticeProps) => {
  // `containerStyle` comes last in the style list below and can override both the padding and the
  // box.
  const { select } = useMediaQuery(mediaQueries);
  const { colors, icon } = looks[type];
  return (
    <Gradient useAngle angle={-45} colors={colors} style={[styles.box, select(paddings), containerStyle]}>
      <View style={styles.content}>{recolourIcons(children, icon)}</View>
    </Gradient>
  );
};

const styles = StyleSheet.create({
  box: { flexDirection: 'row', borderRadius: uiProperties.roundness.formItem, backgroundColor: Palette.White() },
  content: { flex: 1, flexDirection: 'row' },
});
