import { expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { MonthYearSelect } from '.';

const years = { yearsFrom: 2025, yearsTo: 2035 };
const choose = async (field: string, option: string) => {
  await page.getByRole('button', { name: field }).click();
  await page.getByRole('option', { name: option }).click();
};

it('reports what it starts with once, whatever callback its owner gives next', async () => {
  const [first, second] = [vi.fn(), vi.fn()];
  const screen = await render(<MonthYearSelect {...years} value={new Date(2027, 2, 14)} onChange={first} />);
  expect(first).toHaveBeenCalledTimes(1);
  const [{ date, ...choice }] = first.mock.calls[0] ?? [];
  expect(choice).toEqual({ month: '2', year: '2027' });
  expect(date.toDate()).toEqual(new Date(2027, 2, 1));

  await screen.rerender(<MonthYearSelect {...years} onChange={second} />);
  expect(second).not.toHaveBeenCalled();
  await choose('март', 'январь');
  expect(second.mock.calls).toMatchObject([[{ month: '0', year: '2027' }]]);
  expect(first).toHaveBeenCalledTimes(1);
});

it('reports nothing until both are chosen', async () => {
  const report = vi.fn();
  await render(<MonthYearSelect {...years} yearsDescendingOrder value={new Date(2020, 4, 1)} onChange={report} />);
  await expect.element(page.getByText('май')).toBeVisible();
  expect(report).not.toHaveBeenCalled();
  await choose('год', '2035');
  expect(report.mock.calls).toMatchObject([[{ month: '4', year: '2035' }]]);
});
