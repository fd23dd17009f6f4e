/*
 * Lets the teacher pick his time zone from a fixed list, where each zone is known by its offset
 * alone.
 */
import { StyleSheet, View } from 'react-native';
import { Select, Text } from '../../../../ui';
import { TIME_ZONES } from './timeZones';

type TimeZoneSelectProps = { selected: number; onSelect: (offset: number) => void };

/**
 * The offset finds the selected zone and is also the key of its row, so offsets in the list must
 * be unique. One that is not listed selects nothing. The title and places appear joined in the
 * field and as two columns in the list.
 */
export const TimeZoneSelect = ({ selected, onSelect }: TimeZoneSelectProps) => (
  <View>
    <Select
      label="Ваш часовой пояс"
      placeholder="выберите часовой пояс"
      data={TIME_ZONES}
      selected={TIME_ZONES.find(({ offset }) => offset === selected)}
      onSelect={({ offset }) => onSelect(offset)}
      keyExtractor={({ offset }) => String(offset)}
      getTitle={({ title, desc }) => `${title} - ${desc}`}
      renderItem={({ item: { title, desc } }) => (
        <View style={styles.row}>
          <Text fontStyle="medium" style={styles.title}>
            {title}
          </Text>
          <Text appearance="secondary" style={styles.places}>
            {desc}
          </Text>
        </View>
      )}
    />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: 15 },
  title: { width: 80 },
  places: { flex: 1 },
});
