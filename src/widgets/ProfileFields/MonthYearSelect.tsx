import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { dayjs } from '../../app/dates';
import { Dropdown, FormFieldInvalidMessage, Label } from '../../ui';
import { YearSelect, type YearsProps } from './YearSelect';

type Moment = ReturnType<typeof dayjs>;

type MonthYearSelectProps = YearsProps & {
  label?: string;
  /** What is chosen at first; a later change doesn't move the choice. */
  value?: Moment | Date | null;
  /** Gets the month from 0, both as text, and the first day of that month. Told at once when `value` is within the years. */
  onChange: (chosen: { month: string; year: string; date: Moment }) => void;
};

const MONTHS = [
  'январь',
  'февраль',
  'март',
  'апрель',
  'май',
  'июнь',
  'июль',
  'август',
  'сентябрь',
  'октябрь',
  'ноябрь',
  'декабрь',
];

export const MonthYearSelect = ({
  label,
  value,
  invalid,
  invalidMessage,
  onChange,
  ...years
}: MonthYearSelectProps) => {
  const [month, setMonth] = useState(() => startOf(value)?.month());
  const [year, setYear] = useState(() => {
    const first = startOf(value)?.year();
    return first !== undefined && first >= years.yearsFrom && first <= years.yearsTo ? first : undefined;
  });

  // Reports when the choice changes, not when `onChange` does, as it may at each drawing.
  const report = useEffectEvent(onChange);
  useEffect(() => {
    if (month === undefined || year === undefined) return;
    report({ month: String(month), year: String(year), date: dayjs().startOf('year').month(month).year(year) });
  }, [month, year]);

  const isInvalid = invalid || Boolean(invalidMessage);
  return (
    <View role="group" aria-label={label}>
      {label ? <Label>{label}</Label> : null}
      <View style={styles.fields}>
        <View style={styles.field}>
          <Dropdown
            options={MONTHS}
            selected={month}
            onSelect={setMonth}
            placeholder="месяц"
            disabled={years.disabled}
            invalid={isInvalid}
          />
        </View>
        <View style={styles.field}>
          <YearSelect {...years} value={year} onChange={(chosen) => setYear(chosen.year)} invalid={isInvalid} />
        </View>
      </View>
      <FormFieldInvalidMessage>{invalidMessage}</FormFieldInvalidMessage>
    </View>
  );
};

const startOf = (value: MonthYearSelectProps['value']) => {
  const moment = value ? dayjs(value) : undefined;
  return moment?.isValid() ? moment : undefined;
};

const styles = StyleSheet.create({
  fields: { flexDirection: 'row', justifyContent: 'space-between' },
  field: { width: '48%' },
});
