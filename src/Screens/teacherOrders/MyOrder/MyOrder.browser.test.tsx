import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { createSandbox } from '../../../../sandbox';
import { openScreen } from '../../../../sandbox/openScreen';
import { BORIS } from '../../../../sandbox/phones';
import { Screens } from '../../../app/navigation';
import { OrderStatusCode } from '../../../enums';
import MyOrder from '.';

type Taken = { status: OrderStatusCode; paymentPerLesson: boolean };

/** Opens an order that the teacher has taken, with this state of its payment. */
const open = ({ status, paymentPerLesson }: Taken, sandbox = createSandbox()) => {
  const relation = sandbox.world.relations.find(({ teacherId, taken }) => teacherId === 2 && taken);
  const order = sandbox.world.orders.find(({ id }) => id === relation?.orderId);
  if (!relation?.taken || !order) throw new Error('The teacher has no order');
  relation.taken.status = status;
  order.paymentPerLesson = paymentPerLesson;
  return openScreen(MyOrder, { as: BORIS, params: { id: String(order.id) }, sandbox });
};

it.each([
  { status: OrderStatusCode.ToPay, paymentPerLesson: false, price: 'КОЭФФИЦИЕНТ ЗАЯВКИ', payable: true },
  { status: OrderStatusCode.ToPay, paymentPerLesson: true, price: 'КОМИССИЯ', payable: false },
  { status: OrderStatusCode.Payed, paymentPerLesson: false, price: 'КОЭФФИЦИЕНТ ЗАЯВКИ', payable: false },
])('offers to pay what is due for the order itself: $status, $price', async ({ price, payable, ...state }) => {
  const { navigate } = await open(state);
  await expect.element(page.getByText(price)).toBeVisible();
  const pay = page.getByRole('button', { name: 'Оплатить' });
  expect(pay.elements()).toHaveLength(payable ? 1 : 0);
  if (!payable) return;
  await pay.click();
  expect(navigate).toHaveBeenLastCalledWith(Screens.Teacher, { screen: Screens.Funds });
});

it('tells of a failure and loads again when asked', async () => {
  const sandbox = createSandbox();
  sandbox.next('/api/teacher/myOrders', { status: 500 });
  await open({ status: OrderStatusCode.Checked, paymentPerLesson: false }, sandbox);
  await expect.element(page.getByRole('alert')).toHaveTextContent('Ошибка при загрузке заявки');
  await page.getByRole('button', { name: 'Повторить попытку' }).click();
  await expect.element(page.getByRole('link', { name: 'Номер телефона' })).toBeVisible();
});
