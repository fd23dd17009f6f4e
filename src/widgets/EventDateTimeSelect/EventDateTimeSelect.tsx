import type { Dayjs } from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { mediaQueries } from '../../app/theme';
import { getDurationByClock } from '../../app/utils';
import { DateTimePicker, DateTimePickerDisplayType, FormFieldInvalidMessage, useMediaQuery } from '../../ui';

type EventDateTimeSelectProps = {
  date?: Dayjs;
  /** Of these two only the times of day count. */
  timeFrom?: Dayjs;
  timeTo?: Dayjs;
  onDateChange: (date: Dayjs) => void;
  onTimeFromChange: (time: Dayjs) => void;
  onTimeToChange: (time: Dayjs) => void;
  dateLabel?: string;
  timeFromLabel?: string;
  timeToLabel?: string;
  dateInvalidMessage?: string;
  /** Stands once, under both times. */
  timeInvalidMessage?: string;
};

/** The day, the start and the end of a lesson or an affair. */
export const EventDateTimeSelect = ({
  date,
  timeFrom,
  timeTo,
  onDateChange,
  onTimeFromChange,
  onTimeToChange,
  dateLabel = 'Дата',
  timeFromLabel = 'Начало',
  timeToLabel = 'Конец',
  dateInvalidMessage,
  timeInvalidMessage,
}: EventDateTimeSelectProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  const isReversed = timeFrom && timeTo && getDurationByClock(timeFrom, timeTo) <= 0;
  const time = {
    mode: 'time',
    minuteInterval: 5,
    displayType: DateTimePickerDisplayType.Clock_android,
    invalid: Boolean(timeInvalidMessage || isReversed),
  } as const;
  return (
    <View style={desktop ? styles.wideRow : styles.column}>
      <View style={desktop && styles.date}>
        <DateTimePicker
          label={dateLabel}
          value={date}
          onChange={onDateChange}
          displayType={DateTimePickerDisplayType.CalendarAndroid}
          invalidMessage={dateInvalidMessage}
        />
      </View>
      <View style={desktop && styles.times}>
        <View style={styles.row}>
          <View style={styles.part}>
            <DateTimePicker {...time} label={timeFromLabel} value={timeFrom} onChange={onTimeFromChange} />
          </View>
          <View style={styles.part}>
            <DateTimePicker {...time} label={timeToLabel} value={timeTo} onChange={onTimeToChange} />
          </View>
        </View>
        <FormFieldInvalidMessage>{timeInvalidMessage}</FormFieldInvalidMessage>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  column: { gap: 15 },
  row: { flexDirection: 'row', gap: 15 },
  part: { flex: 1 },
  // In one row, unless the dialog is too narrow to show a whole date in it.
  wideRow: { flexDirection: 'row', flexWrap: 'wrap', gap: 15 },
  date: { flexGrow: 1, flexBasis: 220 },
  times: { flexGrow: 1, flexBasis: 260 },
});
