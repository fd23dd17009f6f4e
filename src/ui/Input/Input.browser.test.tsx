/*
 * Mounts the text and number fields in a real browser and checks what a user meets: focus, height,
 * accessible texts and the shown value. The tests go from pressing and focusing, through a field
 * that grows, to typing numbers, where both the shown text and the reported number count. Most of
 * them find their field through one shared locator, so what they draw has to carry the same label.
 * Two small wrappers keep the value in state, as a caller would.
 */
import { mdiMagnify } from '@mdi/js';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { OTPInput } from '../OTPInput';
import { PhoneInput } from '../PhoneInput';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { Input } from './Input';
import { NumberInput, type NumberInputProps } from './NumberInput';

const field = page.getByRole('textbox', { name: 'Имя' });
const height = () => field.element().getBoundingClientRect().height;

test('all of the frame and the label take the press', async () => {
  await render(<Input label="Имя" leftIcon={mdiMagnify} />);
  expect(height()).toBe(55);
  const { left, top } = field.element().getBoundingClientRect();
  // The upper edge of the input, the side of the icon to its left, and the label near the corner
  // of the page.
  const places = [
    { x: left + 100, y: top + 2 },
    { x: left - 30, y: top + 20 },
    { x: 10, y: 5 },
  ];
  // The focus is dropped before each press, or the one before would already satisfy the check. The
  // click goes to the body by position, so that whatever lies there receives it.
  for (const position of places) {
    field.element().blur();
    await userEvent.click(document.body, { position, force: true });
    await expect.element(field).toHaveFocus();
  }
});

test('tells that and why it is wrong', async () => {
  await render(<Input label="Имя" invalidMessage="Введите имя" />);
  await expect.element(field).toBeInvalid();
  await expect.element(field).toHaveAccessibleDescription('Введите имя');
});

test('takes the focus after the screen has moved in', async () => {
  vi.useFakeTimers();
  await render(<Input label="Имя" autoFocus />);
  // The delay is 150 ms: at 149 the focus must not have moved yet, and one more millisecond brings
  // it.
  await vi.advanceTimersByTimeAsync(149);
  await expect.element(field).not.toHaveFocus();
  await vi.advanceTimersByTimeAsync(1);
  await expect.element(field).toHaveFocus();
  vi.useRealTimers();
});

test('a field for looking only leaves the press to the touchable around it', async () => {
  const onPress = vi.fn();
  await render(
    <Touchable onPress={onPress}>
      <Input label="Имя" editable={false} value="Анна" />
    </Touchable>,
  );
  const { left, top } = field.element().getBoundingClientRect();
  await page.getByRole('button').click({ position: { x: left + 5, y: top + 20 } });
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a disabled field takes no focus', async () => {
  await render(
    <>
      <Input label="Имя" disabled />
      <NumberInput label="Возраст" disabled />
      <PhoneInput label="Телефон" disabled />
      <OTPInput disabled onComplete={vi.fn()} />
      <Text onPress={() => {}}>Дальше</Text>
    </>,
  );
  for (const input of page.getByRole('textbox').elements()) {
    const { left, top, height } = input.getBoundingClientRect();
    await userEvent.click(document.body, { position: { x: left + 5, y: top + height / 2 }, force: true });
    expect(document.activeElement).not.toBe(input);
  }
  // One Tab has to pass by all the disabled fields and land on the pressable text after them.
  await userEvent.tab();
  await expect.element(page.getByRole('button', { name: 'Дальше' })).toHaveFocus();
});

/**
 * Hands the typed text back as `value`, so that emptying the field goes through the same round
 * trip as in a form.
 */
const Growing = () => {
  const [text, setText] = useState('');
  return <Input label="Имя" multiline autoGrow maxGrowHeight={100} value={text} onChangeText={setText} />;
};

test('grows with its text up to a limit, and shrinks with it', async () => {
  await render(<Growing />);
  const empty = height();
  await field.fill('1\n2\n3');
  // Three lines of 22 with 14 above and below make 94, still under the limit of 100. Six lines
  // would need 160 and are held at 100.
  expect(height()).toBe(3 * 22 + 2 * 14);
  await field.fill('1\n2\n3\n4\n5\n6');
  expect(height()).toBe(100);
  await field.fill('');
  expect(height()).toBe(empty);
});

/**
 * A caller that accepts each reported number. Its button sets 70 from outside, without any typing.
 */
const Numbers = ({ value: start, onChange, ...props }: NumberInputProps) => {
  const [value, setValue] = useState(start);
  const change = (next: number) => {
    onChange?.(next);
    setValue(next);
  };
  return (
    <>
      <NumberInput label="Имя" value={value} onChange={change} {...props} />
      <Text onPress={() => setValue(70)}>Другое</Text>
    </>
  );
};

// In the first row the dot follows a letter and not a digit, so no comma is kept. In the second
// the comma stays but the 50 behind it is dropped: the text is `1500,` and the number 1500.
test.each([
  ['1 500 руб.', 'integer', '1500', 1500],
  ['1500,50', 'integer', '1500,', 1500],
  ['007', 'integer', '7', 7],
  ['2.5', 'decimal', '2,5', 2.5],
  ['', 'integer', '', 0],
] as const)('reads "%s" as %s', async (typed, type, shown, number) => {
  const onChange = vi.fn();
  await render(<Numbers type={type} value={3} onChange={onChange} />);
  await field.fill(typed);
  await expect.element(field).toHaveValue(shown);
  expect(onChange).toHaveBeenLastCalledWith(number);
});

test('digits typed after the comma of a whole number are no part of it', async () => {
  const onChange = vi.fn();
  await render(<Numbers value={3} onChange={onChange} />);
  await field.clear();
  // Typed key by key, unlike `fill`: after `12,` the 5 is dropped and the comma stays, where `12`
  // alone would have become 125. Leaving the field then strips the comma.
  await userEvent.keyboard('12,5');
  expect(onChange).toHaveBeenLastCalledWith(12);
  await userEvent.tab();
  await expect.element(field).toHaveValue('12');
});

test('keeps to its bounds when left or after Enter, and follows its value', async () => {
  const onBlur = vi.fn();
  await render(<Numbers value={60} minValue={30} maxValue={90} onBlur={onBlur} />);
  await field.fill('100');
  // Enter applies the bounds as leaving does, but with a mouse at hand `blurOnSubmit` is false and
  // the focus stays.
  await userEvent.keyboard('{Enter}');
  await expect.element(field).toHaveValue('90');
  await expect.element(field).toHaveFocus();
  await field.fill('5');
  // 5 is below the least value of 30 and still stands while typing goes on; only Tab raises it.
  await expect.element(field).toHaveValue('5');
  await userEvent.tab();
  await expect.element(field).toHaveValue('30');
  expect(onBlur).toHaveBeenCalledWith({ nativeEvent: { text: '30' } });
  await page.getByRole('button', { name: 'Другое' }).click();
  await expect.element(field).toHaveValue('70');
});

test('shows the value again when the caller has refused the typed one', async () => {
  // Without `onChange` the value stays 60. Leaving the field forgets which value was shown, so 60
  // counts as new and replaces the 99.
  await render(<NumberInput label="Имя" value={60} />);
  await field.fill('99');
  await userEvent.tab();
  await expect.element(field).toHaveValue('60');
});

test('a value that is no number leaves the field empty', async () => {
  await render(<Numbers value={Number.NaN} />);
  await expect.element(field).toHaveValue('');
  await field.fill('7');
  await expect.element(field).toHaveValue('7');
});
