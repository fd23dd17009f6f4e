import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { openScreen } from '../../../../../sandbox/openScreen';
import { EGOR } from '../../../../../sandbox/phones';
import EditTeacher from '..';

const button = (name: string) => page.getByRole('button', { name });
const type = async (field: string, text: string) => {
  await button(field).click();
  const panel = page.getByRole('dialog', { name: field });
  await panel.getByRole('textbox').fill(text);
  await panel.getByRole('button', { name: text, exact: true }).click();
};

it('takes an education that no list knows, and asks before it deletes one', async () => {
  const { sandbox } = await openScreen(EditTeacher, { as: EGOR, width: 390 });
  await expect.element(page.getByText('Укажите образование.')).toBeVisible();
  await button('Добавить образование').click();
  await type('Город (в котором вы учились)', 'Приречный');
  await type('Учебное заведение', 'Школа ремёсел');
  await type('Специальность (как в дипломе)', 'Резчик по дереву');
  await button('год').click();
  await expect.element(page.getByRole('option', { name: String(new Date().getFullYear()) })).toHaveFocus();
  await page.getByRole('option', { name: '1999' }).click();
  await button('Добавить образование').last().click();

  await button('Редактировать: Школа ремёсел - 1999').click();
  await expect.element(button('Приречный')).toBeVisible();
  await button('Удалить образование').click();
  await button('Удалить').last().click();
  await expect.element(page.getByText('Школа ремёсел')).not.toBeInTheDocument();
  await expect
    .poll(() => sandbox.requests('/api/teacher/edit'))
    .toMatchObject([
      { body: { educations: [{ localityName: 'Приречный', speciality: 'Резчик по дереву' }] } },
      { body: { educations: [] } },
    ]);
});
