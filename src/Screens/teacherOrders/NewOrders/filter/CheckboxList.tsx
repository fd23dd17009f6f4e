import { StyleSheet, View } from 'react-native';
import { Palette } from '../../../../app/theme';
import { Checkbox, Collapsible, CollapsibleHeader, Text } from '../../../../ui';

type CheckboxListProps = {
  header: string;
  items: ReadonlyMap<number, { name: string }>;
  selected: number[];
  onToggle: (id: number) => void;
  onExpand: (section: View) => void;
};

const Header = ({ title, count }: { title: string; count: number }) => (
  <View style={styles.header}>
    <Text fontStyle="medium" numberOfLines={1} style={styles.title}>
      {title}
    </Text>
    {count > 0 && (
      <View style={styles.badge}>
        <Text fontSize={12} color={Palette.White()}>
          {count}
        </Text>
      </View>
    )}
  </View>
);

/** What can be chosen within a subject, closed at first. */
export const CheckboxList = ({ header, items, selected, onToggle, onExpand }: CheckboxListProps) =>
  items.size > 0 && (
    <Collapsible
      style={styles.section}
      onExpand={onExpand}
      renderHeader={(expanded) => (
        <CollapsibleHeader expanded={expanded}>
          <Header title={header} count={selected.length} />
        </CollapsibleHeader>
      )}
      renderBody={() =>
        [...items].map(([id, { name }]) => (
          <Checkbox key={id} checked={selected.includes(id)} onPress={() => onToggle(id)} style={styles.item}>
            {name}
          </Checkbox>
        ))
      }
    />
  );

const styles = StyleSheet.create({
  section: { borderBottomColor: Palette.Gray240(), borderBottomWidth: 1 },
  header: { alignItems: 'center', flexDirection: 'row', flexShrink: 1, gap: 10 },
  title: { flexShrink: 1 },
  badge: {
    alignItems: 'center',
    backgroundColor: Palette.Primary(),
    borderRadius: 10,
    height: 20,
    justifyContent: 'center',
    width: 20,
  },
  item: { marginLeft: 15 },
});
