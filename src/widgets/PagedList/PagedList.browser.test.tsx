import type { ReactElement } from 'react';
import { Text, View } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { PagedList } from '.';

type Row = { id: number };

const rows = (count: number): Row[] => Array.from({ length: count }, (_, id) => ({ id }));
const onLoadNext = vi.fn();

const list = (items: Row[], header?: ReactElement) => (
  <View style={{ height: 400 }}>
    <PagedList
      items={items}
      ListHeaderComponent={header}
      renderItem={({ id }) => <Text style={{ height: 100 }}>{`Заявка ${id}`}</Text>}
      loading={false}
      error={false}
      errorMessage=""
      empty={false}
      emptyText=""
      onLoadNext={onLoadNext}
      onRetry={() => {}}
    />
  </View>
);

const scroller = () => {
  let element: Element | null = page.getByText('Заявка').first().element();
  while (element && getComputedStyle(element).overflowY !== 'auto') element = element.parentElement;
  if (!element) throw new Error('the list does not scroll');
  return element;
};

const jumpTo = (top: number) => {
  scroller().scrollTop = top;
};
const END = 1e6;

beforeEach(() => onLoadNext.mockClear());

it('waits until its end comes near', async () => {
  await render(list(rows(60)));
  await expect.poll(() => scroller().scrollHeight).toBeGreaterThan(1500);
  expect(onLoadNext).not.toHaveBeenCalled();
});

it('goes on loading while new rows leave the end in sight', async () => {
  const screen = await render(list(rows(1)));
  for (const count of [2, 3, 4]) {
    await expect.poll(() => onLoadNext.mock.calls.length).toBeGreaterThan(0);
    onLoadNext.mockClear();
    await screen.rerender(list(rows(count)));
  }
});

it('sees a jump to the end, though the last rows are drawn only after it', async () => {
  await render(list(rows(100)));
  const last = page.getByText('Заявка 99');
  await expect
    .poll(() => {
      jumpTo(END);
      return last.elements().length;
    })
    .toBe(1);
  jumpTo(0);
  await expect.element(last).not.toBeInTheDocument();
  onLoadNext.mockClear();
  jumpTo(END);
  await expect.poll(() => onLoadNext.mock.calls.length).toBeGreaterThan(0);
});

it('leaves its reader where he is when rows above him come and go, and shows new ones to whoever is at the top', async () => {
  const topOf = (id: number) => page.getByText(`Заявка ${id}`, { exact: true }).element().getBoundingClientRect().top;
  const all = rows(30);
  const screen = await render(list(all.slice(1)));
  await expect.poll(() => scroller().scrollHeight).toBeGreaterThan(1500);
  jumpTo(450);
  const before = topOf(7);
  await screen.rerender(list([{ id: 100 }, { id: 101 }, ...all.slice(7)]));
  expect(topOf(7)).toBe(before);

  jumpTo(0);
  await screen.rerender(list(all));
  expect(topOf(0)).toBeGreaterThanOrEqual(0);
});

it('leaves whoever has reached its end there, though the last rows are drawn anew', async () => {
  const last = page.getByText('Заявка 59', { exact: true });
  const screen = await render(list(rows(60)));
  await expect
    .poll(() => {
      jumpTo(END);
      return last.elements().length;
    })
    .toBe(1);
  const { top } = last.element().getBoundingClientRect();
  const added = Array.from({ length: 6 }, (_, place) => ({ id: 100 + place }));
  await screen.rerender(list([...added, ...rows(60)]));
  await expect.poll(() => last.elements().at(0)?.getBoundingClientRect().top).toBeCloseTo(top, 0);
});

it('begins anew at its top, as with another filter, though its header is higher than the window', async () => {
  const header = <View style={{ height: 600 }} />;
  const screen = await render(list(rows(60), header));
  await expect.poll(() => scroller().scrollHeight).toBeGreaterThan(1500);
  jumpTo(900);
  await screen.rerender(list([], header));
  await new Promise(requestAnimationFrame);
  await screen.rerender(list(rows(60), header));
  await new Promise(requestAnimationFrame);
  expect(scroller().scrollTop).toBe(0);
});
