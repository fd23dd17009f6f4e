import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { openScreen } from '../../../../../sandbox/openScreen';
import { BORIS, EGOR } from '../../../../../sandbox/phones';
import EditTeacher from '..';

const button = (name: string) => page.getByRole('button', { name, exact: true });

it('asks for what an address lacks, and for the way from the metro only where pupils come', async () => {
  const { sandbox } = await openScreen(EditTeacher, { as: EGOR, width: 390 });
  await button('Добавить адрес').click();
  await button('Сохранить адрес').click();
  await expect.element(page.getByText('Укажите, проводите ли вы занятия по этому адресу')).toBeVisible();
  await page.getByRole('checkbox', { name: 'Принимаю учеников' }).click();
  await page.getByRole('button', { name: 'Адрес (с номером дома)' }).click();
  const address = page.getByRole('textbox', { name: 'Адрес (с номером дома)' });
  await address.fill('сосновая 100');
  await expect.element(page.getByText('Не найдено ни одного адреса.')).toBeVisible();
  await address.fill('сосновая 1 ');
  await page.getByText('г. Москва, Сосновая ул., д. 1').click();
  await button('Добавить').click();
  await page.getByText('Берёзовая', { exact: true }).click();
  await button('Готово').click();
  await button('Сохранить адрес').click();
  await expect.element(page.getByText('Укажите хотя бы одно расстояние от метро')).toBeVisible();
  await page.getByRole('textbox', { name: 'Берёзовая: минут пешком' }).fill('7');
  await button('Сохранить адрес').click();

  await button('Редактировать: Москва, Сосновая ул., д 1').click();
  await page.getByRole('checkbox', { name: 'Принимаю учеников' }).click();
  await page.getByRole('checkbox', { name: 'Выезжаю' }).click();
  await button('Сохранить адрес').click();
  await expect.element(page.getByText('Условия выезда не указаны')).toBeVisible();
  await page.getByRole('button', { name: 'Условия выезда' }).click();
  await page.getByRole('option', { name: 'в любой район' }).click();
  await button('Сохранить адрес').click();
  await expect.element(page.getByRole('img', { name: 'занятия на выезде' })).toBeVisible();

  const station = { name: 'Берёзовая' };
  await expect
    .poll(() => sandbox.requests('/api/teacher/edit'))
    .toMatchObject([
      { body: { teachingPlaces: [{ isLessonsConducted: true, stationsInRange: [{ ...station, walkTime: 7 }] }] } },
      { body: { teachingPlaces: [{ isDeparting: true, stationsInRange: [{ ...station, walkTime: null }] }] } },
    ]);
});

it('offers a third address only once one of two is gone', async () => {
  await openScreen(EditTeacher, { as: BORIS });
  await expect.element(page.getByText('Вы можете добавить не более двух адресов')).toBeVisible();
  expect(button('Добавить адрес').elements()).toEqual([]);
  await page.getByRole('button', { name: 'Редактировать: Москва, ' }).first().click();
  // As the server words it, not as the list does.
  await expect.element(page.getByText('г. Москва, Сосновая ул., д. 1')).toBeVisible();
  await button('Удалить адрес').click();
  await button('Удалить').click();
  await expect.element(button('Добавить адрес')).toBeVisible();
});
