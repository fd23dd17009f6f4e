import { mdiChevronDoubleLeft, mdiChevronDoubleRight, mdiChevronLeft, mdiChevronRight } from '@mdi/js';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { dayjs } from '../../app/dates';
import { Palette } from '../../app/theme';
import { Icon } from '../Icon';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import type { KeyPress } from '../Touchable/keyboard';
import type { Moment } from './moments';
import type { PickerProps } from './types';

const weekdays = ['пн', 'вт', 'ср', 'чт', 'пт', 'сб', 'вс'];

const turns = [
  { months: -12, icon: mdiChevronDoubleLeft, label: 'Предыдущий год' },
  { months: -1, icon: mdiChevronLeft, label: 'Предыдущий месяц' },
  { months: 1, icon: mdiChevronRight, label: 'Следующий месяц' },
  { months: 12, icon: mdiChevronDoubleRight, label: 'Следующий год' },
];

/** What a key does to the chosen day. */
const movesByKey: Record<string, [number, 'day' | 'month']> = {
  ArrowLeft: [-1, 'day'],
  ArrowRight: [1, 'day'],
  ArrowUp: [-7, 'day'],
  ArrowDown: [7, 'day'],
  PageUp: [-1, 'month'],
  PageDown: [1, 'month'],
};

type CalendarProps = Pick<PickerProps, 'value' | 'minimum' | 'maximum' | 'onMove'>;

export const Calendar = ({ value, minimum, maximum, onMove }: CalendarProps) => {
  const chosenDay = value.format('YYYY-MM-DD');
  const [shown, setShown] = useState({ month: value.startOf('month'), chosenDay });
  if (shown.chosenDay !== chosenDay) setShown({ month: value.startOf('month'), chosenDay });
  const { month } = shown;

  const chosen = useRef<View>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the focus follows the chosen day
  useEffect(() => chosen.current?.focus(), [chosenDay]);

  const isAllowed = (start: Moment, unit: 'day' | 'month') =>
    !minimum?.isAfter(start.endOf(unit)) && !maximum?.isBefore(start.startOf(unit));
  const handleKey = (event: KeyPress) => {
    const move = movesByKey[event.key];
    if (!move) return;
    event.preventDefault();
    onMove(value.add(...move));
  };

  const turnButton = ({ months, icon, label }: (typeof turns)[number]) => {
    const target = month.add(months, 'month');
    const disabled = !isAllowed(target, 'month');
    return (
      <Touchable
        key={months}
        aria-label={label}
        disabled={disabled}
        onPress={() => setShown({ month: target, chosenDay })}
        style={[styles.turn, disabled && styles.disabled]}
      >
        <Icon path={icon} color={Palette.Primary()} />
      </Touchable>
    );
  };

  const daysBefore = (month.day() + 6) % 7;
  return (
    <ScrollView style={styles.scroll} contentContainerStyle={styles.calendar}>
      <View style={styles.heading}>
        {turns.slice(0, 2).map(turnButton)}
        <Text aria-live="polite" fontStyle="medium" textAlign="center" style={styles.title}>
          {month.format('MMMM YYYY')}
        </Text>
        {turns.slice(2).map(turnButton)}
      </View>
      <View style={styles.days}>
        {weekdays.map((weekday) => (
          <Text
            key={weekday}
            fontSize={13}
            color={Palette.SecondaryTextColor()}
            textAlign="center"
            style={styles.weekday}
          >
            {weekday}
          </Text>
        ))}
        {Array.from({ length: month.daysInMonth() }, (_, index) => {
          const day = month.date(index + 1);
          const isChosen = day.isSame(value, 'day');
          const isToday = day.isSame(dayjs(), 'day');
          const disabled = !isAllowed(day, 'day');
          return (
            <Touchable
              key={day.date()}
              ref={isChosen ? chosen : undefined}
              aria-label={day.format('LL')}
              aria-pressed={isChosen}
              disabled={disabled}
              tabIndex={isChosen ? 0 : -1}
              onPress={() => onMove(day)}
              onKeyDown={handleKey}
              style={[
                styles.day,
                index === 0 && { marginLeft: daysBefore * DAY },
                isToday && styles.today,
                isChosen && styles.chosen,
                disabled && styles.disabled,
              ]}
            >
              <Text
                fontStyle={isChosen || isToday ? 'medium' : undefined}
                color={isChosen ? Palette.White() : undefined}
              >
                {day.date()}
              </Text>
            </Touchable>
          );
        })}
      </View>
    </ScrollView>
  );
};

const DAY = 42;

const styles = StyleSheet.create({
  // For a phone on its side, whose window is lower than a month.
  scroll: { flexGrow: 0 },
  calendar: { padding: 10, paddingBottom: 0 },
  heading: { flexDirection: 'row', alignItems: 'center', marginBottom: 10 },
  title: { flex: 1, textTransform: 'capitalize' },
  turn: { padding: 6, borderRadius: DAY / 2 },
  days: { flexDirection: 'row', flexWrap: 'wrap', width: 7 * DAY, height: 6 * DAY + 30, alignContent: 'flex-start' },
  weekday: { width: DAY, height: 30 },
  day: { width: DAY, height: DAY, borderRadius: DAY / 2, alignItems: 'center', justifyContent: 'center' },
  today: { borderWidth: 1, borderColor: Palette.PrimaryLight() },
  chosen: { backgroundColor: Palette.Primary() },
  disabled: { opacity: 0.3 },
});
