/*
 * Runs the end of the order wizard in a browser over a sandbox that answers the requests. Two
 * helper components spare the tests the questions: LastQuestion moves on to the final step, and
 * CreateAtOnce sends an order straight away. The tests hold, fail or drop the answers of single
 * paths to see what the wizard does meanwhile. The last one draws an empty screen, as publishing a
 * waiting order must work without the wizard.
 */
import { useEffect, useRef } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { createSandbox } from '../../../../sandbox';
import { openScreen } from '../../../../sandbox/openScreen';
import { BORIS, DARIA } from '../../../../sandbox/phones';
import { Screens } from '../../../app/navigation';
import { localStorage } from '../../../app/storage';
import { useSelector } from '../../../app/store';
import { OrderState, UserRole } from '../../../enums';
import Quiz from './Quiz';

/** The wizard at its last question, begun for somebody whose name is known. */
const LastQuestion = () => {
  const { state, orderControls, stepsControls } = useSelector(({ createOrder }) => createOrder);
  const { initialized, steps, stepIndex } = state;
  // biome-ignore lint/correctness/useExhaustiveDependencies: begun once
  useEffect(() => {
    // The reset comes first, so that nothing from an earlier order is left when the wizard is
    // initialized.
    orderControls.reset();
    orderControls.initialize({
      userLoggedIn: false,
      contactName: 'Анна',
      phoneVerificationHash: null,
    });
  }, []);
  // Stays true once the last question has been reached. Without it the effect would push the
  // wizard forward again after a step back.
  const isThere = useRef(false);
  // Moves one step per run: each step changes stepIndex, which runs the effect again. With 5 steps
  // it moves on from indexes 0 to 3 and stops at 4.
  useEffect(() => {
    if (!initialized) return;
    isThere.current ||= stepIndex === steps.length - 1;
    if (!isThere.current) stepsControls.setNextStep(0);
  }, [initialized, steps, stepIndex, stepsControls]);
  return <Quiz />;
};

/** A teacher's order, made without a question. */
const CreateAtOnce = () => {
  const { createOrder, initialize } = useSelector(({ createOrder: wizard }) => wizard.orderControls);
  useEffect(() => {
    // The contact has to be in the store before createOrder is called.
    initialize({ userLoggedIn: true, contactName: 'Борис', phoneNumber: BORIS, phoneVerificationHash: null });
    createOrder();
  }, [createOrder, initialize]);
  return <Quiz />;
};

const button = (name: string) => page.getByRole('button', { name });
const phone = () => page.getByRole('textbox', { name: 'Ваш номер телефона' });

test('a guest leaves his phone, mends it, and proves it', async () => {
  const { sandbox, replace, navigate } = await openScreen(LastQuestion, { width: 390 });
  await button('Готово!').click();
  await expect.element(page.getByText('Необходимо указать номер телефона')).toBeVisible();

  await phone().fill('9161112233');
  await button('Готово!').click();
  // The sandbox sends nothing to this number. The order is its owner's, whatever number comes next.
  await expect.element(page.getByText('Слишком много запросов кода')).toBeVisible();
  // Once the order exists there is neither a field nor a way back, just the button that changes
  // the number.
  expect(page.getByRole('textbox').elements()).toHaveLength(0);
  expect(button('Назад').elements()).toHaveLength(0);

  await button('Изменить номер').click();
  await expect.element(phone()).toBeVisible();
  await phone().fill('9161112240');
  await button('Готово!').click();
  await expect.element(page.getByText(/Код подтверждения .* \+79161112240/)).toBeVisible();
  // The button was pressed three times, but the first press had no number and sent nothing.
  expect(sandbox.requests('/api/orders/new')).toHaveLength(2);

  // The keys go to whatever has the focus, so this also shows that the code can be typed without a
  // click.
  await userEvent.keyboard('1234');
  await button('В личный кабинет').click();
  expect(replace).toHaveBeenCalledWith(Screens.Client, { screen: Screens.ClientOrders });
  // The sandbox gives the new order its id, so any string of digits will do.
  const teachersOfOrder = { orderId: expect.stringMatching(/^\d+$/), screen: Screens.ClientOrderCatalog };
  await vi.waitFor(() => expect(navigate).toHaveBeenLastCalledWith(Screens.ClientOrder, teachersOfOrder));
});

test('what is pressed while the order is being sent does not lead away from it', async () => {
  const sandbox = createSandbox();
  // The answer is held back until the returned function is called, which leaves time to press
  // something in between.
  const answer = sandbox.hold('/api/orders/new');
  await openScreen(LastQuestion, { sandbox });
  await phone().fill('9161112240');
  await button('Готово!').click();
  // Pressed while the order is under way. If it led a step back, the request for the code would
  // not show up below.
  await button('Назад').click();
  answer();
  await expect.element(page.getByText(/Код подтверждения/)).toBeVisible();
});

test('the phone stays as it is while the order is being sent, and its field has the focus when that fails', async () => {
  const sandbox = createSandbox();
  const answer = sandbox.hold('/api/orders/new', { status: 500 });
  await openScreen(LastQuestion, { sandbox });
  await phone().fill('9161112240');
  await userEvent.keyboard('{Enter}');
  // Also finds a field that is hidden from the accessibility tree, as phone() would not.
  const field = page.getByRole('textbox', { includeHidden: true });
  await expect.element(field).not.toHaveFocus();
  // Without the focus in the field this key must change nothing: the full number is expected at
  // the end.
  await userEvent.keyboard('{Backspace}');
  answer();
  await expect.element(phone()).toHaveFocus();
  await expect.element(phone()).toHaveValue('916 111 22 40');
});

test("a teacher's first order opens the client's cabinet to him, also when the server doesn't tell his new record", async () => {
  const sandbox = createSandbox();
  // The role of a client can't come from this request, so it has to be added on the device.
  sandbox.always('/api/userInfo', { status: 502 });
  await openScreen(CreateAtOnce, { as: BORIS, sandbox });
  await expect.element(page.getByText(/Заявка № \d+ успешно создана/)).toBeVisible();
  // And after the page has been loaded anew.
  expect(await localStorage.get('userInfo')).toMatchObject({ roles: [UserRole.TEACHER, UserRole.CLIENT] });
});

test('an order that waits on the device is published outside of the wizard, as soon as there is a connection', async () => {
  const sandbox = createSandbox();
  // The sandbox changes this same object, so its state can be read directly later on.
  const order = sandbox.world.orders.find(({ id }) => id === 540002);
  // Stored before the screen opens, so that it is found at the start.
  await localStorage.set({ 'unpublishedOrder:1': { id: order?.id, phone: DARIA, madeAt: Date.now() } });
  sandbox.always('/api/client/order', { drop: true });
  await openScreen(() => null, { as: DARIA, sandbox });
  await vi.waitFor(() => expect(sandbox.requests('/api/client/order')).toHaveLength(1));
  // The request was made but dropped, so the order is still unpublished.
  expect(order?.state).toBe(OrderState.New);

  // Lifts the drop before the event, so that the next attempt gets through.
  sandbox.always('/api/client/order', {});
  window.dispatchEvent(new Event('online'));
  await vi.waitFor(() => expect(order?.state).toBe(OrderState.InProgress));
});
