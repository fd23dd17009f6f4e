import { useState } from 'react';
import { View } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { drag } from '../../../tools/drag';
import { Price } from '.';

const report = vi.fn();
const lower = page.getByRole('textbox', { name: 'от' });
const upper = page.getByRole('textbox', { name: 'до' });

/** Keeps what it is told, as a filter would. */
const Filter = () => {
  const [price, setPrice] = useState({ minPrice: 500, maxPrice: 8000 });
  return (
    <View style={{ width: 400 }}>
      <Price
        price={price}
        onChange={(next) => {
          report(next);
          setPrice(next);
        }}
      />
    </View>
  );
};

beforeEach(async () => {
  report.mockClear();
  await render(<Filter />);
});

it('shows the prices that a marker passes, and reports the one where it is released', async () => {
  const { x, y, width } = page.getByRole('slider').first().element().getBoundingClientRect();
  const shown = new Set<unknown>();
  const input = lower.element();
  const watch = setInterval(() => shown.add(input instanceof HTMLInputElement && input.value), 5);
  await drag({ from: { x: x + width / 2, y: y + 10 }, by: { x: 100 }, restBeforeRelease: 50 });
  await expect.poll(() => report.mock.calls.length).toBe(1);
  clearInterval(watch);
  const [{ minPrice, maxPrice }] = report.mock.calls[0] ?? [];
  expect([minPrice % 50, maxPrice]).toEqual([0, 8000]);
  expect(minPrice).toBeGreaterThan(2500);
  expect(shown.size).toBeGreaterThan(2);
  await expect.element(lower).toHaveValue(String(minPrice));
});

it.each([
  { typed: '1234', minPrice: 1234, why: 'whatever the step of the slider' },
  { typed: '', minPrice: 500, why: 'since an emptied field changes nothing' },
  { typed: '9000', minPrice: 8000, why: 'since it ends at the other price' },
])('a field left with $typed gives $minPrice, $why', async ({ typed, minPrice }) => {
  await lower.fill(typed);
  expect(report).not.toHaveBeenCalled();
  await userEvent.tab();
  expect(report.mock.calls).toEqual([[{ minPrice, maxPrice: 8000 }]]);
  await expect.element(lower).toHaveValue(String(minPrice));
  await expect.element(upper).toHaveValue('8000');
});
