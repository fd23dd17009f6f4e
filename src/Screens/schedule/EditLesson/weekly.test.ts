import { afterEach, expect, it, vi } from 'vitest';
import { dayjs } from '../../../app/dates';
import { moveToDay, toggleWeekly } from './weekly';

const time = { date: '2025-01-10T00:00:00Z', timeFrom: 0, timeTo: 0, isRegular: false, regularTill: '' };

afterEach(() => void vi.unstubAllEnvs());

it.each(['Asia/Vladivostok', 'Europe/Moscow', 'America/Los_Angeles'])(
  'a series lasts a year at most, and keeps its end while it can, in %s',
  (zone) => {
    vi.stubEnv('TZ', zone);
    const weekly = toggleWeekly(time);
    expect(weekly).toMatchObject({ isRegular: true, regularTill: '2026-01-10T00:00:00' });
    expect(toggleWeekly(weekly)).toEqual(time);
    const move = (regularTill: string, day: string) => moveToDay({ ...weekly, regularTill }, dayjs(day));
    const end = '2025-03-01T00:00:00Z';
    expect(move(end, '2025-02-01')).toMatchObject({ date: '2025-02-01T00:00:00', regularTill: end });
    expect(move(end, '2025-03-01')).toMatchObject({ regularTill: end });
    expect(move(end, '2025-04-01')).toMatchObject({ regularTill: '2026-04-01T00:00:00' });
    expect(move('2026-01-10T00:00:00', '2024-12-01')).toMatchObject({ regularTill: '2025-12-01T00:00:00' });
  },
);
