/*
 * Renders the button in a browser and checks what its user can see and do. The tests cover the
 * loading and disabled states, whose colour the text takes, the height at two window widths, and
 * how a style is divided between the frame and its content. Sizes are read from the page's own
 * layout, so frame and content are tested together.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Palette } from '../../app/theme';
import { Text } from '../Text';
import { Button } from './Button';

/**
 * The first test alone hands this over, so its one check at the end covers the click while loading
 * and the click while disabled.
 */
const onPress = vi.fn();
const button = page.getByRole('button');
const text = page.getByText('Да');
const frame = (children: ReactNode) => <View style={{ width: 400, flexDirection: 'row' }}>{children}</View>;

test('tells and shows that it is at work, and ignores presses', async () => {
  const { rerender } = await render(
    <Button loading onPress={onPress} aria-label="Да">
      <Text>Да</Text>
    </Button>,
  );
  await expect.element(page.getByRole('progressbar')).toBeVisible();
  await expect.element(text).not.toBeInTheDocument();
  await expect.element(button).toHaveStyle({ opacity: '0.8' });
  await button.click();
  // Who has sent a form by keyboard goes on from here.
  await expect.element(button).toHaveFocus();
  await rerender(
    <Button disabled onPress={onPress}>
      <Text>Да</Text>
    </Button>,
  );
  // Forced, because an ordinary click would wait for the button to become enabled.
  await text.click({ force: true });
  expect(onPress).not.toHaveBeenCalled();
});

test.each([
  [
    'the appearance over the colour of the text',
    <Text key="" color="red">
      Да
    </Text>,
    Palette.PrimaryTextColor(),
  ],
  [
    'the style of the text over the appearance',
    <Text key="" style={{ color: 'red' }}>
      Да
    </Text>,
    'rgb(255, 0, 0)',
  ],
])('colours its text: %s', async (_what, child, color) => {
  await render(<Button appearance="light">{child}</Button>);
  await expect.element(text).toHaveStyle({ color });
});

test('is as high as form fields, 5 higher in a wide window, unless told otherwise', async () => {
  await page.viewport(991, 800);
  await render(
    <>
      <Button aria-label="Обычная" />
      <Button aria-label="Низкая" style={{ height: 40 }} />
    </>,
  );
  const height = (name: string) => page.getByRole('button', { name }).element().getBoundingClientRect().height;
  // 992 is the first wide width: at 991 the usual button is 50 high, at 992 it is 55, while a
  // height given in the style stays 40 at both.
  await expect.poll(() => [height('Обычная'), height('Низкая')]).toEqual([50, 40]);
  await page.viewport(992, 800);
  await expect.poll(() => height('Обычная')).toBe(55);
  expect(height('Низкая')).toBe(40);
});

test('its size and margins place it, the rest of its style is for its content', async () => {
  await render(
    frame(
      <Button style={{ width: '50%', marginLeft: 'auto', paddingHorizontal: 30, alignItems: 'flex-start' }}>
        <Text>Да</Text>
      </Button>,
    ),
  );
  const box = button.element().getBoundingClientRect();
  // Half of 400 is 200, and the automatic margin takes the other 200 on the left. The content
  // starts 30 further in, at 230, so the padding counts once.
  expect([box.left, box.width]).toEqual([200, 200]);
  expect(text.element().getBoundingClientRect().left).toBe(230);
});
