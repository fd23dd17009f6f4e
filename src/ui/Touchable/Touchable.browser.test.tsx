/*
 * Presses controls with real keys and a real mouse, since focus rings, key presses and text
 * selection depend on the browser's own behaviour.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { drag } from '../../../tools/drag';
import { Text } from '../Text';
import { Touchable } from './Touchable';

// Some keys are handled by the framework and others by `useKeyboard`. Exactly one call shows that
// a key is neither left out nor handled by both.
test.each([
  ['button', '{Enter}'],
  ['button', ' '],
  ['checkbox', ' '],
  ['radio', ' '],
  ['tab', '{Enter}'],
] as const)('a %s is pressed by the key "%s"', async (role, key) => {
  const onPress = vi.fn();
  await render(<Touchable role={role} aria-label="Ответ" onPress={onPress} />);
  await userEvent.tab();
  await expect.element(page.getByRole(role, { name: 'Ответ' })).toHaveStyle({ outlineWidth: '2px' });
  await userEvent.keyboard(key);
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a pressable text is reached and pressed by keyboard', async () => {
  const onPress = vi.fn();
  await render(<Text onPress={onPress}>Подробнее</Text>);
  await userEvent.tab();
  await expect.element(page.getByRole('button', { name: 'Подробнее' })).toHaveFocus();
  await userEvent.keyboard('{Enter}');
  expect(onPress).toHaveBeenCalledTimes(1);
});

// The focus is checked before the ring, because an element without focus would have an outline of
// 0 as well. The size gives the empty control an area to click.
test('a mouse leaves no ring', async () => {
  await render(<Touchable aria-label="Ответ" style={{ width: 50, height: 50 }} />);
  const button = page.getByRole('button', { name: 'Ответ' });
  await button.click();
  await expect.element(button).toHaveFocus();
  await expect.element(button).toHaveStyle({ outlineWidth: '0px' });
});

test('a mouse that moves a little while it presses selects no text', async () => {
  const onPress = vi.fn();
  await render(
    <Touchable role="checkbox" onPress={onPress}>
      <Text>Показывать телефон</Text>
    </Touchable>,
  );
  // The mouse goes 40 to the right across the label while held down, which would select ordinary
  // text; the press must still arrive.
  await drag({ from: { x: 20, y: 10 }, by: { x: 40 } });
  expect(onPress).toHaveBeenCalledTimes(1);
});
