import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { openScreen } from '../../../../../sandbox/openScreen';
import { BORIS } from '../../../../../sandbox/phones';
import EditTeacher from '..';

const button = (name: string) => page.getByRole('button', { name, exact: true });

it('offers a third address only once one of two is gone', async () => {
  await openScreen(EditTeacher, { as: BORIS });
  await expect.element(page.getByText('Вы можете добавить не более двух адресов')).toBeVisible();
  expect(button('Добавить адрес').elements()).toEqual([]);
  await page.getByRole('button', { name: 'Редактировать: Москва, ' }).first().click();
  await button('Удалить адрес').click();
  await button('Удалить').click();
  await expect.element(button('Добавить адрес')).toBeVisible();
});
