import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { createSandbox } from '../../../../sandbox';
import { openScreen } from '../../../../sandbox/openScreen';
import { DARIA } from '../../../../sandbox/phones';
import { Screens } from '../../../app/navigation';
import { ClientOrder } from '../ClientOrder';
import ClientOrderCatalog from '.';

const ORDER = '540001';
const Order = () => <ClientOrder Tabs={ClientOrderCatalog} />;

const open = (sandbox = createSandbox()) =>
  openScreen(Order, { as: DARIA, width: 1300, params: { orderId: ORDER }, sandbox });

const button = (name: string) => page.getByRole('button', { name, exact: true });

it('chooses a teacher, whose answer is awaited then', async () => {
  const { sandbox, navigate } = await open();
  const waiting = () => button('Ждем ответ').elements().length;
  await expect.element(button('Выбрать').first()).toBeVisible();
  const before = waiting();
  await button('Выбрать').first().click();
  await expect.poll(waiting).toBe(before + 1);
  expect(sandbox.requests('/api/client/addTeacherToPreferred')).toHaveLength(1);
  await button('Показать полную анкету').first().click();
  expect(navigate).toHaveBeenLastCalledWith(Screens.ClientOrderCatalogTeacherInfo, { id: '1', orderId: ORDER });
});

it('keeps the button after a refusal, and offers the next page again after a failure', async () => {
  const sandbox = createSandbox();
  sandbox.next('/api/client/addTeacherToPreferred', { refuse: { errorMessage: 'Репетитор в отпуске' } });
  sandbox.next('/api/search/teachers/short', { status: 500 });
  await open(sandbox);
  await expect.element(page.getByText('Ошибка при загрузке репетиторов')).toBeVisible();
  await button('Повторить попытку').click();
  const choose = button('Выбрать').first();
  await choose.click();
  await expect.element(page.getByText('Репетитор в отпуске')).toBeVisible();
  await expect.element(choose).toBeEnabled();
});
