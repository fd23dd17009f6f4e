/*
 * Runs the floating buttons in a browser and measures where they stand. One test follows the menu
 * from its button through the open panel to the chosen action; the other checks a placed button
 * and the strip around it that takes presses.
 */
import { Text, View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setMotion } from '../../../tools/motion';
import type { Corner } from './corners';
import { Fab } from './Fab';
import { FabMenu } from './FabMenu';

const box = (locator: { element: () => Element }) => locator.element().getBoundingClientRect();
const button = page.getByRole('button', { name: 'Меню' });
const action = page.getByRole('button', { name: 'Добавить ученика' });

test.each<[Corner, (keyof DOMRect)[]]>([
  ['bottomRight', ['bottom', 'right']],
  ['topLeft', ['top', 'left']],
  ['bottomLeft', ['bottom', 'left']],
])('the menu grows out of the %s corner of its button, and acts once it has gone', async (position, edges) => {
  await setMotion(true);
  const menu = page.getByRole('dialog', { name: 'Меню' });
  // Returns what the page holds of the dialog at the moment of the call, so a recorded null proves
  // that the menu had gone before the action ran.
  const onPress = vi.fn(() => menu.query());
  const actions = [{ title: 'Добавить ученика', icon: '', onPress }];
  await render(
    <View style={{ position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 }}>
      <FabMenu icon="" actions={actions} position={position} aria-label="Меню" />
    </View>,
  );
  // The entrance animation scales the button, so its corner counts only at full size.
  await expect.poll(() => box(button).width).toBe(60);
  const corner = (of: DOMRect) => edges.map((edge) => Math.round(Number(of[edge])));
  const buttonCorner = corner(box(button));
  await button.click();
  // The panel is two parents above the action, past the padded list. Its final height of 64 is one
  // row of 40 between paddings of 12.
  const panel = () => action.element().parentElement?.parentElement?.getBoundingClientRect() ?? new DOMRect();
  await expect.poll(() => [Math.round(panel().height), ...corner(panel())]).toEqual([64, ...buttonCorner]);

  await action.click();
  await expect.poll(() => onPress.mock.calls.length).toBe(1);
  expect(onPress).toHaveReturnedWith(null);
  await expect.element(button).toHaveFocus();
});

test('stands where its style says, and takes a press up to 10 beside it', async () => {
  const onPress = vi.fn();
  await render(
    <View style={{ position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 }}>
      <Fab onPress={onPress} position={{ top: 100, left: 200 }} style={{ width: 200, height: 45 }}>
        <Text>Фильтр</Text>
      </Fab>
    </View>,
  );
  const fab = page.getByRole('button', { name: 'Фильтр' });
  await expect.poll(() => box(fab)).toMatchObject({ top: 100, left: 200, width: 200, height: 45 });
  const pressAt = (x: number, y: number) => userEvent.click(document.body, { position: { x, y }, force: true });
  // The button starts at 200, 100: this press is 9 to its left and 8 above, within the reach of
  // 10. The next one is 12 to its left, outside it.
  await pressAt(191, 92);
  expect(onPress).toHaveBeenCalledTimes(1);
  await pressAt(188, 120);
  expect(onPress).toHaveBeenCalledTimes(1);
});
