import { beforeEach, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs } from '../../../../sandbox/connectAs';
import { ClientOrderEvents, emit } from '../../../app/events';
import { Screens, useNavigation } from '../../../app/navigation';
import { AppStore, type SliceTable } from '../../../app/store';
import { OrderState } from '../../../enums';
import { useClientOrders } from '../../../features/clientOrders/clientOrders';
import ClientOrders from '.';

vi.mock('../../../app/navigation', { spy: true });

let sandbox: Sandbox;
const navigate = vi.fn();
const slices = { clientOrders: useClientOrders } as SliceTable;
const card = (id: number) => page.getByRole('button', { name: `№ ${id}` });

/** The list of a client with one order in this state. */
const open = async (state: OrderState) => {
  const { world } = sandbox;
  const order = world.orders.find(({ clientId }) => clientId === 5);
  if (!order) throw new Error('The client has no order');
  Object.assign(order, { state, isRequestsEnabled: true });
  world.orders = world.orders.filter(({ clientId, id }) => clientId !== 5 || id === order.id);
  await render(
    <AppStore slices={slices} isReady={() => true}>
      <ClientOrders />
    </AppStore>,
  );
  await expect.element(card(order.id)).toBeVisible();
  return order.id;
};

beforeEach(() => {
  sandbox = createSandbox();
  connectAs(sandbox, '+79000000005');
  const navigation = {
    navigate,
    replace: vi.fn(),
    goBack: vi.fn(),
    canGoBack: () => true,
    setOptions: vi.fn(),
    isFocused: () => true,
  };
  vi.mocked(useNavigation).mockReturnValue(navigation);
  for (const method of ['log', 'warn', 'groupCollapsed'] as const)
    vi.spyOn(console, method).mockImplementation(() => {});
});

it.each([
  { state: OrderState.New, badge: 'ЗАЯВКА НА ПРОВЕРКЕ', screen: Screens.ClientOrderConditions },
  { state: OrderState.InProgress, badge: 'ЗАЯВКА ОПУБЛИКОВАНА', screen: Screens.ClientOrderCatalog },
  { state: OrderState.Finished, badge: 'ЗАЯВКА ЗАВЕРШЕНА', screen: Screens.ClientOrderConditions },
])('opens an order where it goes on: $badge', async ({ state, badge, screen }) => {
  const id = await open(state);
  await expect.element(card(id)).toHaveTextContent(badge);
  await card(id).click();
  expect(navigate).toHaveBeenLastCalledWith(Screens.ClientOrder, { orderId: String(id), screen });
});

it('follows what is done to an order on its own screen', async () => {
  const id = await open(OrderState.InProgress);
  emit(ClientOrderEvents.HIDE_ORDER, id);
  await expect.element(card(id)).toHaveTextContent('ЗАЯВКА ЗАКРЫТА ДЛЯ ОТКЛИКОВ');
  emit(ClientOrderEvents.SHOW_ORDER, id);
  await expect.element(card(id)).toHaveTextContent('ЗАЯВКА ОПУБЛИКОВАНА');
  sandbox.world.orders = [];
  emit(ClientOrderEvents.CANCEL_ORDER, id);
  await expect.element(page.getByText('У вас пока нет заявок')).toBeVisible();
  expect(card(id).elements()).toEqual([]);
});
