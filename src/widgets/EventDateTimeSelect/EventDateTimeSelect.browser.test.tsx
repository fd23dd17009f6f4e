import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { dayjs } from '../../app/dates';
import { EventDateTimeSelect } from '.';

const at = (moment: string) => dayjs(moment);

test.each([
  { why: 'the end alone is missing', from: at('2026-03-05T10:00'), to: undefined, invalid: false },
  { why: 'both at the same time', from: at('2026-03-05T00:00'), to: at('2026-03-05T00:00'), invalid: true },
  { why: 'an end on an earlier day', from: at('2026-03-05T10:00'), to: at('2026-03-01T11:00'), invalid: false },
  { why: 'an earlier end on a later day', from: at('2026-03-05T10:00'), to: at('2026-03-09T09:00'), invalid: true },
  { why: 'an end at midnight', from: at('2026-03-05T23:00'), to: at('2026-03-05T00:00'), invalid: false },
])('marks reversed times by the clock: $why', async ({ from, to, invalid }) => {
  const onChange = vi.fn();
  const handlers = { onDateChange: onChange, onTimeFromChange: onChange, onTimeToChange: onChange };
  await render(<EventDateTimeSelect {...handlers} timeFrom={from} timeTo={to} />);
  expect(page.getByTestId('invalidFrame').elements()).toHaveLength(invalid ? 2 : 0);
});
