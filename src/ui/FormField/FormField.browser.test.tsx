/*
 * Renders field underlays in a browser and checks the red frame, the message and the styles that
 * reach the page.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { FormFieldUnderlay } from './FormFieldUnderlay';

test.each([
  ['a message', { invalidMessage: 'Введите имя' }, true, 'Введите имя'],
  ['no message', { invalid: true, invalidMessage: '' }, true, ''],
  ['nothing wrong', { invalidMessage: '' }, false, ''],
])('with %s', async (_what, props, isFramed, message) => {
  const { container } = await render(<FormFieldUnderlay {...props} />);
  expect(page.getByTestId('invalidFrame').query() !== null).toBe(isFramed);
  expect(container.textContent).toBe(message);
  // The frame is one child, and the message is a second one beside it, not inside it.
  expect(container.childElementCount).toBe(message ? 2 : 1);
});

test('the frame keeps its colour and follows the window', async () => {
  await page.viewport(991, 800);
  // The red background must lose to the field's own colour, while the margin comes through.
  await render(<FormFieldUnderlay testID="frame" boxStyle={{ backgroundColor: 'red', marginTop: 7 }} />);
  const frame = page.getByTestId('frame');
  await expect
    .element(frame)
    .toHaveStyle({ minHeight: '50px', marginTop: '7px', backgroundColor: 'rgb(237, 237, 237)' });
  // One pixel wider, the window gets the taller frame.
  await page.viewport(992, 800);
  await expect.element(frame).toHaveStyle({ minHeight: '55px' });
});
