import { beforeEach, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connectAs } from '../../../../sandbox/connectAs';
import { Screens, useNavigation, useParams } from '../../../app/navigation';
import { AppStore, type SliceTable } from '../../../app/store';
import { OrderStatusCode } from '../../../enums';
import { useMyOrdersForTeacher } from '../../../features/teacherOrders/myOrders';
import MyOrder from '.';

vi.mock('../../../app/navigation', { spy: true });

let sandbox: Sandbox;
const navigate = vi.fn();

const slices = { myOrders: useMyOrdersForTeacher } as SliceTable;

const open = async (id: number) => {
  vi.mocked(useParams).mockReturnValue({ id: String(id) });
  await render(
    <AppStore slices={slices} isReady={() => true}>
      <MyOrder />
    </AppStore>,
  );
};

/** An order that the teacher has taken, with this state of its payment. */
const take = ({ status, paymentPerLesson }: { status: OrderStatusCode; paymentPerLesson: boolean }) => {
  const relation = sandbox.world.relations.find(({ teacherId, taken }) => teacherId === 2 && taken);
  const order = sandbox.world.orders.find(({ id }) => id === relation?.orderId);
  if (!relation?.taken || !order) throw new Error('The teacher has no order');
  relation.taken.status = status;
  order.paymentPerLesson = paymentPerLesson;
  return order.id;
};

beforeEach(() => {
  sandbox = createSandbox();
  connectAs(sandbox, '+79000000002');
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
  { status: OrderStatusCode.ToPay, paymentPerLesson: false, price: 'КОЭФФИЦИЕНТ ЗАЯВКИ', payable: true },
  { status: OrderStatusCode.ToPay, paymentPerLesson: true, price: 'КОМИССИЯ', payable: false },
  { status: OrderStatusCode.Payed, paymentPerLesson: false, price: 'КОЭФФИЦИЕНТ ЗАЯВКИ', payable: false },
])('offers to pay what is due for the order itself: $status, $price', async ({ price, payable, ...state }) => {
  await open(take(state));
  await expect.element(page.getByText(price)).toBeVisible();
  const pay = page.getByRole('button', { name: 'Оплатить' });
  expect(pay.elements()).toHaveLength(payable ? 1 : 0);
  if (!payable) return;
  await pay.click();
  expect(navigate).toHaveBeenLastCalledWith(Screens.Teacher, { screen: Screens.Funds });
});

it('tells of a failure and loads again when asked', async () => {
  sandbox.next('/api/teacher/myOrders', { status: 500 });
  await open(take({ status: OrderStatusCode.Checked, paymentPerLesson: false }));
  await expect.element(page.getByRole('alert')).toHaveTextContent('Ошибка при загрузке заявки');
  await page.getByRole('button', { name: 'Повторить попытку' }).click();
  await expect.element(page.getByRole('link', { name: 'Номер телефона' })).toBeVisible();
});
