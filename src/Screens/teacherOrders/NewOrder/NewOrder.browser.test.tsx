import { expect, it } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { createSandbox } from '../../../../sandbox';
import { openScreen } from '../../../../sandbox/openScreen';
import { BORIS } from '../../../../sandbox/phones';
import NewOrder from '.';

const open = (sandbox = createSandbox()) =>
  openScreen(NewOrder, { as: BORIS, width: 390, params: { id: '510003' }, sandbox });

const press = (name: string) => page.getByRole('button', { name, exact: true }).click();

it('leads back from a lost request to the order as it was filled in', async () => {
  const { sandbox } = await open();
  const comment = page.getByRole('textbox', { name: 'Комментарий' });
  await comment.fill('Живу рядом');
  sandbox.next('/api/teacher/TeacherRequest', { status: 500 });
  await press('Отправить запрос');
  await expect.element(page.getByRole('alert')).toHaveTextContent('Неизвестная ошибка');
  await press('Вернуться к заявке');
  await expect.element(comment).toHaveValue('Живу рядом');
  await press('Отправить запрос');
  await expect.element(page.getByText(/Ваш запрос по заявке № 510003 отправлен/)).toBeVisible();
  await userEvent.keyboard('{Tab}');
  await expect.element(page.getByRole('button', { name: 'Назад' })).toHaveFocus();
});

it('lets the coefficient be lowered by keyboard, step by step', async () => {
  await open();
  const coefficient = page.getByRole('slider', { name: 'Коэффициент' });
  await expect.element(coefficient).toHaveAttribute('aria-valuenow', '2.5');
  (coefficient.element() as HTMLElement).focus();
  await userEvent.keyboard('{ArrowLeft}{ArrowLeft}');
  await expect.element(coefficient).toHaveAttribute('aria-valuenow', '2.4');
  await expect.element(page.getByText('2.40')).toBeVisible();
});

it('stays open when the server refuses to let the order go, and closes when it agrees', async () => {
  const { sandbox, goBack } = await open();
  sandbox.next('/api/teacher/DeclineOrder/:id', { refuse: {} });
  await press('Отказаться от заявки');
  await press('Отказаться');
  await expect.element(page.getByText('Произошла ошибка при отказе от заявки')).toBeVisible();
  expect(goBack).not.toHaveBeenCalled();
  await press('Отказаться от заявки');
  await press('Отказаться');
  await expect.poll(() => goBack.mock.calls.length).toBe(1);
});

it('opens at the second try', async () => {
  const sandbox = createSandbox();
  sandbox.next('/api/teacher/orders/:id', { status: 500 });
  await open(sandbox);
  await press('Повторить попытку');
  await expect.element(page.getByText('КОЭФФИЦИЕНТ ЗАЯВКИ')).toBeVisible();
});

it('offers no other try for an order that the server refuses to open', async () => {
  const sandbox = createSandbox();
  sandbox.next('/api/teacher/orders/:id', { refuse: { errorMessage: 'Заявка больше недоступна' } });
  await open(sandbox);
  await expect.element(page.getByText('Заявка больше недоступна')).toBeVisible();
  expect(page.getByRole('button').elements()).toHaveLength(1);
});

it('names a region that the server has no name for as its whole place is named', async () => {
  const sandbox = createSandbox();
  const order = sandbox.world.orders.find(({ id }) => id === 510003);
  if (!order) throw new Error('The sample lacks the order');
  order.params.areaId = 4;
  await open(sandbox);
  await expect.element(page.getByText('Казань и Республика Татарстан')).toBeVisible();
});
