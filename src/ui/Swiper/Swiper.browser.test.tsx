/*
 * Drives a pager of five days in a real browser by mouse, finger, keyboard and handle. Places on
 * the screen show which page is in the middle, and shared mocks record what the owner is told.
 * Since pages slide, the tests poll until a page has arrived before they check the rest.
 */
import { createRef } from 'react';
import { Text, View } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { drag, pause } from '../../../tools/drag';
import { Touchable } from '../Touchable';
import { Swiper } from './Swiper';
import type { SwiperHandle, SwiperProps } from './types';

const onIndexChange = vi.fn();
const onStartReached = vi.fn();
const onEndReached = vi.fn();
const onPress = vi.fn();

// The mocks are shared by the whole file, and exact lists of calls are compared, so calls of an
// earlier test must go.
beforeEach(() => vi.clearAllMocks());

const days = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => `${from + index} мая`);

/**
 * The width of 300 is what the distances in the tests rest on: a third of a page is 100. Later
 * props replace the ones set here.
 */
const pager = (props: Partial<SwiperProps<string>>) => (
  <View style={{ height: 200, width: 300 }}>
    <Swiper
      items={days(1, 5)}
      keyExtractor={(day) => day}
      renderItem={(day) => (
        <Touchable style={{ flex: 1 }} onPress={() => onPress(day)}>
          <Text>{day}</Text>
        </Touchable>
      )}
      onIndexChange={onIndexChange}
      onStartReached={onStartReached}
      onEndReached={onEndReached}
      {...props}
    />
  </View>
);

const leftOf = (day: string) => Math.round(page.getByText(day, { exact: true }).element().getBoundingClientRect().left);
const middle = { x: 150, y: 100 };

test.each([{ finger: false }, { finger: true }])(
  'turns the page by a drag of a third (finger: $finger)',
  async ({ finger }) => {
    await render(pager({ initialIndex: 1 }));
    expect(onIndexChange.mock.calls).toEqual([[1]]);

    // 60 is less than a third of the page, so it comes back; 110 below is more. The rest of 150 ms
    // outlasts the 80 ms over which speed is measured, so neither drag is a flick.
    await drag({ from: middle, by: { x: -60 }, restBeforeRelease: 150, finger });
    await expect.poll(() => leftOf('2 мая')).toBe(0);
    await drag({ from: middle, by: { x: -110 }, restBeforeRelease: 150, finger });
    await expect.poll(() => onIndexChange.mock.calls).toEqual([[1], [2]]);
    expect(leftOf('3 мая')).toBe(0);
    expect(onPress).not.toHaveBeenCalled();

    // A plain click still presses the button after drags that ended without pressing it.
    await userEvent.click(page.getByText('3 мая'));
    expect(onPress.mock.calls).toEqual([['3 мая']]);
  },
);

test('a drag that turns down leaves the pages alone', async () => {
  await render(pager({ initialIndex: 1 }));
  // The drag ends 30 further down than sideways, and its 30 sideways are too short to turn the
  // page.
  await drag({ from: middle, by: { x: -30, y: 60 }, restBeforeRelease: 150 });
  expect(leftOf('2 мая')).toBe(0);
});

test('buttons turn one page at a time and stop at the ends', async () => {
  const handle = createRef<SwiperHandle>();
  await render(pager({ ref: handle, initialIndex: 3 }));
  expect(onEndReached).not.toHaveBeenCalled();
  handle.current?.swipeToNext();
  // The second call comes while the first slide is under way and is dropped, so the pager goes
  // from 3 to 4 and reports the end once.
  handle.current?.swipeToNext();
  await expect.poll(() => onEndReached.mock.calls.length).toBe(1);
  expect(leftOf('5 мая')).toBe(0);
  handle.current?.swipeToNext();
  // Longer than the slide of 150 ms, so a wrong turn beyond the end would have been reported by
  // now.
  await pause(200);
  expect(onIndexChange.mock.calls).toEqual([[3], [4]]);
});

test('a first page beyond the end means the last one', async () => {
  await render(pager({ initialIndex: 9 }));
  expect(leftOf('5 мая')).toBe(0);
  // The arrow turns from the last page and not from 9: the index was brought within the list
  // before.
  await userEvent.keyboard('{Tab}{ArrowLeft}');
  await expect.poll(() => leftOf('4 мая')).toBe(0);
});

test('pages added in front of the first one leave it in sight', async () => {
  const screen = await render(pager({ items: days(11, 13) }));
  expect(onStartReached).toHaveBeenCalledTimes(1);
  // Five days come in front of the first, so the same day moves from index 0 to 5. It stays in its
  // place, and the new index is reported.
  await screen.rerender(pager({ items: days(6, 13) }));
  expect(leftOf('11 мая')).toBe(0);
  expect(onIndexChange.mock.calls).toEqual([[0], [5]]);
});

test('the keyboard reaches what is in sight, brings it to the middle, and turns pages by the arrows', async () => {
  await render(pager({ itemWidth: 120 }));
  // A page of 120 in the middle of 300 leaves 90 on its left.
  expect(leftOf('1 мая')).toBe(90);
  await userEvent.keyboard('{Tab}{ArrowRight}');
  await expect.poll(() => leftOf('2 мая')).toBe(90);
  // From the pager itself, Tab goes through the buttons of the days in order, and the third press
  // lands on the third day.
  await userEvent.keyboard('{Tab}{Tab}{Tab}');
  await expect.poll(() => leftOf('3 мая')).toBe(90);
  await userEvent.keyboard('{Enter}');
  await expect.poll(() => onPress.mock.calls).toEqual([['3 мая']]);
});
