import { expect, it } from 'vitest';
import { sandbox, startCabinet, WIDE } from './setup/cabinet';
import { BORIS, signInByCode } from './setup/signIn';

const { open } = startCabinet();

const PUPIL = 200;

it('follows a payment from the link to the list of the teacher', { timeout: 180_000 }, async () => {
  const page = await open('/', WIDE);
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  const press = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();

  await signInByCode(page, BORIS);
  const income = sandbox.world.incomingPayments.length;
  await page.goto(`/teacher/pupil/${PUPIL}`);
  await page
    .getByRole('button', { name: /Не оплачено/ })
    .first()
    .click();
  await press('Создать ссылку на оплату');
  await press('Добавить занятия');
  const unpaid = page.getByRole('dialog', { name: 'Неоплаченные занятия' });
  await unpaid.getByRole('checkbox', { checked: false }).first().click();
  await press('Выбрать 2 занятия');
  await page.getByText('К оплате (2 занятия)').waitFor();
  await press('Скопировать ссылку');
  await page.getByRole('button', { name: 'Скопировано' }).waitFor();

  const link = await page.evaluate(() => navigator.clipboard.readText());
  const client = await open(link, WIDE);
  await client.getByText('Платеж принят').waitFor();
  expect(sandbox.world.incomingPayments).toHaveLength(income + 1);
  const { outcomeAmount } = sandbox.world.incomingPayments.at(-1) ?? {};

  await page.goto('/teacher/funds/payments');
  const newest = page.getByRole('button', { name: /поступление/ }).first();
  await newest.getByText(`+${outcomeAmount}₽`).waitFor();
  await newest.getByText('оплата 2 занятий').waitFor();
});

it('puts a refill by card on the balance', { timeout: 180_000 }, async () => {
  const page = await open('/', WIDE);
  const press = (name: string | RegExp) => page.getByRole('button', { name }).click();
  const fill = (name: string, text: string) => page.getByRole('textbox', { name }).fill(text);
  const operations = sandbox.world.balanceOperations.length;

  await signInByCode(page, BORIS);
  await page.goto('/teacher/funds/balance');
  await press('Пополнить баланс');
  await fill('Сумма платежа', '1234,5');
  await press('Продолжить');
  await fill('Номер карты', '4242 4242 4242 4242');
  await fill('Срок действия', '12/30');
  await fill('Код CVC', '123');
  await press(/^Оплатить/);

  const opened = page.context().waitForEvent('page');
  await press('Открыть страницу банка');
  const bank = await opened;
  await bank.getByRole('button', { name: 'Оплатить' }).click();
  await bank.getByText('Ответ принят').waitFor();
  await press('Проверить оплату');
  await page.getByText('Платеж успешно принят').waitFor();
  expect(sandbox.world.balanceOperations).toHaveLength(operations + 1);

  await press('Назад');
  await page.getByText('1234.5 ₽', { exact: true }).waitFor();
});
