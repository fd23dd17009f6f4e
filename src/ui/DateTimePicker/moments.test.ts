import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { dayjs } from '../../app/dates';
import { getValidValue, type MomentValue, type PickerMode } from './moments';

type Case = {
  why: string;
  valid: string;
  mode?: PickerMode;
  value?: MomentValue;
  minimum?: MomentValue;
  maximum?: MomentValue;
};

beforeEach(() => {
  vi.useFakeTimers({ now: dayjs('2026-03-10T14:03:20').toDate() });
});
afterEach(() => {
  vi.useRealTimers();
});

test.each<Case>([
  { why: 'cut to the day', value: '2026-05-02T18:45:00', valid: '2026-05-02T00:00' },
  { why: 'the present without a value', valid: '2026-03-10T00:00' },
  { why: 'the present for an empty text', value: '', valid: '2026-03-10T00:00' },
  { why: 'the present minute for null', mode: 'time', value: null, valid: '2026-03-10T14:03' },
  { why: 'raised to the minimum', minimum: '2026-03-11', valid: '2026-03-11T00:00' },
  { why: 'lowered to the maximum', value: '2028-01-01', maximum: '2027-01-01T10:00', valid: '2027-01-01T00:00' },
  { why: 'a time of day today', mode: 'time', value: '09:05:40', valid: '2026-03-10T09:05' },
  { why: 'cut to the minute', mode: 'time', valid: '2026-03-10T14:03' },
  { why: 'a time bound', mode: 'time', value: '09:00', minimum: '10:30', valid: '2026-03-10T10:30' },
])('$why', ({ mode = 'date', valid, ...values }) => {
  expect(getValidValue({ ...values, mode }).format('YYYY-MM-DDTHH:mm')).toBe(valid);
});
