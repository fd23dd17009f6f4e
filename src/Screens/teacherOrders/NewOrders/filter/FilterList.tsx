import { mdiChevronDown, mdiChevronUp, mdiPlusCircleOutline } from '@mdi/js';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { mediaQueries, Palette } from '../../../../app/theme';
import { Icon, LightButtonWithIcon, Text, Touchable, useMediaQuery } from '../../../../ui';
import { type FilterEntry, FilterListItem } from './FilterListItem';
import { FilterSectionHeader } from './FilterSectionHeader';

/** So many show while the list is collapsed. */
const FEW = 2;

type FilterListProps<Item extends FilterEntry> = {
  headerTitle: string;
  addBtnText: string;
  items: Item[];
  addItem: () => void;
  editItem: (item: Item) => void;
  removeItem: (item: Item) => void;
};

/** What the teacher has chosen in a section of the filter. */
export const FilterList = <Item extends FilterEntry>({
  headerTitle,
  addBtnText,
  items,
  addItem,
  editItem,
  removeItem,
}: FilterListProps<Item>) => {
  const { desktop } = useMediaQuery(mediaQueries);
  const [expanded, setExpanded] = useState(false);
  return (
    <View>
      <View style={[styles.header, !desktop && styles.apart]}>
        <FilterSectionHeader title={headerTitle} />
        <Text color={Palette.Primary()}>{`выбрано ${items.length}`}</Text>
      </View>
      <View style={styles.entries}>
        {(expanded ? items : items.slice(0, FEW)).map((item, position) => (
          <View key={item.id} style={desktop ? styles.half : styles.whole}>
            <FilterListItem
              item={item}
              position={position}
              onPress={() => editItem(item)}
              onRemove={() => removeItem(item)}
            />
          </View>
        ))}
      </View>
      <View style={[styles.header, styles.apart]}>
        <LightButtonWithIcon icon={mdiPlusCircleOutline} iconSize={28} text={addBtnText} onPress={addItem} />
        {items.length > FEW && (
          <Touchable aria-expanded={expanded} onPress={() => setExpanded(!expanded)} style={styles.link}>
            <Text color={Palette.Primary()}>{expanded ? 'свернуть' : `еще ${items.length - FEW}`}</Text>
            <Icon path={expanded ? mdiChevronUp : mdiChevronDown} color={Palette.Primary()} />
          </Touchable>
        )}
      </View>
    </View>
  );
};

const GAP = 10;

const styles = StyleSheet.create({
  header: { alignItems: 'baseline', flexDirection: 'row', gap: 15 },
  apart: { alignItems: 'center', justifyContent: 'space-between' },
  entries: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -GAP / 2 },
  whole: { paddingBottom: GAP, paddingHorizontal: GAP / 2, width: '100%' },
  half: { paddingBottom: GAP, paddingHorizontal: GAP / 2, width: '50%' },
  link: { alignItems: 'center', flexDirection: 'row' },
});
