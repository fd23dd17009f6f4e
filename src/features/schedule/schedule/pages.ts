import type { Dayjs } from 'dayjs';
import type { Lesson, TimeFrame } from '../../../api';
import { dayjs } from '../../../app/dates';
import { getDeclinedMonthName, readDay, toDayText } from '../../../app/utils';

/** What one page shows. */
export type TimetableMode = 'week' | 'day';

export type ScheduleEvent =
  { eventType: 'lesson'; eventObject: Lesson } | { eventType: 'timeFrame'; eventObject: TimeFrame };

export type ScheduleDay = {
  /** "YYYY-MM-DD" */
  date: string;
  isToday: boolean;
  dayOfWeekShort: string;
  dayOfMonth: string;
  dayOfMonthAanMonthName: string;
  /** The earliest first. */
  events: ScheduleEvent[];
};

export type SchedulePage = {
  /** The first and the last day, "YYYY-MM-DD". */
  dateFrom: string;
  dateTo: string;
  days: ScheduleDay[];
};

/** The starts of the weeks or days from a year before the anchor to a year after it, and the anchor's place among them. */
export const getPageDates = (anchor: Dayjs, mode: TimetableMode) => {
  const first = anchor.subtract(1, 'year').startOf(mode);
  const last = toDayText(first.add(2, 'year').startOf(mode));
  const pageDates = [toDayText(first)];
  for (let start = first.add(1, mode); toDayText(start) <= last; start = start.add(1, mode)) {
    pageDates.push(toDayText(start));
  }
  return { pageDates, index: Math.max(0, pageDates.indexOf(toDayText(anchor.startOf(mode)))) };
};

/** The bounds of what is loaded with a page: the page before it, the one after it, and the start of the next. */
export const getWindow = (pageDate: string, mode: TimetableMode) => {
  const start = readDay(pageDate);
  return { dateFrom: toDayText(start.subtract(1, mode)), dateTo: toDayText(start.add(2, mode)) };
};

const byStart = (one: ScheduleEvent, other: ScheduleEvent) =>
  one.eventObject.timeFrom - other.eventObject.timeFrom || one.eventObject.timeTo - other.eventObject.timeTo;

const sortIntoDays = (lessons: readonly Lesson[], timeFrames: readonly TimeFrame[]) => {
  const days = new Map<string, ScheduleEvent[]>();
  const add = (event: ScheduleEvent) => {
    const date = toDayText(event.eventObject.date);
    days.set(date, [...(days.get(date) ?? []), event]);
  };
  for (const lesson of lessons) add({ eventType: 'lesson', eventObject: lesson });
  for (const timeFrame of timeFrames) add({ eventType: 'timeFrame', eventObject: timeFrame });
  for (const events of days.values()) events.sort(byStart);
  return days;
};

/** The pages of a window by their dates. Its last bound is no page: of that week only the Monday has been loaded. */
export const groupEvents = (
  lessons: readonly Lesson[],
  timeFrames: readonly TimeFrame[],
  dateFrom: string,
  dateTo: string,
  mode: TimetableMode,
): [pageDate: string, page: SchedulePage][] => {
  if (!dateFrom || !dateTo) return [];
  const events = sortIntoDays(lessons, timeFrames);
  const today = toDayText(dayjs());
  const toScheduleDay = (day: Dayjs): ScheduleDay => {
    const date = toDayText(day);
    const dayOfMonth = day.format('D');
    return {
      date,
      isToday: date === today,
      dayOfWeekShort: day.format('dd'),
      dayOfMonth,
      dayOfMonthAanMonthName: `${dayOfMonth} ${getDeclinedMonthName(day.month(), 'genitive')}`,
      events: events.get(date) ?? [],
    };
  };
  const pages: [string, SchedulePage][] = [];
  for (let start = readDay(dateFrom); toDayText(start) < dateTo; start = start.add(1, mode)) {
    const days = Array.from({ length: mode === 'week' ? 7 : 1 }, (_, day) => toScheduleDay(start.add(day, 'day')));
    pages.push([toDayText(start), { dateFrom: toDayText(start), dateTo: days.at(-1)?.date ?? '', days }]);
  }
  return pages;
};

/** The same pages, with today marked as it is now. */
export const withToday = (pages: ReadonlyMap<string, SchedulePage>) => {
  const today = toDayText(dayjs());
  const mark = (day: ScheduleDay) => ({ ...day, isToday: day.date === today });
  return new Map([...pages].map(([date, page]) => [date, { ...page, days: page.days.map(mark) }]));
};
