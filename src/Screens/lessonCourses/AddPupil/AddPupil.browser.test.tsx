import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { createSandbox } from '../../../../sandbox';
import { openScreen } from '../../../../sandbox/openScreen';
import { ANNA } from '../../../../sandbox/phones';
import AddPupil from '.';

it('says that the subjects could not be had, then what is missing, and adds the pupil', async () => {
  const sandbox = createSandbox();
  sandbox.next('/api/teacher/teachingSubjects', { status: 500 });
  const { goBack } = await openScreen(AddPupil, { as: ANNA, width: 390, sandbox });
  await expect.element(page.getByRole('alert')).toHaveTextContent('Ошибка при загрузке предметов');
  await page.getByRole('button', { name: 'Повторить попытку' }).click();

  await page.getByRole('button', { name: 'Добавить' }).click();
  await expect.element(page.getByText('Укажите имя')).toBeVisible();
  await expect.element(page.getByText('Укажите телефон')).toBeVisible();
  // She teaches one subject, so there is nothing to choose.
  expect(page.getByText('Выберите предмет').elements()).toEqual([]);

  await page.getByLabelText('Имя').fill('Ольга');
  await page.getByRole('textbox', { name: 'Номер телефона' }).fill('9000000008');
  expect(goBack).not.toHaveBeenCalled();
  await page.getByRole('button', { name: 'Добавить' }).click();
  await expect.poll(() => goBack.mock.calls.length).toBe(1);
  expect(sandbox.world.courses.at(-1)).toMatchObject({ teacherId: 1, studentName: 'Ольга' });
});
