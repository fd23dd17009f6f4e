import { useState } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { openScreen } from '../../../../sandbox/openScreen';
import { ANNA } from '../../../../sandbox/phones';
import { doublePress } from '../../../../tools/doublePress';
import { setMotion } from '../../../../tools/motion';
import { AppEvents, emit } from '../../../app/events';
import { Text } from '../../../ui';
import BalanceRefillWeb from '.';

const CREATE = 'POST /api/payments/yookassa/create';
const BALANCE = '/api/teacher/balance';

const button = (name: string | RegExp) => page.getByRole('button', { name });
const field = (name: string) => page.getByRole('textbox', { name });

const tokenize = vi.fn();
const opened = vi.fn();

beforeEach(() => {
  tokenize.mockResolvedValue({ status: 'success', data: { response: { paymentToken: 'token' } } });
  // The script's server isn't there: what it would bring is.
  vi.spyOn(document.head, 'append').mockImplementation((script) => {
    if (script instanceof HTMLScriptElement) queueMicrotask(() => script.dispatchEvent(new Event('load')));
  });
  vi.stubGlobal('YooMoneyCheckout', (shopId: string) => ({ tokenize: (card: object) => tokenize(shopId, card) }));
  vi.spyOn(window, 'open').mockImplementation((...given) => {
    opened(...given);
    return null;
  });
});

const Closable = () => {
  const [isOpen, setIsOpen] = useState(true);
  return (
    <>
      {isOpen && <BalanceRefillWeb />}
      <Text onPress={() => setIsOpen(false)}>Закрыть</Text>
    </>
  );
};

const payByCard = async (amount: string) => {
  await field('Сумма платежа').fill(amount);
  await userEvent.keyboard('{Enter}');
  await field('Номер карты').fill('4242424242424242');
  await field('Срок действия').fill('5/30');
  await field('Код CVC').fill('123');
  await button(/^Оплатить/).click();
};

it('pays by card, and leads to the bank’s page and back', async () => {
  await setMotion(true);
  const { sandbox, goBack } = await openScreen(BalanceRefillWeb, { as: ANNA, width: 390 });
  await expect.element(button('Продолжить')).toBeDisabled();
  await payByCard('700,5');
  expect(tokenize).toHaveBeenCalledExactlyOnceWith('1', {
    number: '4242424242424242',
    month: '05',
    year: '30',
    cvc: '123',
  });
  await expect.element(button('Открыть страницу банка')).toBeVisible();
  expect(sandbox.requests(CREATE)).toMatchObject([{ body: { amount: 700.5, paymentMethodType: 'BANK_CARD' } }]);

  await doublePress(button('Открыть страницу банка'));
  await expect.element(button('Проверить оплату')).toBeVisible();
  expect(opened).toHaveBeenCalledOnce();
  const [address] = opened.mock.calls[0] ?? [];
  await sandbox.fetch(new Request(`${address}&decision=pay`));
  window.dispatchEvent(new Event('focus'));
  await expect.element(page.getByText('Платеж успешно принят')).toBeVisible();

  await button('Назад').click();
  expect(goBack).toHaveBeenCalledOnce();
  await vi.waitFor(() => expect(sandbox.requests(BALANCE)).toHaveLength(1));
});

it('keeps the card when its fields are wrong, and the amount when another one is wanted', async () => {
  const params = [
    { code: 'invalid_number', message: 'Неверный номер карты' },
    { code: 'invalid_expiry_year', message: 'Неверный год' },
  ];
  tokenize.mockResolvedValue({ status: 'error', error: { params } });
  const { sandbox } = await openScreen(BalanceRefillWeb, { as: ANNA });
  await payByCard('700');
  await expect.element(field('Номер карты')).toHaveAccessibleDescription('Неверный номер карты');
  await expect.element(field('Срок действия')).toHaveAccessibleDescription('Неверный год');
  await expect.element(field('Код CVC')).toHaveValue('123');
  await button('Изменить сумму').click();
  await expect.element(field('Сумма платежа')).toHaveValue('700');
  expect(sandbox.requests(CREATE)).toEqual([]);
});

it('takes a double press for one, on the way to the card and on the way back', async () => {
  await setMotion(true);
  await openScreen(BalanceRefillWeb, { as: ANNA, width: 390 });
  await field('Сумма платежа').fill('700');
  await doublePress(button('Продолжить'));
  await expect.element(field('Номер карты')).toBeVisible();
  await doublePress(button('Изменить сумму'));
  await expect.element(field('Сумма платежа')).toHaveValue('700');
  await expect.element(button('Продолжить')).toBeEnabled();
});

it('has the balance read when it closes in the middle of a payment, and when the person comes back from the bank', async () => {
  const { sandbox } = await openScreen(Closable, { as: ANNA });
  await payByCard('700');
  await expect.element(button('Открыть страницу банка')).toBeVisible();
  expect(sandbox.requests(BALANCE)).toEqual([]);
  await button('Закрыть').click();
  await vi.waitFor(() => expect(sandbox.requests(BALANCE)).toHaveLength(2));
  expect(sandbox.requests('/api/payments/yookassa/getPayment')).toEqual([]);
  for (const reads of [3, 4]) {
    emit(AppEvents.FOREGROUND_STATE);
    await vi.waitFor(() => expect(sandbox.requests(BALANCE)).toHaveLength(reads));
  }
});
