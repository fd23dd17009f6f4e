import { expect, it } from 'vitest';
import { followTyping, toCard, toCardNumber, toExpiry } from './cardText';

it.each([
  ['1', '1'],
  ['1230', '12/30'],
  ['5/30', '05/30'],
  ['05/2030', '05/30'],
  ['12/301', '12/30'],
])('reads an expiry typed as %s', (typed, shown) => {
  expect(toExpiry(typed)).toBe(shown);
});

it('puts a growing number in order, and leaves a correction alone', () => {
  expect(followTyping(toCardNumber, '4242', '42424')).toBe('4242 4');
  expect(followTyping(toCardNumber, '4242 4242', '424 4242')).toBe('424 4242');
  expect(toCard({ number: '424 42420', expiry: '5/30', cvc: '123' })).toEqual({
    number: '42442420',
    month: '05',
    year: '30',
    cvc: '123',
  });
});
