/*
 * Draws the icon in a real browser and measures the result, first with its defaults and then with
 * a style that outranks the props.
 */
import { mdiCheckBold } from '@mdi/js';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { Icon } from './Icon';

test.each([
  ['24, dark', {}, 24, 'rgb(40, 40, 40)'],
  [
    'the size and colour of its style',
    { size: 10, color: 'blue', style: [{ fontSize: 45 }, { color: 'red' }] },
    45,
    'rgb(255, 0, 0)',
  ],
])('is %s', async (_what, props, side, fill) => {
  const { container } = await render(<Icon path={mdiCheckBold} {...props} />);
  const path = container.querySelector('path');
  // Browsers compute a named colour to its rgb form, so `red` is expected as `rgb(255, 0, 0)`.
  expect(path && getComputedStyle(path).fill).toBe(fill);
  expect(container.querySelector('svg')?.getBoundingClientRect()).toMatchObject({ width: side, height: side });
});
