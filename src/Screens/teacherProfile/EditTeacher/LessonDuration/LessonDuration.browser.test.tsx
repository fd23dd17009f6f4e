/*
 * Walks through the duration buttons and the region picker in a browser and compares the bodies
 * sent to the sandbox. The requests pile up over the test, so the order of the steps matters.
 */
import { expect, it } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { openScreen } from '../../../../../sandbox/openScreen';
import { BORIS } from '../../../../../sandbox/phones';
import EditTeacher from '..';

const button = (name: string) => page.getByRole('button', { name, exact: true });

it('asks before another duration empties the prices, or another region the addresses', async () => {
  const { sandbox } = await openScreen(EditTeacher, { as: BORIS });
  // Read anew at each call, which lets the polls below wait for a request that is still on its
  // way.
  const sent = () => sandbox.requests('/api/teacher/edit').map(({ body }) => body);
  await button('90 минут').click();
  await button('Отмена').click();
  await button('Указать другую').click();
  const minutes = page.getByRole('textbox', { name: 'Продолжительность одного занятия' });
  await minutes.fill('29');
  await userEvent.keyboard('{Enter}');
  await expect.element(page.getByRole('alert')).toHaveTextContent('Значение должно быть больше либо равно 30');
  // Neither the cancelled 90 nor the refused 29 has sent anything.
  expect(sent()).toEqual([]);

  await minutes.fill('31');
  await button('Сохранить').click();
  await button('Продолжить').click();
  await expect.element(button('Другая: 31 минута')).toHaveAttribute('aria-pressed', 'true');
  // Confirming 31 resets all three prices in each of the five subjects.
  const prices = { price: 0, priceExternal: 0, priceRemote: 0 };
  await expect
    .poll(sent)
    .toMatchObject([{ lessonDuration: 31, teachingSubjects: Array.from({ length: 5 }, () => prices) }]);

  await page.getByRole('button', { name: /^Москва/ }).click();
  await page.getByRole('button', { name: 'Казань' }).click();
  await button('Продолжить').click();
  // The lists must be equally long, so this also proves that the region took one request; the
  // empty object stands for the duration's, checked above.
  await expect.poll(sent).toMatchObject([{}, { area: { cityName: 'Казань' }, teachingPlaces: [] }]);
});
