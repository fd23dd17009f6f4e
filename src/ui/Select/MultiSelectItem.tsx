/*
 * Draws chosen items as chips that wrap onto further rows, each with a one-line title and a
 * button. Nothing is remembered here: a press calls `onRemove`, and the caller decides what leaves
 * the selection.
 */
import { mdiCloseCircle } from '@mdi/js';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { mediaQueries, Palette, uiProperties } from '../../app/theme';
import { Icon } from '../Icon';
import { type StyleSets, useMediaQuery } from '../responsive';
import { Text } from '../Text';
import { Touchable } from '../Touchable';

/**
 * The 10 taken off comes back as the 5 of padding above the rows and the 5 of margin under a chip,
 * so one row of chips is as high as a form item.
 */
const tall = uiProperties.formItemHeightLg - 10;
const heights: StyleSets<number> = { default: uiProperties.formItemHeightSm - 10, lg: tall, xlg: tall, xxlg: tall };

type MultiSelectItemProps = { title: string; onRemove: () => void; disabled?: boolean };

/** A chosen item, with a button that takes it out. */
export const MultiSelectItem = ({ title, onRemove, disabled }: MultiSelectItemProps) => (
  <View style={[styles.chip, { height: useMediaQuery(mediaQueries).select(heights) }]}>
    <Text numberOfLines={1} color={Palette.White()} style={styles.title}>
      {title}
    </Text>
    <Touchable aria-label={`Убрать: ${title}`} hitSlop={8} onPress={onRemove} disabled={disabled} style={styles.remove}>
      <Icon path={mdiCloseCircle} color={Palette.White(0.5)} />
    </Touchable>
  </View>
);

export const MultiSelectItems = ({ children }: { children?: ReactNode }) => (
  <View style={styles.chips}>{children}</View>
);

/**
 * `flexShrink` on the title together with the chip's `maxWidth` makes a long title give way,
 * leaving room for the button beside it.
 */
const styles = StyleSheet.create({
  chips: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', paddingTop: 5 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    marginRight: 5,
    marginBottom: 5,
    paddingLeft: 10,
    paddingRight: 6,
    borderRadius: 5,
    backgroundColor: Palette.Primary(),
  },
  title: { flexShrink: 1 },
  remove: { marginLeft: 6, borderRadius: 12, outlineColor: Palette.White(), outlineOffset: 0 },
});
