/*
 * Puts a label and a ready sum in roubles at the two ends of a row, with digits grouped the
 * Russian way.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '../../ui';

/** What the chosen lessons cost together. */
export const Total = ({ label, amount }: { label: string; amount: number }) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    <Text selectable fontStyle="bold" fontSize={20}>{`${amount.toLocaleString('ru-RU')} ₽`}</Text>
  </View>
);

/**
 * The label is what shrinks, so a long one leaves the sum whole.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 15, justifyContent: 'space-between', minHeight: 50 },
  label: { flexShrink: 1 },
});
