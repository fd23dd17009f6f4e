/*
 * Renders the select in a real browser and checks what its callback receives from clicks and from
 * keys. The callback is a mock that never feeds a change back, so every report is worked out from
 * the props of the first render.
 */
import { expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { DaysOfWeeksAndHours } from '../../orderParams/constants';
import { Button, Text } from '../../ui';
import { DaysOfWeeksAndHoursSelect } from '.';

const day = (value: 0 | 1 | 2 | 3 | 4 | 5 | 6, ...hours: number[]) => ({ name: '', value, hours });

it('reports the hour, the day and the hour of every day', async () => {
  const report = vi.fn();
  const atTen = ([0, 1, 2, 3, 4, 5, 6] as const).map((value) => [value, day(value, 10)]);
  // Sunday also has 11, and Wednesday has a 6 that lies outside the hours 7 to 23 expected below.
  const week: DaysOfWeeksAndHours = { ...Object.fromEntries(atTen), 0: day(0, 10, 11), 3: day(3, 6, 10) };
  await render(<DaysOfWeeksAndHoursSelect daysOfWeeksAndHours={week} onSetDaysOfWeeksAndHour={report} />);

  const sunday = page.getByRole('checkbox', { name: 'Вс, 11:00' });
  await expect.element(sunday).toBeChecked();
  // Seven boxes at 10:00 and Sunday's at 11:00; Wednesday's 6 adds none.
  expect(page.getByRole('checkbox', { checked: true }).elements()).toHaveLength(8);
  await sunday.click();
  await page.getByRole('button', { name: 'Вс' }).last().click();
  await page.getByRole('button', { name: '10:00' }).click();
  await page.getByRole('button', { name: '11:00' }).click();

  const everyDay = [1, 2, 3, 4, 5, 6, 0];
  const dayHours = [7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 21, 22, 23];
  // All seven days have 10, so its flag is false; only Sunday has 11, so its flag is true.
  expect(report.mock.calls.flat()).toEqual([
    { dayValue: 0, dayHour: 11 },
    { dayValue: 0, dayHours, keepDayHourIfPresent: true },
    { daysValues: everyDay, dayHour: 10, keepDayHourIfPresent: false },
    { daysValues: everyDay, dayHour: 11, keepDayHourIfPresent: true },
  ]);
});

it('is one stop for the Tab key, and the arrow keys lead through it', async () => {
  const report = vi.fn();
  await render(
    <>
      <DaysOfWeeksAndHoursSelect onSetDaysOfWeeksAndHour={report} />
      <Button>
        <Text>Сохранить</Text>
      </Button>
    </>,
  );
  // The space at the end presses the box that the arrows reached.
  await userEvent.keyboard('{Tab}{ArrowRight}{ArrowDown}{ArrowDown}{ArrowLeft} ');
  expect(report.mock.calls).toEqual([[{ dayValue: 1, dayHour: 8 }]]);
  await userEvent.keyboard('{Tab}');
  await expect.element(page.getByRole('button', { name: 'Сохранить' })).toHaveFocus();
  await userEvent.keyboard('{Shift>}{Tab}{/Shift}{ArrowLeft}{ArrowLeft}');
  // Without `exact`, 18:00 would match too.
  await expect.element(page.getByRole('button', { name: '8:00', exact: true })).toHaveFocus();
});
