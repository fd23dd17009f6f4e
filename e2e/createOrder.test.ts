import { expect, it } from 'vitest';
import { answerQuestions } from '../tools/answerQuestions';
import { sandbox, startCabinet } from './setup/cabinet';
import { ordersOn } from './setup/orders';
import { BORIS, enterCode, signInByCode } from './setup/signIn';

const { open } = startCabinet();

it("makes a guest's answers an order that teachers see", { timeout: 180_000 }, async () => {
  const page = await open('/createorder/quiz');
  const press = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).first().click();
  await answerQuestions(page);

  await press(/^Репетиторы\s*\d+$/);
  await press('Выбрать');
  await press('Показать полную анкету');
  await page.getByRole('heading', { name: 'О репетиторе' }).waitFor();
  await page.goBack();
  await press(/^Заявка/);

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

  // Another search, which is left and come back to.
  await press('Новый поиск репетитора');
  await press('Физика');
  await page.getByText('Кто будет заниматься?').waitFor();
  await page.goBack();
  await press('Новый поиск репетитора');
  await press('Начать заново');
  await page.getByText('Какой предмет Вас интересует?').waitFor();

  const teachersPage = await open();
  await signInByCode(teachersPage, BORIS);
  await ordersOn(teachersPage).filter({ hasText: number }).waitFor();
});
