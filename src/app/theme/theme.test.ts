import { expect, test } from 'vitest';
import { fontStyleFor } from './fontStyle';
import { Palette } from './Palette';

test('every shade takes an opacity', () => {
  for (const [name, shade] of Object.entries(Palette)) {
    if (typeof shade === 'string') continue;
    expect(shade(0.25), name).toBe(shade().replace(/,1\)$/, ',0.25)'));
  }
  expect(Palette.Primary(0.5)).toBe('rgba(14,148,140,0.5)');
});

test('a phone font carries no weight, which would thicken it once more', () => {
  expect(fontStyleFor('android').medium).toEqual({ fontFamily: 'Roboto-Medium' });
  expect(fontStyleFor('web').medium).toEqual({ fontFamily: 'Roboto', fontWeight: '500' });
});
