import { StyleSheet, View } from 'react-native';
import { mediaQueries } from '../../app/theme';
import { type DayOfWeek, Hours } from '../../enums';
import { DAYS_OF_WEEKS_SHORT_MAP, type DaysOfWeeksAndHours, WEEK_FROM_MONDAY } from '../../orderParams/constants';
import { Button, Checkbox, Text, useMediaQuery } from '../../ui';
import { useTableKeys } from './useTableKeys';

/** One cell; one hour of every day; or every hour of one day, whose value may be 0. */
export type DaysOfWeeksAndHoursChange =
  | { dayValue: DayOfWeek; dayHour: number }
  | { daysValues: readonly DayOfWeek[]; dayHour: number; keepDayHourIfPresent: boolean }
  | { dayValue: DayOfWeek; dayHours: readonly number[]; keepDayHourIfPresent: true };

type OnChange = (change: DaysOfWeeksAndHoursChange) => void;

type DaysOfWeeksAndHoursSelectProps = {
  daysOfWeeksAndHours?: DaysOfWeeksAndHours | null;
  /** The caller works the change into the record and passes it back. */
  onSetDaysOfWeeksAndHour: OnChange;
};

const HOURS = Array.from({ length: Hours.TWENTY_THREE - Hours.SEVEN + 1 }, (_, index) => Hours.SEVEN + index);

type HeadButtonProps = { text: string; fontSize?: number; onPress: () => void };

const HeadButton = ({ text, fontSize, onPress }: HeadButtonProps) => (
  <View style={styles.cell}>
    <Button onPress={onPress} appearance="light" style={styles.button}>
      <Text numberOfLines={1} fontSize={fontSize}>
        {text}
      </Text>
    </Button>
  </View>
);

const DaysOfWeekRow = ({ onChange }: { onChange: OnChange }) => (
  <View style={styles.row}>
    <View style={styles.cell} />
    {WEEK_FROM_MONDAY.map((dayValue) => (
      <HeadButton
        key={dayValue}
        text={DAYS_OF_WEEKS_SHORT_MAP[dayValue]}
        onPress={() => onChange({ dayValue, dayHours: HOURS, keepDayHourIfPresent: true })}
      />
    ))}
  </View>
);

/** An eighth of the narrowest phone holds "23:00" in it. */
const HOUR_SIZE_ON_PHONES = 12;

type HourRowProps = { hour: number; days: readonly DayOfWeek[]; onChange: OnChange };

const HourRow = ({ hour, days, onChange }: HourRowProps) => {
  const { sm } = useMediaQuery(mediaQueries);
  return (
    <View style={styles.row}>
      <HeadButton
        text={`${hour}:00`}
        fontSize={sm ? HOUR_SIZE_ON_PHONES : undefined}
        onPress={() =>
          onChange({
            daysValues: WEEK_FROM_MONDAY,
            dayHour: hour,
            keepDayHourIfPresent: days.length < WEEK_FROM_MONDAY.length,
          })
        }
      />
      {WEEK_FROM_MONDAY.map((dayValue) => (
        <View key={dayValue} style={styles.cell}>
          <Checkbox
            aria-label={`${DAYS_OF_WEEKS_SHORT_MAP[dayValue]}, ${hour}:00`}
            checked={days.includes(dayValue)}
            onPress={() => onChange({ dayValue, dayHour: hour })}
            style={styles.checkbox}
            boxStyle={styles.box}
          />
        </View>
      ))}
    </View>
  );
};

/** The hours of the week at which lessons suit the client. */
export const DaysOfWeeksAndHoursSelect = ({
  daysOfWeeksAndHours,
  onSetDaysOfWeeksAndHour,
}: DaysOfWeeksAndHoursSelectProps) => {
  const hasHour = (day: DayOfWeek, hour: number) => Boolean(daysOfWeeksAndHours?.[day]?.hours?.includes(hour));
  return (
    <View {...useTableKeys()}>
      <DaysOfWeekRow onChange={onSetDaysOfWeeksAndHour} />
      {HOURS.map((hour) => (
        <HourRow
          key={hour}
          hour={hour}
          days={WEEK_FROM_MONDAY.filter((day) => hasHour(day, hour))}
          onChange={onSetDaysOfWeeksAndHour}
        />
      ))}
      <DaysOfWeekRow onChange={onSetDaysOfWeeksAndHour} />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  cell: { flex: 1, height: 50, margin: 3 },
  button: { height: 50, paddingHorizontal: 0 },
  checkbox: { height: 50, justifyContent: 'center' },
  box: { marginRight: 0 },
});
