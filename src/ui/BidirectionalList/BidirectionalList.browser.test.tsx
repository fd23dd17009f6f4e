/*
 * Checks in a real browser where rows stand after opening, after changes to the data and header,
 * and when the edges are reported. The tests share two mocks, emptied before each test. Positions
 * are exact because the list is 400 high and its rows 50, so eight of them fill it.
 */
import { Text, View } from 'react-native';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { pause } from '../../../tools/drag';
import { BidirectionalList } from './BidirectionalList';

type Row = { id: number };

/**
 * The end is left out: `rows(100, 130)` gives the ids 100 to 129.
 */
const rows = (from: number, to: number): Row[] =>
  Array.from({ length: to - from }, (_, index) => ({ id: from + index }));

const onStartReached = vi.fn();
const onEndReached = vi.fn();

const list = (data: Row[], initialScrollIndex: number | null, headerHeight = 0) => (
  <View style={{ height: 400, width: 300 }}>
    <BidirectionalList
      data={data}
      itemHeight={50}
      initialScrollIndex={initialScrollIndex}
      contentContainerStyle={{ paddingHorizontal: 20 }}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <Text style={{ height: 50 }}>Занятие {item.id}</Text>}
      ListHeaderComponent={<View style={{ height: headerHeight }} />}
      onStartReached={onStartReached}
      onEndReached={onEndReached}
    />
  </View>
);

/**
 * Without `exact`, asking for row 10 would also match row 100.
 */
const topOf = (id: number) => page.getByText(`Занятие ${id}`, { exact: true }).element().getBoundingClientRect().top;

const scroller = () => {
  let element: Element | null = page
    .getByText(/Занятие/)
    .first()
    .element();
  // Climbs from a drawn row to the nearest ancestor that scrolls, so at least one row has to be
  // drawn.
  while (element && getComputedStyle(element).overflowY !== 'auto') element = element.parentElement;
  if (!element) throw new Error('the list does not scroll');
  return element;
};

const scrollTo = (top: number) =>
  new Promise((resolve) => {
    const list = scroller();
    // Listens before it scrolls. The target has to differ from the current position, since
    // otherwise no scroll event comes and the promise stays pending.
    list.addEventListener('scroll', resolve, { once: true });
    list.scrollTo(0, top);
  });

const stopClock = () => {
  // Only these two are faked, so layout, observers and scroll events go on in real time.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
};

beforeEach(() => {
  onStartReached.mockClear();
  onEndReached.mockClear();
});

test('opens at the given row, also when the rows come later and when they are replaced', async () => {
  const screen = await render(list([], null, 80));
  await screen.rerender(list(rows(100, 130), 12, 80));
  await expect.poll(() => topOf(112)).toBe(0);
  // The list is 300 wide and its content has a padding of 20 on both sides, which leaves 260.
  expect(page.getByText('Занятие 112').element().getBoundingClientRect().width).toBe(260);

  // Going back to no rows and no index lets the list open anew, this time at row 3.
  await screen.rerender(list([], null, 80));
  await screen.rerender(list(rows(200, 230), 3, 80));
  await expect.poll(() => topOf(203)).toBe(0);
});

test('keeps what is in sight in place when rows are added above and the header changes', async () => {
  const screen = await render(list(rows(100, 130), 12, 80));
  await expect.poll(() => topOf(112)).toBe(0);
  // Row 106 starts at 80 + 6 * 50 = 380 in the content, so at an offset of 350 it stands at 30.
  scroller().scrollTo(0, 350);
  await expect.poll(() => topOf(106)).toBe(30);

  await screen.rerender(list(rows(90, 130), 12, 0));
  // Read at once, without polling: ten rows more and no header shift the content by 500 - 80 =
  // 420, and the offset has to follow within the same update.
  expect(topOf(106)).toBe(30);
  await pause(200);
  expect(topOf(106)).toBe(30);

  // The one that is partly in sight at the top goes, too.
  await screen.rerender(list([...rows(90, 94), ...rows(107, 130)], 12, 0));
  // Rows 105 and 106 are gone, so 107 is the one to hold on to. It stood at 17 * 50 - 770 = 80
  // before and has to stay there.
  expect(topOf(107)).toBe(80);
});

test('reports its edges only once the opening has settled', async () => {
  stopClock();
  await render(list(rows(0, 60), 0));
  await expect.poll(() => topOf(0)).toBe(0);
  await scrollTo(40);
  expect(onStartReached).not.toHaveBeenCalled();

  // Somebody who is at the top by then need not scroll again.
  await vi.advanceTimersByTimeAsync(300);
  expect(onStartReached).toHaveBeenCalledTimes(1);
  await scrollTo(60);
  expect(onStartReached).toHaveBeenCalledTimes(2);
  expect(onEndReached).not.toHaveBeenCalled();

  // Shows the content down to 2800 of 3000, so the end is reported 200 before it is reached.
  await scrollTo(2400);
  expect(onEndReached).toHaveBeenCalledTimes(1);
  expect(onStartReached).toHaveBeenCalledTimes(2);
});

test('reports an end that was in sight from the beginning, but only to a list that opens at a row', async () => {
  stopClock();
  // Five rows take 250 of the 400, so both ends are in sight and no scrolling is possible.
  const screen = await render(list(rows(0, 5), null));
  await vi.advanceTimersByTimeAsync(300);
  expect(onEndReached).not.toHaveBeenCalled();
  await screen.rerender(list(rows(0, 5), 0));
  await vi.advanceTimersByTimeAsync(300);
  expect(onEndReached).toHaveBeenCalledTimes(1);
});
