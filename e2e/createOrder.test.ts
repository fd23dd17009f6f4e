import { expect, it } from 'vitest';
import { startCabinet } from './setup/cabinet';
import { ordersOn } from './setup/orders';
import { BORIS, enterCode, signInByCode } from './setup/signIn';

const { open, sandbox } = startCabinet();

it("makes a guest's answers an order that teachers see", { timeout: 180_000 }, async () => {
  const page = await open('/createorder/quiz');
  const question = (name: string) => page.getByRole('heading', { name }).waitFor();
  const press = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).first().click();
  const pick = (name: string) => page.getByRole('radio', { name }).click();
  const check = (name: string) => page.getByRole('checkbox', { name }).click();

  await press('Математика');
  await pick('11 класс');
  await question('Как Вас зовут?');
  await page.getByPlaceholder('укажите имя').fill('Полина');
  await pick('нет');
  await press('Продолжить');
  await press('алгебра');
  await press('Продолжить');
  await press('ЕГЭ');
  await press('Продолжить');
  await pick('Несколько месяцев');
  await pick('Больше 10 занятий');

  await question('Где будете заниматься?');
  await press(/^Репетиторы\s*\d+$/);
  await press('Выбрать');
  await press('Показать полную анкету');
  await page.getByRole('heading', { name: 'О репетиторе' }).waitFor();
  await page.getByRole('button', { name: 'Удалить' }).last().waitFor();
  await page.goBack();
  await press(/^Заявка/);

  await check('У репетитора');
  await press('Продолжить');
  await pick('Да');
  await press('Продолжить');
  await page.getByRole('textbox', { name: 'Метро или населенный пункт области' }).fill('площадь');
  await page.getByRole('listitem').getByRole('button').first().click();
  await pick('До 30 минут');
  await pick('Не важен');
  await check('Суббота');
  await press('Продолжить');
  await check('от 1000 до 1500 рублей');
  await press('Продолжить');
  await page.getByRole('textbox', { name: 'Ваш номер телефона' }).fill('9161112240');
  await press('Готово!');
  await enterCode(page, '1234');
  await page.getByText('успешно опубликована').waitFor();
  await press('В личный кабинет');

  const order = sandbox.world.orders.at(-1);
  expect(order?.params).toMatchObject({ contactName: 'Полина', minPrice: 1000, maxPrice: 1500 });
  expect(order?.params.teacherIds).toHaveLength(1);
  const number = `№ ${order?.id}`;
  await page.getByRole('heading', { name: number }).waitFor();
  await page.goBack();
  await ordersOn(page).filter({ hasText: number }).waitFor();

  const teachersPage = await open();
  await signInByCode(teachersPage, BORIS);
  await ordersOn(teachersPage).filter({ hasText: number }).waitFor();
});
