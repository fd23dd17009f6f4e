import { ScrollView, StyleSheet } from 'react-native';
import { MonthCalendar } from '../MonthCalendar';
import type { PickerProps } from './types';

type CalendarProps = Pick<PickerProps, 'value' | 'minimum' | 'maximum' | 'onMove'>;

export const Calendar = ({ value, minimum, maximum, onMove }: CalendarProps) => (
  <ScrollView style={styles.scroll} contentContainerStyle={styles.calendar}>
    <MonthCalendar
      period={{ from: value, to: value }}
      current={value}
      minimum={minimum}
      maximum={maximum}
      onMove={onMove}
      onPress={onMove}
      withYears
      autoFocus
    />
  </ScrollView>
);

const styles = StyleSheet.create({
  // For a phone on its side, whose window is lower than a month.
  scroll: { flexGrow: 0 },
  calendar: { padding: 10, paddingBottom: 0 },
});
