import type { Page } from 'playwright';
import { expect, it } from 'vitest';
import { NARROW, sandbox, startCabinet, WIDE } from './setup/cabinet';
import { numbersOn, openTakenOrders, ordersOn, scrollThroughOrders } from './setup/orders';
import { askForCode, BORIS, EGOR, enterCode, profileStatusOn, signInAsBeginner, signInByCode } from './setup/signIn';

const { open } = startCabinet();

const pupilOn = (page: Page) => page.getByRole('link', { name: 'Номер телефона' });

it('signs in by a code and reads through all orders', async () => {
  const page = await open();
  await askForCode(page, '+79000000035');
  await page.getByText('Попробуйте получить код по звонку').waitFor();
  await askForCode(page, '+79000000022');
  await page.getByText('У нас есть подозрение, что вы робот').waitFor();
  await askForCode(page, BORIS);
  await enterCode(page, '0000');
  await page.getByText('Неизвестная ошибка').waitFor();
  const idsReply = page.waitForResponse('**/api/teacher/myOrderIds');
  await enterCode(page, '1234');
  await openTakenOrders(page);

  const ids: number[] = await (await idsReply).json();
  expect(await scrollThroughOrders(page, ids.length)).toEqual(ids);

  const last = page.getByRole('button', { name: `№ ${ids.at(-1)}` });
  await last.click();
  await page.getByRole('heading', { name: `Заявка № ${ids.at(-1)}` }).waitFor();
  await pupilOn(page).waitFor();
  await page.getByRole('button', { name: 'Назад' }).click();
  await last.click();
  await pupilOn(page).waitFor();
});

it.each([
  ['the drawer', NARROW],
  ['the panel', WIDE],
])('is led by a message of %s to its order', async (_place, size) => {
  const page = await open('/', size);
  await signInByCode(page, BORIS);
  await openTakenOrders(page);
  await page.getByRole('button', { name: /^Уведомления/ }).click();
  await page.getByRole('button', { name: 'Заявка передана вам' }).first().click();
  await pupilOn(page).waitFor();
  await page.goBack();
  await ordersOn(page).first().click();
  await pupilOn(page).waitFor();
});

it("goes back and forth by the browser's buttons", async () => {
  const page = await open();
  await signInByCode(page, BORIS);
  await openTakenOrders(page);
  await ordersOn(page).filter({ hasText: 'не оплачена' }).first().click();
  const title = page.getByRole('heading', { name: /^Заявка №/ });
  await pupilOn(page).waitFor();

  // Faster than the order leaves.
  await page.evaluate(() => {
    window.addEventListener('popstate', () => setTimeout(() => window.history.forward(), 50), { once: true });
    window.history.back();
  });
  await page.waitForURL('**/teacher/myorders');
  await page.waitForURL('**/teacher/myorders/*');
  await pupilOn(page).waitFor();

  await page.getByRole('button', { name: 'Оплатить' }).click();
  await title.waitFor({ state: 'detached' });
  await page.goBack();
  await pupilOn(page).waitFor();
  await page.getByRole('button', { name: 'Назад' }).click();
  await title.waitFor({ state: 'detached' });
  await ordersOn(page).first().click();
  await pupilOn(page).waitFor();

  await page.reload();
  await pupilOn(page).waitFor();
  await page.getByRole('button', { name: 'Назад' }).click();
  await title.waitFor({ state: 'detached' });
  await page.goForward();
  await pupilOn(page).waitFor();
});

it('opens links from outside', async () => {
  const page = await open('/teacher/myorders/1');
  await askForCode(page, BORIS);
  await enterCode(page, '1234');
  await page.getByText('У вас нет заявки с номером 1').waitFor();
  await page.getByRole('button', { name: 'Назад' }).first().click();
  await page.getByText('Статус заявки').first().waitFor();
  const [number] = await numbersOn(page);

  await page.goto(`/teacher/myorders/${number}`);
  await page.getByRole('heading', { name: `Заявка № ${number}` }).waitFor();
  await pupilOn(page).waitFor();
  await page.getByRole('button', { name: 'Назад' }).click();
  await ordersOn(page).first().waitFor();

  await page.goto('/no/such/page');
  await page.getByRole('button', { name: 'На главную' }).click();
  await ordersOn(page).first().waitFor();

  // Whoever comes next didn't ask for what his forerunner had open.
  sandbox.endToken(BORIS);
  await page.goto(`/teacher/myorders/${number}`);
  await signInAsBeginner(page, EGOR);
  await page.getByRole('tab', { name: 'Новые заявки' }).waitFor();

  await page.getByRole('button', { name: 'Меню' }).click();
  await page.getByRole('button', { name: 'Выход' }).click();
  await page.getByRole('textbox', { name: 'Номер телефона' }).waitFor();
  await page.goto('/no/such/page');
  await page.getByRole('button', { name: 'На главную' }).click();
  await page.getByRole('textbox', { name: 'Номер телефона' }).waitFor();
});

it.each([
  ['the drawer', NARROW],
  ['the header', WIDE],
])('changes to the other cabinet in %s', async (_place, size) => {
  const page = await open('/', size);
  const press = async (name: string) => {
    if (size === NARROW) await page.getByRole('button', { name: 'Меню' }).click();
    await page.getByRole('button', { name }).click();
  };
  await signInAsBeginner(page, EGOR);
  await press('В кабинет ученика');
  await page.getByText('У вас пока нет заявок').waitFor();
  await page.reload();
  await page.getByText('У вас пока нет заявок').waitFor();
  await press('В кабинет репетитора');
  await profileStatusOn(page).getByRole('button', { name: 'Закрыть' }).click();
  await openTakenOrders(page);
  await page.getByText('Вы еще не получили заявки').waitFor();
});
