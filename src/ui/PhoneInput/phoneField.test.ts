/*
 * Checks how phone numbers are read and typed, first by the plain rules and then by those of
 * libphonenumber-js. Loaded rules stay in a module variable for good, so order matters: the first
 * test has to read its cases before it calls loadPhoneRules.
 */
import { expect, test } from 'vitest';
import { typeInto } from './phoneField';
import { stringToPhoneInputValue } from './phoneNumber';
import { loadPhoneRules } from './phoneRules';

const russian = { country: 'RU', text: '' } as const;
const cases = [
  ['+79161234567', '+79161234567'],
  ['+7 (916) 123-45-67', '+79161234567'],
  ['89161234567', '+79161234567'],
  ['+375291234567', '+375291234567'],
  ['+7916123456', undefined],
  ['', undefined],
] as const;

test('numbers are known before the rules of all countries are there, and after', async () => {
  const read = () => cases.map(([text]) => [text, stringToPhoneInputValue(text)?.phoneNumber]);
  expect(read()).toEqual(cases);
  expect(typeInto(russian, '9161234567')).toEqual({ country: 'RU', text: '916 123 45 67' });
  await loadPhoneRules();
  expect(read()).toEqual(cases);
  expect(typeInto(russian, '9161234567')).toEqual({ country: 'RU', text: '916 123 45 67' });
});

// "916 1234" begins with the text before it and is regrouped to "916 123 4". "9106 123 4" doesn't
// begin with "916 123 4", so it counts as an edit in the middle and keeps its spaces.
test.each([
  ['a dialling prefix', '', '8 (916) 123-45-67', 'RU', '916 123 45 67'],
  ['a filled in number', '', '+7 916 123-45-67', 'RU', '916 123 45 67'],
  ['a foreign number', '', '+375 29 123-45-67', 'BY', '29 123 45 67'],
  ['letters', '916 1', '916 1a', 'RU', '916 1'],
  ['a digit at the end', '916 123', '916 1234', 'RU', '916 123 4'],
  ['a digit in the middle, which must not move the caret', '916 123 4', '9106 123 4', 'RU', '9106 123 4'],
])('typing %s', async (_what, before, typed, country, text) => {
  await loadPhoneRules();
  expect(typeInto({ country: 'RU', text: before }, typed)).toEqual({ country, text });
});
