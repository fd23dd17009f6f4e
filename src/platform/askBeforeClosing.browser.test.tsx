import { expect, it } from 'vitest';
import { closesUnasked } from '../../tools/closesUnasked';
import { askBeforeClosing } from './askBeforeClosing';

it('asks before the page is lost, but not when a call is started from it', () => {
  const stop = askBeforeClosing(() => true);
  expect(closesUnasked()).toBe(false);
  const link = document.createElement('a');
  link.href = 'tel:+79000000005';
  link.onclick = (event) => event.preventDefault();
  document.body.append(link);
  link.click();
  expect(closesUnasked()).toBe(true);
  link.remove();
  stop();
});
