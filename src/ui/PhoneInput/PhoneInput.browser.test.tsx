/*
 * Runs the phone field in a browser inside a small form that stores what the field reports and
 * hands it back as the value, so the whole round trip is covered. The tests type, fill in and pick
 * a country, then look at the text shown, the calling code in the button's name and the calls of a
 * shared mock, which is cleared before each test.
 */
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { PhoneInput, type PhoneInputProps } from './PhoneInput';
import type { PhoneInputValue } from './phoneNumber';

const onChange = vi.fn<(value: PhoneInputValue | null) => void>();
beforeEach(() => {
  onChange.mockClear();
});

/** Stores what most callers store: the number, or an empty text for none. */
const Form = ({ value, ...props }: PhoneInputProps & { value: string }) => {
  const [phone, setPhone] = useState(value);
  // The mock sees the plain result, while the state turns null into an empty text. The field thus
  // gets "" back for an unfinished number and must still keep its digits.
  const change = (result: PhoneInputValue | null) => {
    onChange(result);
    setPhone(result?.phoneNumber ?? '');
  };
  return <PhoneInput {...props} value={phone} onChange={change} />;
};

const number = page.getByRole('textbox', { name: 'Номер телефона' });
const country = page.getByRole('button', { name: /^Код страны/ });

test.each([
  ['', '', '+7'],
  ['+79161234567', '916 123 45 67', '+7'],
  ['+375291234567', '29 123 45 67', '+375'],
])('shows the stored "%s" and reports nothing', async (value, shown, code) => {
  // The awaited checks are retried, which gives the rules time to load. Before that +375291234567
  // is shown whole, with no country.
  await render(<Form value={value} />);
  await expect.element(number).toHaveValue(shown);
  await expect.element(country).toHaveAccessibleName(`Код страны ${code}`);
  expect(onChange).not.toHaveBeenCalled();
});

test('reports each edit once, and keeps what is typed while it is no number', async () => {
  await render(<Form value="" />);
  await number.click();
  await userEvent.keyboard('9');
  expect(onChange.mock.calls).toEqual([[null]]);
  await userEvent.keyboard('161234567');
  await expect.element(number).toHaveValue('916 123 45 67');
  // One call for the 9 and one for each of the nine digits after it.
  expect(onChange).toHaveBeenCalledTimes(10);
  expect(onChange).toHaveBeenLastCalledWith({ phoneNumber: '+79161234567' });
  await userEvent.keyboard('{Backspace}');
  await expect.element(number).toHaveValue('916 123 45 6');
  expect(onChange).toHaveBeenLastCalledWith(null);
});

test('a digit put into the middle leaves the caret where it is', async () => {
  await render(<Form value="+79161234567" />);
  await number.click();
  // Delete takes out the 1 behind the 9 and 0 takes its place, which gives 906 123 45 67. The next
  // pair swaps the 6 for a 7, which works only if the caret has stayed behind the 0.
  await userEvent.keyboard('{Home}{ArrowRight}{Delete}0');
  await userEvent.keyboard('{Delete}7');
  await expect.element(number).toHaveValue('907 123 45 67');
  expect(onChange).toHaveBeenLastCalledWith({ phoneNumber: '+79071234567' });
});

test('another country is found by its name and changes the number', async () => {
  await render(<Form value="" defaultCountry="KZ" />);
  await number.fill('7012345678');
  await country.click();
  await page.getByRole('textbox', { name: 'Поиск страны' }).fill('бела');
  await page.getByRole('button', { name: 'Беларусь' }).click();
  await expect.element(country).toHaveAccessibleName('Код страны +375');
  // The digits stay and the calling code is swapped. +3757012345678 is no valid number, so null is
  // reported.
  await expect.element(number).toHaveValue('7012345678');
  expect(onChange).toHaveBeenLastCalledWith(null);
  await number.fill('291234567');
  expect(onChange).toHaveBeenLastCalledWith({ phoneNumber: '+375291234567' });
});

test('a disabled field opens no list', async () => {
  await render(<Form value="" disabled />);
  await expect.element(country).toBeDisabled();
});

test('browsers on Windows get one font with flags', async () => {
  const agent = vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('Mozilla/5.0 (Windows NT 10.0)');
  await render(
    <>
      <Form value="" />
      <Form value="" />
    </>,
  );
  // flagFont looks for this id before it adds the element, so both fields share one.
  expect(document.querySelectorAll('#dovrelaPhoneinputFlags')).toHaveLength(1);
  agent.mockRestore();
});
