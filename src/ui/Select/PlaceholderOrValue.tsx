/*
 * Shows one line of text: the value in the default color or, when it is missing or empty, the
 * placeholder in a color of its own.
 */
import { StyleSheet, View } from 'react-native';
import { Palette, uiProperties } from '../../app/theme';
import { Text } from '../Text';

export const PlaceholderOrValue = ({ value, placeholder }: { value?: string; placeholder?: string }) => (
  <View style={styles.value}>
    <Text numberOfLines={1} color={value ? undefined : Palette.Placeholder}>
      {value || placeholder}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  value: { flex: 1, justifyContent: 'center', paddingLeft: uiProperties.inputHorizontalIndent },
});
