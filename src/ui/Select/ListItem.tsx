import { StyleSheet, View } from 'react-native';
import { CheckboxMark } from '../Choice';
import { Text } from '../Text';

type ListItemProps = {
  title: string;
  /** Given true or false, a checkbox stands before the title. */
  isSelected?: boolean;
};

/** What a row shows; the list makes it pressable. */
export const ListItem = ({ title, isSelected }: ListItemProps) => (
  <View style={styles.row}>
    {isSelected !== undefined && (
      <View style={styles.mark}>
        <CheckboxMark checked={isSelected} />
      </View>
    )}
    <Text style={styles.title}>{title}</Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 15 },
  mark: { width: 40, marginVertical: -5 },
  title: { flex: 1 },
});
