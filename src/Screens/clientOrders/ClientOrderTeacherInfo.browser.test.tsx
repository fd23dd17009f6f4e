import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { createSandbox } from '../../../sandbox';
import { openScreen } from '../../../sandbox/openScreen';
import { DARIA } from '../../../sandbox/phones';
import ClientOrderCatalogTeacherInfo from './ClientOrderCatalogTeacherInfo';
import ClientOrderTeachersTeacherInfo from './ClientOrderTeachersTeacherInfo';

const open = (Screen: typeof ClientOrderCatalogTeacherInfo, id: number, sandbox = createSandbox()) =>
  openScreen(Screen, { as: DARIA, width: 390, params: { id: String(id), orderId: '540001' }, sandbox });

const button = (name: string) => page.getByRole('button', { name, exact: true });

it('chooses a teacher whose profile was opened by its address, without the order', async () => {
  const { sandbox } = await open(ClientOrderCatalogTeacherInfo, 3);
  await button('Выбрать').click();
  await expect.element(button('Ждем ответ')).toBeVisible();
  expect(sandbox.requests('/api/client/addTeacherToPreferred')[0]?.query).toContain('orderId=540001');
  expect(sandbox.requests('/api/client/order')).toEqual([]);
});

it('exchanges contacts with who has responded, and takes no further deed after his removal', async () => {
  await open(ClientOrderTeachersTeacherInfo, 101);
  await button('Обменяться контактами').click();
  await expect.element(page.getByRole('link', { name: '+7' })).toBeVisible();
  await button('Удалить репетитора').click();
  await button('Удалить').click();
  await expect.element(button('Удалить репетитора')).not.toBeInTheDocument();
  await expect.element(page.getByRole('heading', { name: 'Предметы' })).toBeInTheDocument();
});

it('offers another try after a failure', async () => {
  const sandbox = createSandbox();
  sandbox.next('/api/teachers/full/:id', { status: 500 });
  await open(ClientOrderCatalogTeacherInfo, 3, sandbox);
  await expect.element(page.getByRole('alert')).toHaveTextContent('Анкета репетитора недоступна');
  await button('Повторить попытку').click();
  await expect.element(button('Выбрать')).toBeVisible();
});
