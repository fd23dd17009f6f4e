import { expect, it } from 'vitest';
import { handOverToken } from '../tools/builtPage';
import { sandbox, startCabinet, WIDE } from './setup/cabinet';
import { ordersOn, scrollThroughOrders } from './setup/orders';
import { askForCode, BORIS, DARIA, enterCode, signInByCode, ZHANNA } from './setup/signIn';

const { open } = startCabinet();

it('signs in by a password, through a lost connection', async () => {
  const page = await open();
  await page.getByRole('button', { name: 'Войти с логином и паролем' }).click();
  const login = page.getByRole('textbox', { name: 'Логин' });
  const password = page.getByRole('textbox', { name: 'Пароль' });
  await login.fill(DARIA);
  await password.fill('чужой');
  await password.press('Enter');
  await page.getByText('Неверный логин или пароль').waitFor();

  await password.fill('sandbox');
  await page.context().setOffline(true);
  await page.getByText('Нет подключения к интернету').waitFor();
  await page.keyboard.type('2');
  await page.context().setOffline(false);
  await page.getByText('Нет подключения к интернету').waitFor({ state: 'detached' });
  await page.keyboard.type('1');
  const idsReply = page.waitForResponse('**/api/client/orders/ids');
  await page.keyboard.press('Enter');

  const ids: number[] = await (await idsReply).json();
  expect(await scrollThroughOrders(page, ids.length)).toEqual(ids);
});

it("shows the service's name until it stands, and no longer", async () => {
  sandbox.next('/api/regDevice', { delay: 1500 });
  const page = await open();
  const name = page.locator('#start');
  await name.waitFor();
  await page.getByRole('textbox', { name: 'Номер телефона' }).waitFor();
  expect(await name.count()).toBe(0);
});

it('leaves the cabinet to somebody else', async () => {
  const page = await open('/', WIDE);
  await signInByCode(page, DARIA);
  await page.getByText('Дарья').waitFor();
  await page.getByRole('button', { name: 'Выход' }).click();
  await signInByCode(page, BORIS);
  await page.getByText('Борис').waitFor();
  await page.getByText('Ваши заявки').waitFor();
  expect(await page.getByText('Дарья').count()).toBe(0);
});

it('signs in again when the server no longer knows him', async () => {
  const page = await open();
  await signInByCode(page, DARIA);
  sandbox.endToken(DARIA);
  await page.reload();
  await signInByCode(page, DARIA);
});

it('tells who has no cabinet so, and lets him out', async () => {
  const page = await open();
  await askForCode(page, ZHANNA);
  await enterCode(page, '1234');
  await page.getByRole('heading', { name: 'У этой учётной записи нет личного кабинета' }).waitFor();
  await page.getByRole('button', { name: 'Выход' }).click();
  await page.getByRole('textbox', { name: 'Номер телефона' }).waitFor();
});

it('keeps the address for whom the site sends while his record cannot be loaded', async () => {
  const page = await open('/loginwithshortcode');
  await handOverToken(page.context(), page.url(), sandbox, 5);
  sandbox.always('/api/userInfo', { status: 500 });
  await page.goto('/client/orders');
  await page.getByText('Не удалось загрузить ваши данные').waitFor();
  sandbox.always('/api/userInfo', {});
  await page.getByRole('button', { name: 'Повторить попытку' }).click();
  await ordersOn(page).first().waitFor();
  expect(new URL(page.url()).pathname).toBe('/client/orders');
});
