import { expect, it } from 'vitest';
import { byId } from '../sandbox/find';
import { LessonPlace } from '../src/enums';
import { sandbox, startCabinet } from './setup/cabinet';
import { numbersOn, ordersOn } from './setup/orders';
import { BORIS, signInByCode } from './setup/signIn';

const { open } = startCabinet();

it('finds an order, asks for one, takes another and reports on it', { timeout: 180_000 }, async () => {
  const page = await open();
  const press = (name: string) => page.getByRole('button', { name }).first().click();
  const order = (id: number) => ordersOn(page).filter({ hasText: `№ ${id}` });
  await signInByCode(page, BORIS);
  await ordersOn(page).first().waitFor();

  await press('Фильтр заявок');
  await page.getByRole('switch', { name: 'Фильтр выключен' }).click();
  await press('Убрать: Английский язык');
  await page.getByRole('checkbox', { name: 'у ученика' }).click();
  await page.getByRole('checkbox', { name: 'у репетитора' }).click();
  await page.getByRole('button', { name: 'Убрать: Английский язык' }).waitFor({ state: 'detached' });
  await press('Применить фильтр');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await ordersOn(page).first().waitFor();
  expect(sandbox.requests('/api/teacher/searchOrders').at(-1)?.body).toMatchObject({
    filterEnabled: true,
    lessonPlace: LessonPlace.REMOTE,
  });
  expect(await ordersOn(page).filter({ hasText: 'Английский язык' }).count()).toBe(0);

  const [asked = 0, taken = 0] = await numbersOn(page);
  byId(sandbox.world.orders, asked).enableAutoAssign = false;
  byId(sandbox.world.orders, taken).enableAutoAssign = true;

  await order(asked).click();
  await page.getByRole('textbox', { name: 'Комментарий' }).fill('Готовлю к олимпиадам');
  await press('Отправить запрос');
  await page.getByText('Отлично!').waitFor();
  await press('Назад');
  await order(asked).waitFor({ state: 'detached' });

  await order(taken).click();
  await press('Принять заявку');
  const { phone } = byId(sandbox.world.orders, taken).params;
  await page.getByRole('link', { name: phone }).waitFor();
  await press('Назад');
  await order(taken).waitFor({ state: 'detached' });

  await page.getByRole('tab', { name: 'Запросы' }).click();
  await order(asked).filter({ hasText: 'Готовлю к олимпиадам' }).click();
  await press('Отменить запрос');
  await press('Да');
  await order(asked).waitFor({ state: 'detached' });

  await page.getByRole('tab', { name: 'Ваши заявки' }).click();
  await order(taken).click();
  await press('Отправить отчет');
  await page.getByText('По этой заявке еще нет отчетов').waitFor();
  await press('Создать новый отчет');
  await press('Клиент отказался');
  await page.getByRole('textbox', { name: 'Причина' }).fill('Передумал');
  await press('Отправить отчет');
  await page.getByText('Супер!').waitFor();
  await page.getByRole('dialog').getByRole('button', { name: 'Назад' }).click();
  await page.getByText('Причина: Передумал').waitFor();

  // The server remembers the filter, and that the order is free again.
  await page.goto('/teacher/neworders');
  await order(asked).waitFor();
  expect(await order(taken).count()).toBe(0);
  await page.getByRole('button', { name: 'Фильтр заявок' }).click();
  await page.getByRole('switch', { name: 'Фильтр включен' }).waitFor();
});
