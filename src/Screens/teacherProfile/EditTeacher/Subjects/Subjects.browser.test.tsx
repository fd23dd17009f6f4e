/*
 * Adds a subject on a narrow screen, starting with a failed load, then opens it again and swaps it
 * for another. It follows the form from retry through refusal to a saved request. The sandbox is
 * made before the screen opens, so that the failure is in place when the lists are asked for.
 */
import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { createSandbox } from '../../../../../sandbox';
import { openScreen } from '../../../../../sandbox/openScreen';
import { EGOR } from '../../../../../sandbox/phones';
import EditTeacher from '..';

/**
 * Exact, because "Математика" is also part of "Редактировать: Математика".
 */
const button = (name: string) => page.getByRole('button', { name, exact: true });
const box = (name: string) => page.getByRole('checkbox', { name, exact: true });
const price = (name: string) => page.getByRole('textbox', { name });

it('asks for what a subject needs, and leads to the first that is missing', async () => {
  const sandbox = createSandbox();
  sandbox.next('/api/knowledgeLevels', { status: 500 });
  await openScreen(EditTeacher, { as: EGOR, width: 390, sandbox });
  // Turns lessons at the teacher's own place off, which makes that price read-only further down.
  await page.getByRole('switch', { name: 'занимаюсь у себя' }).click();
  await button('Добавить предмет').click();
  await button('Повторить попытку').click();
  await button('выберите предмет').click();
  await button('Математика').click();

  await button('Сохранить предмет').click();
  // Being in the document isn't enough: the form must have scrolled up to the first mistake.
  await expect.element(page.getByText('Раздел является обязательным к заполнению')).toBeInViewport();
  await box('алгебра').click();
  await box('5 класс').click();
  await expect.element(price('у себя')).toHaveAttribute('readonly');
  await price('онлайн').fill('900');
  await button('Сохранить предмет').click();
  await expect.element(page.getByText('от 900 руб. / 45 мин')).toBeVisible();
  // The last request is taken, as earlier steps may have sent their own. The new subject goes
  // second, after the existing one, with the id -1.
  expect(sandbox.requests('/api/teacher/edit').at(-1)?.body).toMatchObject({
    teachingSubjects: [
      {},
      { id: -1, subject: { name: 'Математика' }, divisions: [{ name: 'алгебра' }], priceRemote: 900 },
    ],
  });

  await button('Редактировать: Математика').click();
  await expect.element(button('Удалить предмет')).toBeVisible();
  // Another subject in place of the stored one turns the edit into an addition: the title changes,
  // the ticked class is cleared and there is nothing to delete.
  await button('Математика').click();
  await button('Химия').click();
  await expect.element(page.getByRole('heading', { name: 'Добавить предмет' })).toBeVisible();
  await expect.element(box('5 класс')).not.toBeChecked();
  expect(button('Удалить предмет').elements()).toEqual([]);
});
