import { afterEach, describe, expect, it, vi } from 'vitest';
import { dayjs } from '../dates';
import {
  calcSumOfDateAndTime,
  DAY_END,
  getDurationByClock,
  getEndFromDayStart,
  getMillisecondsFromDayStart,
  HOUR,
  MINUTE,
  readDay,
  toDayText,
  writeDay,
  writeDayWithZ,
} from '.';

afterEach(() => {
  vi.unstubAllEnvs();
});

describe.each(['Asia/Vladivostok', 'Europe/Moscow', 'America/Los_Angeles'])('in %s', (zone) => {
  it.each(['2026-03-08', '2026-03-08T00:00:00', '2026-03-08T00:00:00Z'])('%s is the 8th, there and back', (date) => {
    vi.stubEnv('TZ', zone);
    expect(readDay(date).format('LL')).toBe('8 марта 2026 г.');
    expect(toDayText(date)).toBe('2026-03-08');
    expect(writeDay(readDay(date))).toBe('2026-03-08T00:00:00');
    expect(writeDayWithZ(dayjs('2026-03-08T23:30:00'))).toBe('2026-03-08T00:00:00Z');
  });

  // On this day the clocks of Los Angeles go from two to three.
  it.each([0, 9 * HOUR + 5 * MINUTE, 23 * HOUR])('finds the time of day %i again', (time) => {
    vi.stubEnv('TZ', zone);
    const moment = dayjs(calcSumOfDateAndTime('2026-03-08T00:00:00Z', time));
    expect(toDayText(moment)).toBe('2026-03-08');
    expect(getMillisecondsFromDayStart(moment)).toBe(time);
  });
});

it('takes an end at midnight for the end of the day', () => {
  const midnight = dayjs(calcSumOfDateAndTime('2026-03-08', DAY_END));
  expect(toDayText(midnight)).toBe('2026-03-09');
  expect(getEndFromDayStart(midnight)).toBe(DAY_END);
});

it.each([
  ['2026-03-08T10:00', '2026-03-20T09:00', -HOUR],
  ['2026-03-20T09:00', '2026-03-08T10:00', HOUR],
  ['2026-03-08T23:00', '2026-03-08T00:00', HOUR],
  ['2026-03-08T00:00', '2026-03-09T00:00', DAY_END],
  ['2026-03-08T00:00', '2026-03-08T00:00', 0],
])('from %s to %s the clock goes on by %i', (from, to, duration) => {
  expect(getDurationByClock(dayjs(from), dayjs(to))).toBe(duration);
});
