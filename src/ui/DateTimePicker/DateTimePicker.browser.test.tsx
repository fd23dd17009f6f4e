import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { DateTimePicker } from './DateTimePicker';

const chosen = (onChange: ReturnType<typeof vi.fn>) => onChange.mock.lastCall?.[0]?.format('YYYY-MM-DDTHH:mm');
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });

test('a day chosen in the calendar counts once it is confirmed', async () => {
  const onChange = vi.fn();
  await render(<DateTimePicker label="Дата" value="2026-12-22T18:30:00" onChange={onChange} />);
  await button('Дата, 22 декабря 2026 г.').click();
  await button('Следующий месяц').click();
  await button('15 января 2027 г.').click();
  await button('Отмена').click();
  expect(onChange).not.toHaveBeenCalled();

  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  await button(/^Дата/).click();
  await button('24 декабря 2026 г.').click();
  await button('Готово').click();
  expect(chosen(onChange)).toBe('2026-12-24T00:00');
});

test('opens at the present value, not at what was picked before', async () => {
  const onChange = vi.fn();
  const screen = await render(<DateTimePicker value="2026-05-01" onChange={onChange} />);
  await button(/^Дата/).click();
  await button('9 мая 2026 г.').click();
  await userEvent.keyboard('{Escape}');
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  await screen.rerender(<DateTimePicker value="2026-06-20" onChange={onChange} />);
  await button(/^Дата/).click();
  await button('Готово').click();
  expect(chosen(onChange)).toBe('2026-06-20T00:00');
});

test('the keyboard walks through the days and stays within the bounds', async () => {
  const onChange = vi.fn();
  await render(<DateTimePicker value="2026-12-30" minimum="2026-12-20" maximum="2027-01-05" onChange={onChange} />);
  await userEvent.keyboard('{Tab}{Enter}');
  await expect.element(button('30 декабря 2026 г.')).toHaveFocus();
  await userEvent.keyboard('{ArrowDown}');
  await expect.element(button('5 января 2027 г.')).toHaveFocus();
  await expect.element(button('6 января 2027 г.')).toBeDisabled();
  await expect.element(button('Следующий месяц')).toBeDisabled();
  await userEvent.keyboard('{ArrowLeft}');
  await button('Готово').click();
  expect(chosen(onChange)).toBe('2027-01-04T00:00');
  await expect.element(button(/^Дата/)).toHaveFocus();
});

test('a time is turned, pressed or typed; one between the steps survives', async () => {
  const onChange = vi.fn();
  await render(<DateTimePicker mode="time" value="14:03:50" minuteInterval={5} onChange={onChange} />);
  const hours = page.getByRole('spinbutton', { name: 'Часы' });
  await button('Время, 14:03').click();
  await button('Готово').click();
  expect(chosen(onChange)).toMatch(/T14:03$/);

  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  await button(/^Время/).click();
  await userEvent.click(page.getByText('05', { exact: true }).last());
  // A wheel that has just been shown still turns to its value by itself.
  const turnTo16 = () => {
    hours.element().firstElementChild?.scrollTo({ top: 16 * 40 });
    return hours.element().getAttribute('aria-valuenow');
  };
  await expect.poll(turnTo16).toBe('16');
  await hours.wheel({ direction: 'up' });
  await expect.element(hours).toHaveAttribute('aria-valuenow', '15');
  await button('Готово').click();
  expect(chosen(onChange)).toMatch(/T15:05$/);

  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  await button(/^Время/).click();
  await expect.element(hours).toHaveFocus();
  await userEvent.keyboard('09{Tab}{ArrowDown}{Enter}');
  await expect.element(button(/^Время/)).toHaveFocus();
  expect(chosen(onChange)).toMatch(/T09:05$/);
});

test.each([
  ['1630', '16:30'],
  ['16{Tab}30', '16:30'],
  ['16:30', '16:30'],
  ['930', '09:30'],
  ['9.05', '09:05'],
  ['1637', '16:37'],
  ['2400', '00:00'],
  ['16', '16:45'],
  ['12{Tab}10{Shift>}{Tab}{/Shift}1630', '16:30'],
])('%s typed over 14:45 is %s', async (keys, time) => {
  const onChange = vi.fn();
  await render(<DateTimePicker mode="time" value="14:45" minuteInterval={5} onChange={onChange} />);
  await button('Время, 14:45').click();
  await expect.element(page.getByRole('spinbutton', { name: 'Часы' })).toHaveFocus();
  await userEvent.keyboard(`${keys}{Enter}`);
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  expect(chosen(onChange)).toMatch(new RegExp(`T${time}$`));
});

test('without a value a time begins on one of its steps', async () => {
  vi.setSystemTime('2026-12-22T15:07:30');
  const onChange = vi.fn();
  await render(<DateTimePicker mode="time" minuteInterval={5} onChange={onChange} />);
  await button(/^Время/).click();
  await button('Готово').click();
  expect(chosen(onChange)).toBe('2026-12-22T15:05');
  vi.useRealTimers();
});

test('wheels turned past a bound come back to it', async () => {
  await render(<DateTimePicker mode="time" value="14:30" minimum="10:33" minuteInterval={5} onChange={vi.fn()} />);
  await button('Время, 14:30').click();
  const wheels = page.getByRole('spinbutton').elements();
  const inTheMiddle = () =>
    wheels.map(({ firstElementChild: wheel }) => wheel?.children[wheel.scrollTop / 40]?.textContent).join(':');
  await expect.poll(inTheMiddle).toBe('14:30');
  const turnPastTheBound = () => {
    wheels[0]?.firstElementChild?.scrollTo({ top: 0 });
    return wheels[0]?.getAttribute('aria-valuenow');
  };
  for (const _turn of [1, 2]) {
    // A wheel that still turns by itself, or comes to rest just now, doesn't follow.
    await expect.poll(turnPastTheBound).toBe('10');
    await expect.poll(inTheMiddle).toBe('10:33');
  }
});
