/*
 * Renders `Text` in a real browser and reads the computed style, so what counts is the result of
 * all merged styles and not the props. A table checks which of several competing looks wins, and
 * the last tests cover numbers as children and a link that wraps.
 */
import { View } from 'react-native';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Palette } from '../../app/theme';
import { Text } from './Text';

const red = 'rgb(255, 0, 0)';
const white = 'rgb(255, 255, 255)';

// In each row the style is read from the element whose whole text is "А", the innermost one. A
// sole nested `Text` is cloned with the outer style placed after its own `color` but before its
// own `style`: hence white beats `color="red"`, while `style={{ color: 'red' }}` beats white.
test.each([
  [
    'its own style over the colour',
    <Text key="" color="blue" style={{ color: red }}>
      А
    </Text>,
    { color: red },
  ],
  [
    'the size of its appearance when given 0',
    <Text key="" appearance="header" fontSize={0}>
      А
    </Text>,
    { fontSize: '25px' },
  ],
  [
    'the light font in a header',
    <Text key="" appearance="header" fontStyle="light">
      А
    </Text>,
    { fontWeight: '300', marginBottom: '25px' },
  ],
  [
    'the outer colour on a sole nested text',
    <Text key="" color={Palette.White()}>
      <Text color="red">А</Text>
    </Text>,
    { color: white },
  ],
  [
    'the same two levels down',
    <Text key="" color={Palette.White()}>
      <Text>
        <Text color="red">А</Text>
      </Text>
    </Text>,
    { color: white },
  ],
  [
    'the style of a sole nested text over the outer one',
    <Text key="" color={Palette.White()}>
      <Text style={{ color: 'red' }}>А</Text>
    </Text>,
    { color: red },
  ],
  [
    'the look of a fragment among others',
    <Text key="" color={Palette.White()}>
      Б <Text color="red">А</Text>
    </Text>,
    { color: red, fontSize: '16px' },
  ],
  [
    'the font of the surrounding text in a fragment',
    <Text key="" fontStyle="bold">
      Б <Text>А</Text>
    </Text>,
    { fontWeight: '700' },
  ],
])('draws %s', async (_what, text, style) => {
  await render(text);
  await expect.element(page.getByText('А', { exact: true })).toHaveStyle(style);
});

// `content` drops falsy children, so a count of 0 draws nothing, while 5 passes through.
test('draws numbers, but no bare 0', async () => {
  const { container } = await render(<Text>{0}</Text>);
  expect(container.textContent).toBe('');
  const other = await render(<Text>{5}</Text>);
  expect(other.container.textContent).toBe('5');
});

test('a link within a sentence breaks over lines with it', async () => {
  await render(
    <View style={{ width: 200 }}>
      <Text>
        Отправляя заявку, вы соглашаетесь с <Text onPress={() => {}}>условиями обработки персональных данных</Text>
      </Text>
    </View>,
  );
  // An inline element has one rectangle for each line it covers, a block just one.
  expect(page.getByRole('link').element().getClientRects().length).toBeGreaterThan(1);
});
