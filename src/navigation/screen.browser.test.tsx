/*
 * Checks how a component made by `screen` recovers from a failed import, and that loading it ahead
 * avoids the `Suspense` fallback. Mocked import functions take the place of real scripts, so their
 * calls can be counted.
 */
import { type ComponentType, Suspense } from 'react';
import { Text } from 'react-native';
import { expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { screen } from './screen';

it('says that its script did not come, and asks for it anew when it is next opened', async () => {
  const importOrder = vi.fn<() => Promise<{ default: ComponentType }>>();
  // Just the first call fails, so the second opening can succeed.
  importOrder.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  importOrder.mockResolvedValue({ default: () => <Text>Заявка</Text> });
  const Order = screen(importOrder);
  const open = () =>
    render(
      <Suspense>
        <Order />
      </Suspense>,
    );

  const { unmount } = await open();
  await expect.element(page.getByRole('alert')).toHaveTextContent('Ошибка при загрузке страницы');
  // Leaving matters here: the error screen's `onLeave` is what puts a fresh lazy component in
  // place of the failed one.
  await unmount();
  await open();
  await expect.element(page.getByText('Заявка')).toBeVisible();
  expect(importOrder).toHaveBeenCalledTimes(2);
});

it('opens at once when it was loaded ahead, with what it shows first', async () => {
  const importTab = vi.fn(async () => ({ default: () => null }));
  const Orders = screen(async () => ({ default: () => <Text>Заявки</Text> }), screen(importTab));
  await Orders.load();
  expect(importTab).toHaveBeenCalledOnce();

  const Waiting = vi.fn(() => null);
  await render(
    <Suspense fallback={<Waiting />}>
      <Orders />
    </Suspense>,
  );
  await expect.element(page.getByText('Заявки')).toBeVisible();
  // A lazy component would suspend at its first render even with its script at hand, so `load` has
  // to store the component itself.
  expect(Waiting).not.toHaveBeenCalled();
});
