/*
 * Presses twice at one place to see what a finger may still reach, and checks that a mouse press
 * already begun keeps its click.
 */
import { expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { drag } from '../../../tools/drag';
import { setMotion } from '../../../tools/motion';
import { ignoreSecondPress } from './secondPress';

it('a finger may scroll what has just appeared beneath it, but not press it', async () => {
  await setMotion(true);
  const onTouchStart = vi.fn();
  await render(<div data-testid="list" style={{ height: 300 }} onTouchStart={onTouchStart} />);
  const press = { from: { x: 100, y: 200 }, by: {}, duration: 0, finger: true };
  await drag(press);
  ignoreSecondPress();
  // After a touch the cover lets pointers through, so the list is still what is hit; the second
  // `touchstart` is stopped on its way down.
  expect(document.elementFromPoint(press.from.x, press.from.y)).toBe(page.getByTestId('list').element());
  await drag(press);
  expect(onTouchStart).toHaveBeenCalledTimes(1);
});

it('a press that is under way when something appears still counts', async () => {
  await setMotion(true);
  const onClick = vi.fn();
  // `pointerdown` comes before `mousedown`, so the press already counts as held and no cover is
  // laid.
  await render(<button type="button" aria-label="Позвонить" onMouseDown={ignoreSecondPress} onClick={onClick} />);
  await page.getByRole('button').click();
  expect(onClick).toHaveBeenCalledTimes(1);
});
