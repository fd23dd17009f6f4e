/*
 * Draws the strip of headings above the grid, one button for each day of the page, and hands the
 * pressed day to onPressDay. The days share the width equally and the strip takes the same left
 * margin and room for a scroll bar as the hours below, so each heading stands above its column. On
 * wide windows the number and the weekday share a line; on narrow ones the weekday goes below.
 */
import { memo } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { mediaQueries } from '../../../../app/theme';
import type { ScheduleDay, SchedulePage } from '../../../../features/schedule/schedule';
import { Text, Touchable, useMediaQuery } from '../../../../ui';
import { besideHours, HAIRLINE, LINE_COLOR, scrollBarRoom, TODAY } from './geometry';

/**
 * The component is memoised, so an onPressDay made anew on each render would have the strip
 * redrawn each time.
 */
type TimeTableDaysProps = { page: SchedulePage; onPressDay: (day: ScheduleDay) => void };

/** The ring around a focused day has room inside, or it would be cut off. */
const besideScrollBar: ViewStyle = { ...scrollBarRoom, overflow: 'hidden', padding: 4, margin: -4 };

/** The days of the page. A press opens the day alone, or its week again. */
export const TimeTableDays = memo(({ page: { days }, onPressDay }: TimeTableDaysProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  // Said in the label, as the visible text doesn't tell what a press does: a page of seven days
  // gives "показать день", a page of one "показать неделю".
  const opened = days.length > 1 ? 'показать день' : 'показать неделю';
  return (
    <View style={besideScrollBar}>
      <View style={[styles.strip, desktop && besideHours]}>
        {days.map((day, position) => (
          <Touchable
            key={day.date}
            aria-label={`${day.dayOfMonth} ${day.dayOfWeekShort}, ${opened}`}
            aria-current={day.isToday ? 'date' : undefined}
            onPress={() => onPressDay(day)}
            style={[
              styles.day,
              desktop ? styles.inLine : styles.stacked,
              position === days.length - 1 && styles.last,
              day.isToday && TODAY,
            ]}
          >
            <Text fontStyle="medium" fontSize={desktop ? 16 : 15} textAlign="center">
              {day.dayOfMonth}
              {desktop ? ' ' : '\n'}
              <Text fontStyle="regular" appearance="secondary" fontSize={desktop ? 14 : 12}>
                {day.dayOfWeekShort}
              </Text>
            </Text>
          </Touchable>
        ))}
      </View>
    </View>
  );
});

/**
 * The last day's right border is made transparent, not removed, so that the inside of each day
 * keeps the same width.
 */
const styles = StyleSheet.create({
  strip: { flexDirection: 'row', borderTopWidth: HAIRLINE, borderBottomWidth: HAIRLINE, borderColor: LINE_COLOR },
  day: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRightWidth: HAIRLINE, borderColor: LINE_COLOR },
  last: { borderRightColor: 'transparent' },
  inLine: { height: 35 },
  stacked: { paddingVertical: 4 },
});
