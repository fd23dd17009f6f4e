/*
 * Renders notices in a real browser and reads back what is drawn: the colour and width of icons,
 * the styles of nested controls, and the indent at different window widths. The expected numbers
 * come from `Notice`, `readyMade` and `recolourIcons` together.
 */
import { mdiCheck } from '@mdi/js';
import { View } from 'react-native';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Palette } from '../../app/theme';
import { Button } from '../Button';
import { Checkbox } from '../Choice';
import { Icon } from '../Icon';
import { Text } from '../Text';
import { Notice } from './Notice';
import { NoticeWarning } from './readyMade';

const icons = () =>
  [...document.querySelectorAll('svg')].map((icon) => ({
    color: icon.querySelector('path')?.getAttribute('fill'),
    size: icon.clientWidth,
  }));

test('icons take the colour of the notice, unless their own style names one', async () => {
  await render(
    <Notice type="danger">
      <Text>Ошибка</Text>
      <View>
        <Icon path={mdiCheck} color="blue" />
        <Text>
          <Icon path={mdiCheck} size={30} style={{ color: 'green' }} />
        </Text>
      </View>
    </Notice>,
  );
  // The blue given as a prop loses to the notice's colour, while a colour in the icon's style
  // wins. 26 is the size `recolourIcons` falls back to.
  expect(icons()).toEqual([
    { color: Palette.Danger(), size: 26 },
    { color: 'green', size: 30 },
  ]);
});

test('buttons and checkboxes keep their look in a notice', async () => {
  await render(
    <Notice>
      <Button>
        <Text>Понятно</Text>
      </Button>
      <Checkbox checked={false}>Больше не показывать</Checkbox>
    </Notice>,
  );
  await expect.element(page.getByText('Понятно')).toHaveStyle({ color: 'rgb(255, 255, 255)' });
  await expect.element(page.getByText('Больше не показывать')).toHaveStyle({ fontFamily: 'Roboto, sans-serif' });
});

test('a ready-made notice is tighter in a narrow window', async () => {
  await render(<NoticeWarning>Внимание</NoticeWarning>);
  // The 22 in the ready-made icon's own style overrides the fallback of 26.
  expect(icons()).toEqual([{ color: Palette.WarningDark(), size: 22 }]);
  const indent = () => document.querySelector('svg')?.getBoundingClientRect().left;
  await page.viewport(768, 600);
  // The left edge of the icon equals the padding of the box: 25 from a width of 768, 15 at 767.
  // Polled, as the new layout follows the resize with a delay.
  await expect.poll(indent).toBe(25);
  await page.viewport(767, 600);
  await expect.poll(indent).toBe(15);
  await page.viewport(1000, 800);
});
