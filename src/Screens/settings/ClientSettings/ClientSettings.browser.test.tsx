/*
 * Drives the settings of a signed-in client in a browser at a phone's width, against a sandbox
 * that answers the requests. Each test opens the screen anew, so the changes of one are not
 * carried into the next by the tests themselves. The e-mail and phone tests go on to what is kept
 * after the dialog closes, and the password rows compare the messages alone.
 */
import { expect, it } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { findPerson } from '../../../../sandbox/connectAs';
import { openScreen } from '../../../../sandbox/openScreen';
import { DARIA } from '../../../../sandbox/phones';
import { localStorage } from '../../../app/storage';
import ClientSettings from '.';

const open = () => openScreen(ClientSettings, { as: DARIA, width: 390 });

const button = (name: string) => page.getByRole('button', { name });
const field = (name: string) => page.getByRole('textbox', { name, exact: true });
/**
 * A password input has no textbox role, hence the label. Without `exact`, 'Новый пароль' would
 * also match 'Новый пароль еще раз'.
 */
const password = (name: string) => page.getByLabelText(name, { exact: true });

it('changes the e-mail', async () => {
  const { sandbox } = await open();
  await button('E-mail').click();
  await field('E-mail').fill('daria@example');
  await button('Сохранить').click();
  await expect.element(page.getByRole('alert')).toHaveTextContent('E-mail указан некорректно');
  // This address is well formed but refused. The dialog must stay open after it, since the next
  // one is filled in without a new press on the button.
  await field('E-mail').fill('person2@example.com');
  await button('Сохранить').click();
  await expect.element(page.getByText('При изменении e-mail произошла ошибка')).toBeVisible();
  await field('E-mail').fill('daria@example.com');
  await button('Сохранить').click();
  const result = 'E-mail успешно изменен. На адрес daria@example.com отправлена ссылка для подтверждения.';
  await expect.element(page.getByText(result)).toBeVisible();
  await button('Закрыть').last().click();
  await expect.element(button('E-mail')).toHaveTextContent('daria@example.com');
  expect(findPerson(sandbox, DARIA).email).toBe('daria@example.com');
  await button('E-mail').click();
  await expect.element(field('E-mail')).toHaveValue('daria@example.com');
});

it('changes the phone number', async () => {
  await open();
  await button('Номер телефона').click();
  await field('Номер телефона').fill('9000000044');
  await button('Получить код в SMS').click();
  await expect.element(field('Код подтверждения')).toHaveFocus();
  // The keys go to whatever has the focus, so the check above must pass first. No button follows:
  // the fourth digit has to send the code.
  await userEvent.keyboard('1234');
  await expect.element(page.getByText('Номер телефона успешно изменен')).toBeVisible();
  await button('Закрыть').last().click();
  await expect.element(button('Номер телефона')).toHaveTextContent('+79000000044');
  // New orders are sent with the number of this record.
  expect(await localStorage.get('userInfo')).toMatchObject({ phoneNumber: '+79000000044' });
});

// The rows also fix which message wins: 'мой пароль' differs from 'другой' as well, yet the space
// is reported.
it.each([
  [' ', '', '', 'Укажите текущий пароль'],
  ['sandbox1', 'мой пароль', 'другой', 'Пароль не должен содержать пробелы'],
  ['sandbox1', '', 'другой', 'Придумайте новый пароль'],
  ['sandbox1', 'новый', 'другой', 'Пароли должны совпадать'],
  ['чужой', 'новый', 'новый', 'Неверный текущий пароль'],
  ['sandbox1', 'новый', 'новый', 'Пароль успешно изменен'],
])('says about the passwords "%s", "%s" and "%s": %s', async (old, next, again, message) => {
  await open();
  await button('Пароль').click();
  await password('Текущий пароль').fill(old);
  await password('Новый пароль').fill(next);
  await password('Новый пароль еще раз').fill(again);
  await button('Сохранить').click();
  await expect.element(page.getByText(message).first()).toBeVisible();
});
