import { Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { beforeEach, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { deleteToast, showToast } from '../../app/notices';
import { Toasts } from '.';

const titles = () =>
  page
    .getByText(/^Заявка/)
    .elements()
    .map(({ textContent }) => textContent);

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  return () => vi.useRealTimers();
});

it('puts the newest on top; one with a known key takes the place and a time of its own', async () => {
  await render(<Toasts />);
  showToast({ title: 'Заявка 1' });
  showToast({ title: 'Заявка 2', key: 'order', lifespan: 3000 });
  showToast({ title: 'Заявка 3' });
  await expect.poll(titles).toEqual(['Заявка 3', 'Заявка 2', 'Заявка 1']);

  vi.advanceTimersByTime(1000);
  showToast({ title: 'Заявка 4', key: 'order', lifespan: 3000 });
  vi.advanceTimersByTime(2999);
  await expect.poll(titles).toEqual(['Заявка 3', 'Заявка 4', 'Заявка 1']);
  vi.advanceTimersByTime(1);
  await expect.poll(titles).toEqual(['Заявка 3', 'Заявка 1']);
});

it('slides out when closed, unless another toast takes its place meanwhile', async () => {
  await render(<Toasts />);
  showToast({ title: 'Заявка 1', key: 'order' });
  await page.getByRole('button', { name: 'Закрыть' }).click();
  vi.advanceTimersByTime(100);
  showToast({ title: 'Заявка 2', key: 'order' });
  await expect.poll(titles).toEqual(['Заявка 2']);
  vi.advanceTimersByTime(1000);

  await page.getByRole('button', { name: 'Закрыть' }).click();
  expect(titles()).toEqual(['Заявка 2']);
  vi.advanceTimersByTime(200);
  await expect.poll(titles).toEqual([]);
});

it('stays when pressed', async () => {
  const onPress = vi.fn();
  await render(<Toasts />);
  showToast({ title: 'Заявка 1', message: 'Новый отклик', onPress });
  await page.getByRole('button', { name: 'Новый отклик' }).click();
  expect(onPress).toHaveBeenCalledOnce();
  expect(titles()).toEqual(['Заявка 1']);
});

it('shows nothing and forgets everything while no host is drawn', async () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const screen = await render(<Toasts />);
  showToast({ title: 'Заявка 1', lifespan: 100 });
  await screen.unmount();
  expect(vi.getTimerCount()).toBe(0);
  showToast({ title: 'Заявка 2' });
  deleteToast('order');
  expect(error.mock.calls).toEqual([['showToast not available'], ['deleteToast not available']]);
  await render(<Toasts />);
  expect(titles()).toEqual([]);
});

it('is seen over an open dialog of a phone, whose window covers the app', async () => {
  const { ToastLayer } = await vi.importActual<typeof import('./ToastLayer')>('./ToastLayer.tsx');
  const { ModalLayer } = await vi.importActual<typeof import('../../ui/Modal/ModalLayer')>(
    '../../ui/Modal/ModalLayer.tsx',
  );
  const insets = { top: 0, right: 0, bottom: 0, left: 0 };
  const app = (isOpen: boolean) => (
    <SafeAreaInsetsContext value={insets}>
      <ToastLayer>
        <Text>Заявка не закрыта</Text>
      </ToastLayer>
      {isOpen && <ModalLayer active onRequestClose={() => {}} />}
    </SafeAreaInsetsContext>
  );
  const toast = page.getByText('Заявка не закрыта');
  const screen = await render(app(true));
  await expect.element(page.getByRole('dialog').getByText('Заявка не закрыта')).toBeVisible();
  expect(toast.elements()).toHaveLength(1);
  await screen.rerender(app(false));
  await expect.element(toast).toBeVisible();
  expect(page.getByRole('dialog').elements()).toEqual([]);
});
