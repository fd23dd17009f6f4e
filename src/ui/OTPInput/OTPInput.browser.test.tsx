/*
 * Runs the code field in a browser, types and pastes into its invisible input, and reads the
 * outcome from the input's value, the border colours of the boxes and the calls of one shared
 * mock. Only the timer functions are faked, so the delay before a code is handed over can be
 * stepped through by hand.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { OTPInput } from './OTPInput';

const onComplete = vi.fn();
beforeEach(() => {
  onComplete.mockClear();
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
});
afterEach(() => vi.useRealTimers());

const input = page.getByRole('textbox', { name: 'Код подтверждения', includeHidden: true });
const row = page.getByRole('group');
/** Which of the four boxes have a border of that colour. */
const framed = (color: string) =>
  [...row.element().children]
    .slice(0, 4)
    .map((box) => Number(getComputedStyle(box).borderColor === color))
    .join('');
const highlighted = () => framed('rgb(85, 197, 188)');
const red = () => framed('rgb(229, 115, 115)');

test('takes digits one by one and hands over the code once it has been seen', async () => {
  await render(<OTPInput onComplete={onComplete} />);
  expect(highlighted()).toBe('0000');
  await row.click();
  expect(highlighted()).toBe('1000');
  // The letter and the hyphen are stopped at the key press, so "12" is left and the third box is
  // next.
  await userEvent.keyboard('1я-2');
  await expect.element(input).toHaveValue('12');
  expect(highlighted()).toBe('0010');
  // Neither key moves the caret, so 34 lands behind 12.
  await userEvent.keyboard('{ArrowLeft}{Home}34');
  await expect.element(input).toHaveValue('1234');
  expect(highlighted()).toBe('1111');
  await vi.advanceTimersByTimeAsync(149);
  expect(onComplete).not.toHaveBeenCalled();
  // The first timer has 1 ms left when the code becomes 1235. It isn't cancelled, so both codes
  // are handed over, in the order they were completed.
  await userEvent.keyboard('{Backspace}5');
  await vi.advanceTimersByTimeAsync(150);
  expect(onComplete.mock.calls).toEqual([['1234'], ['1235']]);
});

test.each([
  ['4321', 'nothing', '4321'],
  ['43 21', 'nothing', '4321'],
  ['987654', 'nothing', '9876'],
  ['Код: 4321. Звоните: 8 800 555-35-35', 'nothing', '4321'],
  ['4321', '12', '4321'],
  ['Код: 4321', '1234', '4321'],
])('"%s", pasted after %s, gives %s', async (pasted, before, code) => {
  await render(<OTPInput onComplete={onComplete} autoFocus />);
  if (before !== 'nothing') await userEvent.keyboard(before);
  // Puts the whole text in at once, as a paste does, without key presses that could be stopped.
  document.execCommand('insertText', false, pasted);
  await expect.element(input).toHaveValue(code);
});

test('shortcuts pass whatever the keyboard layout, other letters do not', async () => {
  await render(<OTPInput onComplete={onComplete} autoFocus />);
  const press = (init: KeyboardEventInit) =>
    input.element().dispatchEvent(new KeyboardEvent('keydown', { bubbles: true, cancelable: true, ...init }));
  // dispatchEvent gives false once a listener has called preventDefault, so true means that the
  // key passes.
  expect(press({ key: 'м', ctrlKey: true })).toBe(true);
  expect(press({ key: 'v', metaKey: true })).toBe(true);
  expect(press({ key: 'Tab' })).toBe(true);
  expect(press({ key: 'м' })).toBe(false);
});

test('only a complete code can be wrong', async () => {
  await render(<OTPInput onComplete={onComplete} autoFocus invalid />);
  await userEvent.keyboard('123');
  expect(red()).toBe('0000');
  await userEvent.keyboard('4');
  expect(red()).toBe('1111');
});
