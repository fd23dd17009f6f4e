import type { Page } from 'playwright';

export { BORIS, DARIA, EGOR, OLGA, ZHANNA } from '../../sandbox/phones';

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

/** What a beginner's profile lacks is told before anything else, each time that he comes to his cabinet. */
export const profileStatusOn = (page: Page) => page.getByRole('dialog', { name: 'Состояние анкеты' });

export const signInAsBeginner = async (page: Page, phone: string) => {
  await askForCode(page, phone);
  await enterCode(page, '1234');
  await profileStatusOn(page).getByRole('button', { name: 'Закрыть' }).click();
};
