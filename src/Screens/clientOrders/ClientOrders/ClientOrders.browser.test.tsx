/*
 * Runs the client's list of orders in a browser over a sandbox, and checks where a press leads,
 * how a card follows events, and what the button for a new search opens. Each test begins with
 * open, which prepares the data, draws the screen and waits for the card.
 */
import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { createSandbox } from '../../../../sandbox';
import { openScreen } from '../../../../sandbox/openScreen';
import { DARIA } from '../../../../sandbox/phones';
import { ClientOrderEvents, emit } from '../../../app/events';
import { Screens } from '../../../app/navigation';
import { OrderState } from '../../../enums';
import ClientOrders from '.';

/**
 * The locator is looked up anew at each use, so it also finds a card that has been redrawn.
 */
const card = (id: number) => page.getByRole('button', { name: `№ ${id}` });

/** The list of a client with one order in this state. */
const open = async (state: OrderState) => {
  const sandbox = createSandbox();
  const { world } = sandbox;
  // The order is changed before the screen opens, so the first load already brings the wanted
  // state.
  const order = world.orders.find(({ clientId }) => clientId === 5);
  if (!order) throw new Error('The client has no order');
  Object.assign(order, { state, isRequestsEnabled: true });
  // Orders of other clients stay. This client keeps just one, so cancelling it leaves an empty
  // list.
  world.orders = world.orders.filter(({ clientId, id }) => clientId !== 5 || id === order.id);
  const { navigate } = await openScreen(ClientOrders, { as: DARIA, sandbox });
  // Events sent before the list has loaded would find no order to change.
  await expect.element(card(order.id)).toBeVisible();
  return { id: order.id, navigate };
};

it.each([
  { state: OrderState.New, badge: 'ЗАЯВКА НА ПРОВЕРКЕ', screen: Screens.ClientOrderConditions },
  { state: OrderState.InProgress, badge: 'ЗАЯВКА ОПУБЛИКОВАНА', screen: Screens.ClientOrderCatalog },
  { state: OrderState.Finished, badge: 'ЗАЯВКА ЗАВЕРШЕНА', screen: Screens.ClientOrderConditions },
])('opens an order where it goes on: $badge', async ({ state, badge, screen }) => {
  const { id, navigate } = await open(state);
  await expect.element(card(id)).toHaveTextContent(badge);
  await card(id).click();
  expect(navigate).toHaveBeenLastCalledWith(Screens.ClientOrder, { orderId: String(id), screen });
});

// The events are emitted directly, with no request to the sandbox, so the card can change only
// through the list's own handlers.
it('follows what is done to an order on its own screen', async () => {
  const { id } = await open(OrderState.InProgress);
  emit(ClientOrderEvents.HIDE_ORDER, id);
  await expect.element(card(id)).toHaveTextContent('ЗАЯВКА ЗАКРЫТА ДЛЯ ОТКЛИКОВ');
  emit(ClientOrderEvents.SHOW_ORDER, id);
  await expect.element(card(id)).toHaveTextContent('ЗАЯВКА ОПУБЛИКОВАНА');
  emit(ClientOrderEvents.CANCEL_ORDER, id);
  // This waits for the list to become empty; the check after it looks just once and would be too
  // early without it.
  await expect.element(page.getByText('У вас пока нет заявок')).toBeVisible();
  expect(card(id).elements()).toEqual([]);
});

it('offers a new search over the list', async () => {
  const { navigate } = await open(OrderState.InProgress);
  await page.getByRole('button', { name: 'Новый поиск репетитора' }).click();
  expect(navigate).toHaveBeenLastCalledWith(Screens.CreateOrder, { screen: Screens.CreateOrderQuiz });
});
