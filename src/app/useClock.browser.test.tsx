import { Text } from 'react-native';
import { expect, it, onTestFinished, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { useClock } from './useClock';
import { getRelativeDateString } from './utils';

const drawn = vi.fn();

const Row = ({ date }: { date: string }) => {
  drawn(date);
  return <Text>{useClock((now) => getRelativeDateString(date, now, 'D MMMM'))}</Text>;
};

it('draws anew, after a night, only what reads otherwise now', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-10T22:00:00') });
  onTestFinished(() => void vi.useRealTimers());
  await render(['2026-03-01', '2026-03-11', '2026-03-20'].map((date) => <Row key={date} date={date} />));
  await expect.element(page.getByText('завтра')).toBeVisible();
  drawn.mockClear();
  vi.setSystemTime(new Date('2026-03-11T06:00:00'));
  await expect.element(page.getByText('сегодня')).toBeVisible();
  expect(drawn.mock.calls).toEqual([['2026-03-11']]);
});
