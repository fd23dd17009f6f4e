/*
 * Checks the layout parts by measured rectangles at set window sizes, then scrolling to a section
 * and presses outside of a view. Measurements are polled where a new window size, a scroll or a
 * press may take a moment to show.
 */
import { useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Text } from '../Text';
import { Cell } from './Cell';
import { PageContainer } from './PageContainer';
import { Row } from './Row';
import { usePressOutside } from './usePressOutside';
import { useScrollToView } from './useScrollToView';

const rect = (text: string) => page.getByTestId(text).element().getBoundingClientRect();

// The column is centred, so the left edge is half of what remains: (1000 - 992) / 2 = 4 and (1600
// - 1500) / 2 = 50.
test.each([
  [600, 0, 600],
  [1000, 4, 992],
  [1600, 50, 1500],
])('a window %d wide shows the page from %d, %d wide', async (width, left, pageWidth) => {
  await page.viewport(width, 800);
  await render(
    <PageContainer>
      <View testID="page" />
    </PageContainer>,
  );
  await expect.poll(() => rect('page')).toMatchObject({ left, width: pageWidth });
});

test('cells stand beside each other with a gap, and one under another on phones', async () => {
  // The padding of 15 leaves 600, which the row's negative margins widen to 630 again. Two halves
  // are 315 each, and the cells' own paddings of 15 on either side of the border make the gap of
  // 30.
  const cells = (
    <View style={{ width: 630, height: 30, paddingHorizontal: 15 }}>
      <Row>
        <Cell size={50}>
          <View testID="first" />
        </Cell>
        <Cell size={{ sm: 100, lg: 50 }}>
          <View testID="second" />
        </Cell>
      </Row>
    </View>
  );
  await page.viewport(1000, 800);
  await render(cells);
  await expect.poll(() => rect('second').left - rect('first').right).toBe(30);
  expect(rect('second').top).toBe(rect('first').top);
  // The tree stays mounted and only the window changes, so the row has to follow a resize.
  await page.viewport(700, 800);
  await expect.poll(() => rect('second').left).toBe(rect('first').left);
  expect(rect('second').top).toBeGreaterThan(rect('first').top);
});

/**
 * The section starts at 500 in a list 200 high. Its height of 1000 leaves enough to scroll: with
 * an offset of 10 the list must reach 490, and it can go as far as 1300.
 */
const Sections = () => {
  const { scrollViewRef, handleScrollViewLayout, scrollToView } = useScrollToView({ offset: 10 });
  const section = useRef<View>(null);
  return (
    <>
      <Text onPress={() => scrollToView(section.current)}>К разделу</Text>
      <ScrollView ref={scrollViewRef} onLayout={handleScrollViewLayout} style={{ height: 200 }} testID="list">
        <View style={{ height: 500 }} />
        <View ref={section} testID="section" style={{ height: 1000 }} />
      </ScrollView>
    </>
  );
};

test('brings a section to the top, from above and from below', async () => {
  await render(<Sections />);
  const list = page.getByTestId('list').element();
  // At 0 the section lies below the visible part, at 900 its top is 400 above it; both must end at
  // the same place.
  for (const start of [0, 900]) {
    list.scrollTop = start;
    await page.getByRole('button', { name: 'К разделу' }).click();
    await expect.poll(() => rect('section').top - rect('list').top).toBe(10);
  }
});

const Menu = ({ onPressOutside }: { onPressOutside: () => void }) => {
  const menu = useRef<View>(null);
  usePressOutside(menu, onPressOutside);
  return <View ref={menu} testID="menu" style={{ width: 100, height: 100 }} />;
};

test('a press outside is told, one inside is not', async () => {
  const onPressOutside = vi.fn();
  // `PageContainer` is needed here, as it is what reports presses to `usePressOutside`.
  await render(
    <PageContainer>
      <Menu onPressOutside={onPressOutside} />
      <Text>Рядом</Text>
    </PageContainer>,
  );
  await page.getByTestId('menu').click();
  await page.getByText('Рядом').click();
  // Counted after both presses, so a press inside that was told as well would make it 2.
  await expect.poll(() => onPressOutside).toHaveBeenCalledTimes(1);
});
