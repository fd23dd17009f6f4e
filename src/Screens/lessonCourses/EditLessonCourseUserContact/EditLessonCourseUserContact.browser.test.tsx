import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { openScreen } from '../../../../sandbox/openScreen';
import { BORIS } from '../../../../sandbox/phones';
import PupilProfile from '../PupilProfile';
import EditLessonCourseUserContact from '.';

const ContactOverPupil = () => (
  <>
    <PupilProfile />
    <EditLessonCourseUserContact />
  </>
);

it('asks for a number while the field has none, whatever stood there before', async () => {
  const { sandbox, goBack } = await openScreen(ContactOverPupil, { as: BORIS, params: { id: '203' } });
  await expect.element(page.getByRole('button', { name: 'Добавить контакт' })).toBeVisible();
  const number = page.getByRole('textbox', { name: 'Номер телефона' });
  const save = page.getByRole('button', { name: 'Сохранить' });
  await page.getByRole('textbox', { name: 'Имя' }).last().fill('Папа');
  for (const typed of ['9161234567', '', '926765432']) await number.fill(typed);
  await save.click();
  await expect.element(page.getByText('Необходимо заполнить телефон')).toBeVisible();
  await number.fill('9267654321');
  await save.click();
  await expect.poll(() => goBack.mock.calls.length).toBe(1);
  expect(sandbox.requests('/api/teacher/lessonCourses/userContact').map(({ body }) => body)).toEqual([
    expect.objectContaining({ phoneNumber: '+79267654321' }),
  ]);
});
