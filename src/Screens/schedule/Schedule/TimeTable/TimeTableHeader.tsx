/*
 * Writes the months and years that a page covers, naming just what differs between its first and
 * its last day. Both dates are turned into a month and a year; comparing the two pairs decides
 * whether the first month is shown at all, and whether with a year of its own.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { mediaQueries } from '../../../../app/theme';
import { getDeclinedMonthName, readDay } from '../../../../app/utils';
import type { SchedulePage } from '../../../../features/schedule/schedule';
import { Text, useMediaQuery } from '../../../../ui';

const monthAndYearOf = (date: string) => {
  const day = readDay(date);
  // The nominative is the form for a month that stands alone. If no name is found the month is
  // left empty and the year still shows.
  const month = getDeclinedMonthName(day.month(), 'nominative') ?? '';
  return { month: month.charAt(0).toUpperCase() + month.slice(1), year: day.year() };
};

const Month = ({ children }: { children: string }) => (
  <Text fontSize={18} fontStyle="medium">
    {children}
  </Text>
);

const Year = ({ children }: { children: number }) => (
  <Text fontSize={18} fontStyle="light">
    {children}
  </Text>
);

/** "Июль 2026", "Июль, Август 2026" or "Декабрь 2026, Январь 2027" */
export const TimeTableHeader = memo(({ page }: { page: SchedulePage }) => {
  const { desktop } = useMediaQuery(mediaQueries);
  const from = monthAndYearOf(page.dateFrom);
  const to = monthAndYearOf(page.dateTo);
  const isOneYear = from.year === to.year;
  // The year must match as well, or the same month of two years would pass for one.
  const isOneMonth = isOneYear && from.month === to.month;
  return (
    <View style={[styles.header, desktop && styles.tall]}>
      <Text fontSize={18} numberOfLines={1}>
        {!isOneMonth && (
          <>
            <Month>{from.month}</Month>
            {!isOneYear && ' '}
            {!isOneYear && <Year>{from.year}</Year>}
            {', '}
          </>
        )}
        <Month>{to.month}</Month> <Year>{to.year}</Year>
      </Text>
    </View>
  );
});

const styles = StyleSheet.create({
  header: { height: 30, justifyContent: 'center', paddingLeft: 10, paddingRight: 50 },
  tall: { height: 60, paddingRight: 160 },
});
