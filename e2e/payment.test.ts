import { expect, it } from 'vitest';
import { startCabinet, WIDE } from './setup/cabinet';
import { BORIS, signInByCode } from './setup/signIn';

const { open, sandbox } = startCabinet();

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
