import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Palette } from '../../app/theme';
import { Text } from '../Text';
import type { RichNode } from './parse';

type ListProps = { items: RichNode[]; renderItem: (nodes: RichNode[]) => ReactNode };

/** Text beside the items of a list is an item too, as browsers show it. */
const contentOf = (item: RichNode) => (typeof item === 'string' || item.name !== 'li' ? [item] : item.children);

export const OrderedListRenderer = ({ items, renderItem }: ListProps) => (
  <View role="list">
    {items.map((item, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: an item is its number
      <View key={index} role="listitem" style={[styles.row, styles.centred]}>
        <Text appearance="secondary" fontStyle="medium" style={styles.number}>
          {`${index + 1}.`}
        </Text>
        <View style={styles.content}>{renderItem(contentOf(item))}</View>
      </View>
    ))}
  </View>
);

export const UnorderedListRenderer = ({ items, renderItem }: ListProps) => (
  <View role="list">
    {items.map((item, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: an item is its place
      <View key={index} role="listitem" style={styles.row}>
        <View style={styles.firstLine}>
          <View style={styles.dot} />
        </View>
        <View style={styles.content}>{renderItem(contentOf(item))}</View>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginBottom: 5 },
  centred: { alignItems: 'center' },
  number: { marginRight: 5 },
  firstLine: { height: 25, justifyContent: 'center', marginRight: 10 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: Palette.SecondaryTextColor() },
  content: { flex: 1 },
});
