import type { Page } from 'playwright';

/** The sandbox's people whom the journeys need, by their phone numbers. */
export const BORIS = '+79000000002';
export const DARIA = '+79000000005';
/** Both a teacher and a client, without any orders yet. */
export const EGOR = '+79000000006';

export const askForCode = async (page: Page, phone: string) => {
  await page.getByRole('textbox', { name: 'Номер телефона' }).fill(phone);
  await page.getByRole('button', { name: 'Получить код в SMS' }).click();
};

export const enterCode = (page: Page, code: string) =>
  page.getByRole('textbox', { name: 'Код подтверждения' }).pressSequentially(code);

export const signInByCode = async (page: Page, phone: string) => {
  await askForCode(page, phone);
  await enterCode(page, '1234');
  await page.getByRole('button', { name: /^Уведомления/ }).waitFor();
};
