import { expect, it } from 'vitest';
import { validateEmail } from './changeEmail';

it.each([
  ['a@b.ru', true],
  ['a@b.c.ru', true],
  [' a@b.ru', false],
  ['a@b.ru ', false],
  ['a@b@c.ru', false],
  ['a@ru', false],
  ['a@.', false],
])('tells whether "%s" is an address: %s', (text, isAddress) => expect(validateEmail(text)).toBe(isAddress));
