/*
 * Draws one pressable line of a list, with an optional coloured dot before the text, which takes
 * the primary colour once the row is picked.
 */
import { StyleSheet, View } from 'react-native';
import { Palette } from '../../app/theme';
import { ListRow } from '../ListRow';
import { Text } from '../Text';

type RowProps = {
  text: string;
  onPress: () => void;
  isPicked?: boolean;
  /**
   * Any colour the style accepts; without one the dot is left out and the text moves to its place.
   */
  pointColor?: string;
  disabled?: boolean;
};

export const Row = ({ text, onPress, isPicked = false, pointColor, disabled }: RowProps) => (
  <View role="listitem">
    <ListRow aria-pressed={isPicked} onPress={onPress} disabled={disabled} style={styles.row}>
      {pointColor && <View style={[styles.point, { backgroundColor: pointColor }]} />}
      <Text color={isPicked ? Palette.Primary() : undefined} style={styles.text}>
        {text}
      </Text>
    </ListRow>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 15 },
  point: { width: 10, height: 10, borderRadius: 5, marginRight: 10 },
  text: { flexShrink: 1 },
});
