/*
 * Lays out a one-line title and a chevron that points up when the section is open. It handles no
 * presses itself; the section wraps it in something pressable.
 */
import { mdiChevronDown, mdiChevronUp } from '@mdi/js';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Palette } from '../../app/theme';
import { Icon } from '../Icon';
import { TextOrNode } from '../Text';

/** The usual header of a section: a title, or any content, and a chevron. */
export const CollapsibleHeader = ({ children, expanded }: { children?: ReactNode; expanded?: boolean }) => (
  <View style={styles.header}>
    <View style={styles.content}>
      <TextOrNode fontStyle="medium" numberOfLines={1} style={styles.title}>
        {children}
      </TextOrNode>
    </View>
    <Icon path={expanded ? mdiChevronUp : mdiChevronDown} color={Palette.Primary()} />
  </View>
);

/**
 * The content takes the width the chevron leaves, and the title may shrink within it, so a long
 * title is cut short instead of pushing the chevron out.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 15 },
  content: { flex: 1, flexDirection: 'row' },
  title: { flexShrink: 1 },
});
