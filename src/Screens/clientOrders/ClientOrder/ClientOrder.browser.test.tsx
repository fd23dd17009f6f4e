import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { createSandbox } from '../../../../sandbox';
import { openScreen } from '../../../../sandbox/openScreen';
import { DARIA } from '../../../../sandbox/phones';
import { ClientOrderEvents, emit } from '../../../app/events';
import { Screens } from '../../../app/navigation';
import { ClientOrder } from '.';

const { ClientOrderCatalog, ClientOrderTeachers } = Screens;

const beginTabs = vi.fn();

const Tabs = ({ disabled }: { disabled: readonly Screens[] }) => {
  useEffect(() => beginTabs(), []);
  return <Text>{`Закрыто: ${disabled.join() || 'ничего'}`}</Text>;
};
const Order = () => <ClientOrder Tabs={Tabs} />;

/** As after a reload, when the browser's Back brings another page of the same order. */
const OrderTwice = () => {
  const [entry, setEntry] = useState(1);
  return (
    <>
      <Text onPress={() => setEntry(2)}>Назад</Text>
      <ClientOrder key={entry} Tabs={Tabs} />
    </>
  );
};

const open = (orderId: string, sandbox = createSandbox()) =>
  openScreen(Order, { as: DARIA, width: 390, params: { orderId }, sandbox });

const closed = (...names: string[]) => page.getByText(`Закрыто: ${names.join() || 'ничего'}`, { exact: true });

it.each([
  { what: 'under review', orderId: '540000', disabled: [ClientOrderCatalog, ClientOrderTeachers], loads: [0, 0] },
  { what: 'in progress', orderId: '540001', disabled: [], loads: [1, 1] },
  { what: 'finished', orderId: '540014', disabled: [ClientOrderCatalog], loads: [0, 1] },
])('loads what an order $what has, once', async ({ orderId, disabled, loads }) => {
  const { sandbox, setOptions } = await open(orderId);
  await expect.element(closed(...disabled)).toBeVisible();
  expect(setOptions).toHaveBeenLastCalledWith({ title: `Заявка № ${orderId}` });
  const asked = () =>
    ['/api/search/teachers/forOrder/ids', '/api/client/order/teachers'].map((call) => sandbox.requests(call).length);
  await expect.poll(asked).toEqual(loads);
});

it('shows itself and its teachers anew once it has been edited', async () => {
  const { sandbox } = await open('540001');
  const asked = () =>
    ['/api/client/order', '/api/search/teachers/forOrder/ids'].map((call) => sandbox.requests(call).length);
  await expect.poll(asked).toEqual([1, 1]);
  emit(ClientOrderEvents.EDIT_ORDER, 540006);
  emit(ClientOrderEvents.EDIT_ORDER, 540001);
  await expect.poll(asked).toEqual([2, 2]);
  await expect.element(closed()).toBeVisible();
});

it('begins its tabs only once where it replaces a page of the same order', async () => {
  const { sandbox } = await openScreen(OrderTwice, { as: DARIA, width: 390, params: { orderId: '540001' } });
  await expect.element(closed()).toBeVisible();
  beginTabs.mockClear();
  await page.getByText('Назад').click();
  await expect.poll(() => sandbox.requests('/api/client/order').length).toBe(2);
  await expect.element(closed()).toBeVisible();
  expect(beginTabs).toHaveBeenCalledOnce();
});

it('offers another try after a failure', async () => {
  const sandbox = createSandbox();
  sandbox.next('/api/client/order', { status: 500 });
  await open('540001', sandbox);
  await page.getByRole('button', { name: 'Повторить попытку' }).click();
  await expect.element(closed()).toBeVisible();
});

it.each([
  ['that is missing', { status: 404 }, 'У вас нет заявки с номером 540001'],
  ['that the server refuses', { refuse: { errorMessage: 'Заявка удалена' } }, 'Заявка удалена'],
])('offers no other try for an order %s', async (_what, effect, reason) => {
  const sandbox = createSandbox();
  sandbox.next('/api/client/order', effect);
  await open('540001', sandbox);
  await expect.element(page.getByText(reason)).toBeVisible();
  expect(page.getByRole('button').elements()).toHaveLength(1);
  await expect.element(page.getByRole('button', { name: 'Назад' })).toBeVisible();
});

it('knows no order whose number is none', async () => {
  const { sandbox, goBack } = await open('прошлая');
  await expect.element(page.getByText('У вас нет заявки с номером прошлая')).toBeVisible();
  await page.getByRole('button', { name: 'Назад' }).click();
  expect(goBack).toHaveBeenCalledOnce();
  expect(sandbox.requests('/api/client/order')).toEqual([]);
});

it('a pressed toast leads back to the responses, whatever lies above', async () => {
  const { popTo } = await open('540001');
  await expect.element(closed()).toBeVisible();
  emit(ClientOrderEvents.PRESS_ORDER_TEACHER_TOAST);
  expect(popTo).toHaveBeenLastCalledWith(Screens.ClientOrder, { orderId: '540001', screen: ClientOrderTeachers });
});
