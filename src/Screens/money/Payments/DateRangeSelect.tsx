import type { Dayjs } from 'dayjs';
import { useState } from 'react';
import { dayjs } from '../../../app/dates';
import { useClock } from '../../../app/useClock';
import { toDayText } from '../../../app/utils';
import { MonthCalendar } from '../../../ui';

type Days = { dateFrom: string | null; dateTo: string | null };

/** What a press on a day makes of the period; a new one has no end yet. Days are texts, "YYYY-MM-DD". */
export const getNextPeriod = (from: string, to: string, pressed: string): Days => {
  if (pressed < from) return { dateFrom: pressed, dateTo: null };
  if (pressed <= to) return { dateFrom: pressed, dateTo: pressed };
  return { dateFrom: from, dateTo: pressed };
};

/** A period on the calendar. Without an end its first day is marked alone. */
export const DateRangeSelect = ({ dateFrom, dateTo, onChange }: Days & { onChange: (period: Days) => void }) => {
  const today = useClock(toDayText);
  const from = dateFrom ?? today;
  const to = dateTo ?? from;
  const [current, setCurrent] = useState({ day: dayjs(from), from });
  if (current.from !== from) setCurrent({ day: dayjs(from), from });
  const press = (day: Dayjs) => {
    setCurrent({ day, from });
    onChange(getNextPeriod(from, to, toDayText(day)));
  };
  return (
    <MonthCalendar
      period={{ from: dayjs(from), to: dayjs(to) }}
      current={current.day}
      onMove={(day) => setCurrent({ day, from })}
      onPress={press}
    />
  );
};
