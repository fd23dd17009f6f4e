import { expect, it } from 'vitest';
import { dayjs } from '../../app/dates';
import { getTodayRelativeDate } from './relativeDate';

it.each([
  { now: '2026-03-15T12:00:00', date: '2026-03-15T09:05:00', text: 'сегодня 9:05' },
  { now: '2026-03-15T00:01:00', date: '2026-03-14T23:59:00', text: 'вчера 23:59' },
  { now: '2026-01-01T10:00:00', date: '2025-12-31T08:00:00', text: 'вчера 8:00' },
  { now: '2026-03-15T12:00:00', date: '2026-03-13T12:30:00', text: '13 мар. 12:30' },
  { now: '2026-03-15T12:00:00', date: '2025-03-13T12:30:00', text: '13.03.25 12:30' },
])('tells $date, seen at $now, as "$text"', ({ now, date, text }) => {
  expect(getTodayRelativeDate(date, dayjs(now))).toBe(text);
});
