/*
 * Drives the order wizard in a browser from the choice of subject to the question about the phone
 * number. The steps depend on one another: each answer must be given on the screen that the
 * previous ones have led to, so a change in the wizard's questions or captions has to be repeated
 * here.
 */
import type { Page } from 'playwright';

/** A student answers the questions of the order wizard, all but the last: his phone number. */
export const answerQuestions = async (page: Page) => {
  // The whole name has to match, so a button whose caption merely contains the word isn't taken.
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  // A part of the name is enough here and case is ignored, but the click fails if several radio
  // buttons match.
  const pick = (name: string) => page.getByRole('radio', { name }).click();
  const check = (name: string) => page.getByRole('checkbox', { name }).click();
  const goOn = () => press('Продолжить');

  await press('Математика');
  await pick('студент');
  await press('Москва: технический университет № 1');
  await pick('2 курс');
  await page.getByPlaceholder('укажите имя').fill('Полина');
  await pick('да');
  await goOn();
  await press('алгебра');
  await goOn();
  await press('ЕГЭ');
  await goOn();
  await pick('Несколько месяцев');
  await pick('Больше 10 занятий');
  await check('У репетитора');
  await goOn();
  // Lessons online are offered.
  await pick('Да');
  await goOn();
  await page.getByRole('textbox', { name: 'Метро или населенный пункт области' }).fill('площадь');
  // The first suggestion is taken, whichever it is.
  await page.getByRole('listitem').getByRole('button').first().click();
  await pick('До 30 минут');
  await pick('Не важен');
  await check('Суббота');
  await goOn();
  await check('от 1000 до 1500 рублей');
  await goOn();
  // Waits for the last question without answering it, so the caller finds the page ready there.
  await page.getByRole('textbox', { name: 'Ваш номер телефона' }).waitFor();
};
