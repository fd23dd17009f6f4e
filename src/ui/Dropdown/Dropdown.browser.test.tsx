import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { doublePress } from '../../../tools/doublePress';
import { setMotion } from '../../../tools/motion';
import { Dropdown } from './Dropdown';

type Level = { id: number; name: string };

const levels = ['родной', 'C1, свободный', 'средний', 'начальный', 'никакой'].map((name, id): Level => ({ id, name }));
const onSelect = vi.fn();

const Levels = ({ top = 0, options = levels, disabled = false }) => {
  const [selected, setSelected] = useState(-1);
  return (
    <View style={{ marginTop: top, width: 300 }}>
      <Dropdown
        label="Уровень"
        placeholder="выберите"
        options={options}
        getTitle={({ name }) => name}
        selected={selected}
        disabled={disabled}
        onSelect={(index, level) => {
          setSelected(index);
          onSelect(index, level);
        }}
      />
    </View>
  );
};

const field = (shown: string) => page.getByRole('button', { name: `Уровень, ${shown}` });
const option = (name: string) => page.getByRole('option', { name });
const frameOf = (locator: { element: () => Element }) => locator.element().getBoundingClientRect();
const listFrame = () => {
  const list = page.getByRole('listbox').element();
  return (list.closest('[style*=top]') ?? list).getBoundingClientRect();
};

test('a press on an option chooses it and closes the list', async () => {
  await render(<Levels />);
  await field('выберите').click();
  await expect.element(field('выберите')).toHaveAttribute('aria-expanded', 'true');
  await option('средний').click();
  expect(onSelect).toHaveBeenLastCalledWith(2, levels[2]);
  await expect.element(page.getByRole('listbox')).not.toBeInTheDocument();
  await expect.element(field('средний')).toHaveAttribute('aria-expanded', 'false');
});

test('a double press on an option leaves alone what lies under the list', async () => {
  await setMotion(true);
  const onPress = vi.fn();
  await render(
    <>
      <Levels />
      <Pressable onPress={onPress} style={{ height: 300 }} />
    </>,
  );
  await field('выберите').click();
  await expect.element(option('средний')).toBeVisible();
  await doublePress(option('средний'));
  await expect.element(field('средний')).toHaveFocus();
  expect(onPress).not.toHaveBeenCalled();
});

test('works by keyboard alone, and gives the focus back', async () => {
  await render(<Levels />);
  await userEvent.keyboard('{Tab}{Enter}');
  await expect.element(option('родной')).toHaveFocus();
  await userEvent.keyboard('{End}{ArrowUp}{Enter}');
  await expect.element(field('начальный')).toHaveFocus();

  await userEvent.keyboard('{Enter}');
  await expect.element(option('начальный')).toHaveFocus();
  await userEvent.keyboard('{Home}{Escape}');
  await expect.element(field('начальный')).toHaveFocus();
  await userEvent.keyboard('{Enter}');
  await expect.element(option('начальный')).toHaveFocus();
  await userEvent.keyboard('c1{Enter}');
  await expect.element(field('C1, свободный')).toHaveFocus();
});

test.each([
  { top: 0, count: 3, height: 144, opens: 'below' },
  { top: 0, count: 5, height: 192, opens: 'below' },
  { top: 650, count: 5, height: 192, opens: 'above' },
])('a list of $count opens $opens the field, $height high', async ({ top, count, height, opens }) => {
  await render(<Levels top={top} options={levels.slice(0, count)} />);
  await field('выберите').click();
  await expect.element(page.getByRole('listbox')).toBeVisible();
  const list = listFrame();
  const { left, width, bottom, top: fieldTop } = frameOf(field('выберите'));
  expect(list).toMatchObject({ left, width, height });
  if (opens === 'below') expect(list.top).toBe(bottom);
  else expect(list.bottom).toBe(fieldTop);
});

test('a press beside the list closes it; a disabled field does not open', async () => {
  const screen = await render(<Levels />);
  await field('выберите').click();
  await userEvent.click(document.body, { position: { x: 600, y: 500 }, force: true });
  await expect.element(page.getByRole('listbox')).not.toBeInTheDocument();
  await screen.rerender(<Levels disabled />);
  await field('выберите').click({ force: true });
  await expect.element(page.getByRole('listbox')).not.toBeInTheDocument();
});

test('the list stays with its field when the window changes', async () => {
  await page.viewport(1000, 800);
  await render(
    <View style={{ alignItems: 'center' }}>
      <Levels />
    </View>,
  );
  await field('выберите').click();
  await page.viewport(600, 800);
  await expect.poll(() => frameOf(field('выберите')).left).toBe(150);
  await expect.poll(() => listFrame().left).toBe(150);
});
