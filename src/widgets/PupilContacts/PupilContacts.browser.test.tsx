import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { drag } from '../../../tools/drag';
import { PupilContacts } from '.';

it('gives the phone number and the e-mail as links whose text can be selected', async () => {
  await render(<PupilContacts contactName="Анна" phoneNumber="+79161234567" email="anna@example.com" />);
  const letter = page.getByRole('link', { name: /anna@example.com/ });
  await expect.element(letter).toHaveAttribute('href', 'mailto:anna@example.com');
  await expect.element(letter).not.toHaveAttribute('target');
  const call = page.getByRole('link', { name: /916/ });
  await expect.element(call).toHaveAttribute('href', 'tel:+79161234567');

  const { left, top, height } = call.getByText('+79161234567').element().getBoundingClientRect();
  await drag({ from: { x: left + 1, y: top + height / 2 }, by: { x: 150 } });
  expect(String(getSelection())).toBe('+79161234567');
});
