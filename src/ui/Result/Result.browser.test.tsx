import { beforeEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setMotion } from '../../../tools/motion';
import { Progress } from './Progress';
import { Result, ResultHeader } from './Result';

beforeEach(() => setMotion(true));

/** How much is seen of each stroke, from 0 to 1. */
const drawn = () =>
  [...document.querySelectorAll('path')].map((stroke) => {
    const { strokeDasharray, strokeDashoffset, strokeOpacity } = getComputedStyle(stroke);
    const share = 1 - Number.parseFloat(strokeDashoffset) / Number.parseFloat(strokeDasharray);
    return strokeOpacity === '0' ? 0 : Number(share.toFixed(2));
  });

test.each([
  { percentage: 0.4, label: '0%' },
  { percentage: 33.5, label: '34%' },
  { percentage: 100, label: '100%' },
])('a ring filled to $percentage is labelled $label', async ({ percentage, label }) => {
  await render(<Progress percentage={percentage} length={0.75} />);
  await expect.element(page.getByRole('progressbar')).toHaveTextContent(label);
  await expect.poll(drawn).toEqual([0.75, Number((0.0075 * percentage).toFixed(2))]);
});

test('a ring moves on from where it is, its label at once', async () => {
  const screen = await render(<Progress percentage={50} duration={0} />);
  await expect.poll(drawn).toEqual([1, 0.5]);
  await screen.rerender(<Progress percentage={100} duration={800} />);
  expect(drawn()[1]).toBeLessThan(0.7);
  expect(drawn()[1]).toBeGreaterThanOrEqual(0.5);
  await expect.element(page.getByRole('progressbar')).toHaveTextContent('100%');
  await expect.poll(drawn).toEqual([1, 1]);
});

test('a result draws its mark stroke by stroke; one of no kind has none', async () => {
  const screen = await render(
    <Result type="success">
      <ResultHeader>Отлично!</ResultHeader>
    </Result>,
  );
  expect(drawn()).toEqual([0, 0, 0]);
  await expect.poll(drawn).toEqual([1, 1, 1]);
  await screen.rerender(
    <Result>
      <ResultHeader>Отлично!</ResultHeader>
    </Result>,
  );
  await expect.element(page.getByRole('heading', { name: 'Отлично!' })).toBeVisible();
  expect(drawn()).toEqual([]);
});
