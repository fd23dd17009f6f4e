/*
 * Draws one month as rows of days, with buttons that turn the pages, and reports the days a person
 * presses or moves to. The parent holds the chosen period and the current day; the calendar itself
 * remembers only which month is shown. Turning by button or swipe changes that month alone, while
 * an arrow key goes through `onMove` and comes back as a new `current`, which brings its month
 * into view and takes the focus along. `getWeeks` splits the month into rows and `getRun` says
 * where the coloured band lies in each.
 */
import { mdiChevronDoubleLeft, mdiChevronDoubleRight, mdiChevronLeft, mdiChevronRight } from '@mdi/js';
import type { Dayjs } from 'dayjs';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Palette } from '../../app/theme';
import { useClock } from '../../app/useClock';
import { Icon } from '../Icon';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import type { KeyPress } from '../Touchable/keyboard';
import { useSwipe } from './useSwipe';
import { getRun, getWeeks, isInPeriod, type Period } from './weeks';

/**
 * Monday comes first because `getWeeks` counts the places of a week from Monday; the two have to
 * agree.
 */
const weekdays = ['Пн', 'Вт', 'Ср', 'Чт', 'Пт', 'Сб', 'Вс'];

/**
 * The order matters: the heading cuts this list by index, the first two for the left side and the
 * last two for the right. Without years only the inner pair, -1 and 1, is left.
 */
const turns = [
  { months: -12, icon: mdiChevronDoubleLeft, label: 'Предыдущий год' },
  { months: -1, icon: mdiChevronLeft, label: 'Предыдущий месяц' },
  { months: 1, icon: mdiChevronRight, label: 'Следующий месяц' },
  { months: 12, icon: mdiChevronDoubleRight, label: 'Следующий год' },
];

/** Where a key leads from a day. */
const movesByKey: Record<string, [number, 'day' | 'month']> = {
  ArrowLeft: [-1, 'day'],
  ArrowRight: [1, 'day'],
  ArrowUp: [-7, 'day'],
  ArrowDown: [7, 'day'],
  PageUp: [-1, 'month'],
  PageDown: [1, 'month'],
};

type MonthCalendarProps = {
  /** What is chosen, drawn as one run of days; a single day is its own end. */
  period: Period;
  /** Where the keyboard stands. Its month is shown. */
  current: Dayjs;
  /** The keyboard goes on to another day. */
  onMove: (day: Dayjs) => void;
  onPress: (day: Dayjs) => void;
  /**
   * Both limits are optional and include their own day, whatever time of day they carry.
   */
  minimum?: Dayjs;
  maximum?: Dayjs;
  /** Arrows for whole years, too. */
  withYears?: boolean;
  /** Takes the keyboard's focus when it opens. */
  autoFocus?: boolean;
};

/** The days of a month. Others come by the arrows, by a swipe, or with the keyboard. */
export const MonthCalendar = ({
  period,
  current,
  onMove,
  onPress,
  minimum,
  maximum,
  withYears = false,
  autoFocus = false,
}: MonthCalendarProps) => {
  // Kept as text because two Dayjs objects for the same day are not identical. If the objects were
  // compared, a parent that passes a new one would undo the month a person has turned to.
  const currentDay = current.format('YYYY-MM-DD');
  const [shown, setShown] = useState({ month: current.startOf('month'), currentDay });
  // Set while rendering, so React starts over with the right month before anything is drawn. The
  // condition ends the repetition: the second time both texts are equal.
  if (shown.currentDay !== currentDay) setShown({ month: current.startOf('month'), currentDay });
  const { month } = shown;
  const today = useClock((now) => now.format('L'));

  const focused = useRef<View>(null);
  // Whether the next change of the current day moves the focus. Without `autoFocus` only a key
  // press sets it, so that a day chosen by pointer or by the parent does not pull the focus here.
  const takesFocus = useRef(autoFocus);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the focus follows the current day
  useEffect(() => {
    if (takesFocus.current) focused.current?.focus();
    takesFocus.current = autoFocus;
  }, [currentDay]);

  // A unit is allowed as soon as part of it lies within the limits. With a minimum of 15 March,
  // the month of March can be shown, 15 March can be pressed and 14 March cannot. A missing limit
  // yields undefined, which the negation turns into true.
  const isAllowed = (start: Dayjs, unit: 'day' | 'month') =>
    !minimum?.isAfter(start.endOf(unit)) && !maximum?.isBefore(start.startOf(unit));

  // Checks the limits itself because a swipe, unlike a button, cannot be disabled. `currentDay`
  // stays as it is, otherwise the next render would take the calendar back to the current day's
  // month.
  const turn = (months: number) => {
    const target = month.add(months, 'month');
    if (isAllowed(target, 'month')) setShown({ month: target, currentDay });
  };
  const swipes = useSwipe(turn);

  const handleKey = (day: Dayjs) => (event: KeyPress) => {
    // Counted from the day that has the focus: ArrowUp on 3 June leads to 27 May, and PageDown on
    // 31 March to 30 April, since dayjs stops at the end of a shorter month. Other keys keep their
    // usual effect.
    const move = movesByKey[event.key];
    if (!move) return;
    // Arrows and page keys would scroll the page as well.
    event.preventDefault();
    takesFocus.current = true;
    onMove(day.add(...move));
  };

  const turnButton = ({ months, icon, label }: (typeof turns)[number]) => {
    const disabled = !isAllowed(month.add(months, 'month'), 'month');
    return (
      <Touchable
        key={months}
        aria-label={label}
        disabled={disabled}
        onPress={() => turn(months)}
        style={[styles.turn, disabled && styles.disabled]}
      >
        <Icon path={icon} color={Palette.Primary()} />
      </Touchable>
    );
  };

  // Another month than the current day's is entered at its first day.
  const entry = current.isSame(month, 'month') ? current : month;
  const renderDay = (day: Dayjs) => {
    const isChosen = isInPeriod(day, period);
    const isToday = day.format('L') === today;
    // Just one day of the month can be reached by Tab; from there the arrow keys lead on. The same
    // day carries the ref through which the effect above sets the focus.
    const isEntry = day.isSame(entry, 'day');
    const disabled = !isAllowed(day, 'day');
    return (
      <Touchable
        key={day.date()}
        ref={isEntry ? focused : undefined}
        aria-label={day.format('LL')}
        aria-pressed={isChosen}
        disabled={disabled}
        tabIndex={isEntry ? 0 : -1}
        onPress={() => onPress(day)}
        onKeyDown={handleKey(day)}
        style={[styles.day, disabled && styles.disabled]}
      >
        <Text
          fontStyle={isChosen || isToday ? 'medium' : undefined}
          color={isChosen ? Palette.White() : isToday ? Palette.Primary() : undefined}
        >
          {day.date()}
        </Text>
      </Touchable>
    );
  };

  const renderWeek = (week: ReturnType<typeof getWeeks>[number]) => {
    // An absolute `left` ignores the row's padding, so `run.start` already includes the empty
    // places before the first day. In March 2026, which begins on a Sunday, the padding is 6 * 42
    // = 252, and a run from the 1st starts at 252 too. The band comes before the days so that they
    // are drawn over it.
    const run = getRun(week, period);
    return (
      <View key={week.days[0]?.date()} style={[styles.week, { paddingLeft: week.before * DAY }]}>
        {run && (
          <View
            style={[
              styles.run,
              { left: run.start * DAY, width: run.length * DAY },
              run.begins && styles.begin,
              run.ends && styles.end,
            ]}
          />
        )}
        {week.days.map(renderDay)}
      </View>
    );
  };

  // The swipe handlers lie on the outermost view and claim a sideways movement in the capture
  // phase, ahead of the day or button where it began.
  return (
    <View style={styles.calendar} {...swipes}>
      <View style={styles.heading}>
        {turns.slice(withYears ? 0 : 1, 2).map(turnButton)}
        <Text aria-live="polite" fontStyle="medium" textAlign="center" color={Palette.Primary()} style={styles.title}>
          {month.format('MMMM YYYY')}
        </Text>
        {turns.slice(2, withYears ? 4 : 3).map(turnButton)}
      </View>
      <View style={styles.week}>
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
      </View>
      <View style={styles.weeks}>{getWeeks(month).map(renderWeek)}</View>
    </View>
  );
};

/**
 * The side of a day and the width of a column: seven make the calendar 294 wide. Six rows with
 * their gaps reserve 276 in height, enough for a month of 31 days that begins on a Sunday.
 */
const DAY = 42;
const GAP = 4;

const styles = StyleSheet.create({
  calendar: { width: 7 * DAY },
  heading: { flexDirection: 'row', alignItems: 'center', marginBottom: 10 },
  title: { flex: 1, textTransform: 'capitalize' },
  turn: { padding: 6, borderRadius: DAY / 2 },
  // As high in every month, so that nothing below moves.
  weeks: { height: 6 * (DAY + GAP), gap: GAP },
  week: { flexDirection: 'row' },
  weekday: { height: 30, width: DAY },
  day: { width: DAY, height: DAY, borderRadius: DAY / 2, alignItems: 'center', justifyContent: 'center' },
  run: { position: 'absolute', top: 0, height: DAY, backgroundColor: Palette.Primary() },
  begin: { borderBottomLeftRadius: DAY / 2, borderTopLeftRadius: DAY / 2 },
  end: { borderBottomRightRadius: DAY / 2, borderTopRightRadius: DAY / 2 },
  disabled: { opacity: 0.3 },
});
