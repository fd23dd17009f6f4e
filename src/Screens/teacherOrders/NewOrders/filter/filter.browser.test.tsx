import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { createSandbox } from '../../../../../sandbox';
import { openScreen } from '../../../../../sandbox/openScreen';
import { BORIS } from '../../../../../sandbox/phones';
import NewOrders from '..';

const press = (name: string) => page.getByRole('button', { name, exact: true }).click();

const openFilter = async () => {
  const sandbox = createSandbox();
  const filter = sandbox.world.ordersFilters.get(2);
  if (filter) filter.filterEnabled = true;
  await openScreen(NewOrders, { as: BORIS, width: 390, sandbox });
  await press('Фильтр заявок');
  return sandbox;
};

it('drops with its closing what was not applied, also a subject that is just leaving', async () => {
  await openFilter();
  await page.getByRole('switch', { name: 'Скрывать заявки' }).click();
  await press('Убрать: Математика');
  await press('Закрыть');
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  // Longer than a removal takes.
  await new Promise((resolve) => setTimeout(resolve, 400));
  await press('Фильтр заявок');
  await expect.element(page.getByText('выбрано 5')).toBeVisible();
  await expect.element(page.getByRole('switch', { name: 'Скрывать заявки' })).not.toBeChecked();
  await expect.element(page.getByRole('button', { name: 'Применить фильтр' })).not.toBeInTheDocument();
});

it('takes no key while it is off', async () => {
  await openFilter();
  const hideUnsuitable = page.getByRole('switch', { name: 'Скрывать заявки', includeHidden: true });
  const focus = () => (hideUnsuitable.element() as HTMLElement).focus();
  focus();
  await expect.element(hideUnsuitable).toHaveFocus();
  await page.getByRole('switch', { name: 'Фильтр включен' }).click();
  await expect.element(page.getByText('Фильтр выключен')).toBeVisible();
  focus();
  await expect.element(hideUnsuitable).not.toHaveFocus();
});

it('searches by what was chosen within a subject and around a district', async () => {
  const sandbox = await openFilter();
  await page.getByRole('dialog').getByText('Математика').click();
  await press('Разделы');
  await page.getByRole('checkbox', { name: 'алгебра' }).click();
  await press('Готово');
  await expect.element(page.getByRole('dialog').getByText('алгебра')).toBeVisible();
  await press('Добавить район');
  const search = page.getByRole('textbox', { name: 'поиск района' });
  await search.fill('плошадь');
  await expect.element(page.getByText(/Не найдено ни одного района/)).toBeVisible();
  await search.fill('площадь');
  await press('Берёзовая площадь');
  await page.getByRole('switch', { name: 'Показывать заявки из ближайших районов' }).click();
  await press('Готово');
  await expect.element(page.getByText('и ближайшие районы')).toBeVisible();
  await press('Применить фильтр');

  await expect.poll(() => sandbox.requests('/api/teacher/searchOrders')).toHaveLength(2);
  const { body } = sandbox.requests('/api/teacher/searchOrders')[1] ?? {};
  expect(body).toMatchObject({ districts: [{ includeNeighbourhood: true }] });
  expect(body).toHaveProperty('searchingSubjects[0].divisionIds', [101]);
});
