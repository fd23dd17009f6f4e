import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type PillProps = { style?: StyleProp<ViewStyle>; children: ReactNode };

/**
 * As wide as its content, in a column too, and in a row where that row aligns it. `alignSelf` can't do both, hence the
 * frame around it, which takes what places the whole.
 */
export const Pill = ({ style, children }: PillProps) => {
  const { position, top, right, bottom, left, zIndex, alignSelf, ...look } = StyleSheet.flatten(style) ?? {};
  return (
    <View style={[styles.frame, { position, top, right, bottom, left, zIndex, alignSelf }]}>
      <View style={[styles.pill, look]}>{children}</View>
    </View>
  );
};

const styles = StyleSheet.create({
  frame: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  pill: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, borderRadius: 15 },
});
