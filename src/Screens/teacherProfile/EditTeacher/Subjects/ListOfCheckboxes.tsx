/*
 * Draws a titled group of checkboxes with an error below it. It keeps no state: the ticks are
 * worked out from the checked list, and a press passes the whole item to the parent, which decides
 * what changes.
 */
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import type { NamedItem } from '../../../../api';
import { mediaQueries } from '../../../../app/theme';
import { isItemInList } from '../../../../features/teacherProfile/teacherEdit';
import { Checkbox, FormFieldInvalidMessage, Text, useMediaQuery } from '../../../../ui';

type ListOfCheckboxesProps = {
  title: string;
  /** Where there is nothing to choose from, the title doesn't show either. */
  list?: readonly NamedItem[];
  /**
   * Ids are enough here, so the caller may pass fuller objects of its own.
   */
  checkedList: readonly { id: number }[];
  onPress: (item: NamedItem) => void;
  invalidMessage?: string;
  ref?: Ref<View>;
};

/** A choice of several, in two columns where there is room. */
export const ListOfCheckboxes = ({
  title,
  list = [],
  checkedList,
  onPress,
  invalidMessage,
  ref,
}: ListOfCheckboxesProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  // An empty list leaves nothing on the page, so neither the error nor an element for the ref
  // exists then.
  if (list.length === 0) return null;
  // Rounded up, so the first column takes the odd one: five items split into three and two.
  const middle = Math.ceil(list.length / 2);
  // A single item on a desktop leaves the second column empty. It still takes up its place, and
  // having no first id, it gets the key "empty".
  const columns = desktop ? [list.slice(0, middle), list.slice(middle)] : [list];
  return (
    <View ref={ref} role="group" aria-label={title}>
      <Text role="heading" headingLevel={3} fontStyle="medium" fontSize={18} style={styles.title}>
        {title}
      </Text>
      <View style={styles.columns}>
        {columns.map((items) => (
          <View key={items[0]?.id ?? 'empty'} style={desktop ? styles.half : styles.whole}>
            {items.map((item) => (
              <Checkbox key={item.id} checked={isItemInList({ item, list: checkedList })} onPress={() => onPress(item)}>
                {item.name}
              </Checkbox>
            ))}
          </View>
        ))}
      </View>
      <FormFieldInvalidMessage>{invalidMessage}</FormFieldInvalidMessage>
    </View>
  );
};

const styles = StyleSheet.create({
  title: { marginBottom: 5 },
  columns: { flexDirection: 'row', justifyContent: 'space-between' },
  whole: { width: '100%' },
  half: { width: '48%' },
});
