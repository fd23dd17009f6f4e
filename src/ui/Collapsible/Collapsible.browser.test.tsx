/*
 * Checks in a browser how a section opens and closes, and that a list scrolls to a section as it
 * opens. Headers are found by their role as buttons, bodies by the text they render.
 */
import { createRef } from 'react';
import { Text, View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Collapsible } from './Collapsible';
import { CollapsibleHeader } from './CollapsibleHeader';
import { type CollapsibleListHandle, CollapsibleListScrollView } from './CollapsibleListScrollView';

/**
 * Given props are spread last, so a test can replace the header or the body as well as add
 * callbacks.
 */
const section = (title: string, props: Partial<Parameters<typeof Collapsible>[0]> = {}) => (
  <Collapsible
    key={title}
    renderHeader={(open) => <CollapsibleHeader expanded={open}>{title}</CollapsibleHeader>}
    renderBody={() => <Text style={{ height: 150 }}>Внутри: {title}</Text>}
    {...props}
  />
);
const header = (name: string) => page.getByRole('button', { name });

test('opens by its owner or by a press, and its owner never closes it', async () => {
  const onExpand = vi.fn();
  const onCollapse = vi.fn();
  const screen = await render(section('Звуки', { expanded: true, onExpand, onCollapse }));
  await expect.element(page.getByText('Внутри')).toBeVisible();
  // The callback gets the view of the whole section, which is why the header is found inside it.
  expect(onExpand.mock.lastCall?.[0]).toContain(header('Звуки').element());

  await screen.rerender(section('Звуки', { expanded: false, onExpand, onCollapse }));
  // The second rise of the prop finds the section open, so neither callback runs again: one
  // expand, no collapse.
  await screen.rerender(section('Звуки', { expanded: true, onExpand, onCollapse }));
  await expect.element(header('Звуки')).toHaveAttribute('aria-expanded', 'true');
  expect([onExpand.mock.calls.length, onCollapse.mock.calls.length]).toEqual([1, 0]);

  // Closes it by keyboard, although the owner's prop is still true.
  await userEvent.keyboard('{Tab}{Enter}');
  await expect.element(page.getByText('Внутри')).not.toBeInTheDocument();
  expect(onCollapse).toHaveBeenCalledTimes(1);
});

test('a list brings the section that opens into sight', async () => {
  const list = createRef<CollapsibleListHandle>();
  // Enough sections that the third one's body, 150 high, would end below the list's 250 without
  // scrolling.
  const titles = ['Первая', 'Вторая', 'Третья', 'Четвёртая'];
  await render(
    <View style={{ height: 250 }}>
      <CollapsibleListScrollView ref={list}>
        {titles.map((title) => section(title, { onExpand: (view) => list.current?.scrollToProperPosition(view) }))}
      </CollapsibleListScrollView>
    </View>,
  );
  await header('Третья').click();
  // Polled, because the list scrolls a frame after the press at the earliest.
  await expect.poll(() => page.getByText('Внутри: Третья').element().getBoundingClientRect().bottom).toBeLessThan(250);
});
