/*
 * Changes a lecturer's status to a student's in the browser, and checks the form, the request body
 * and the summary on the page. The steps build on each other: the status is picked twice so that
 * the second pick has a date to wipe out.
 */
import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { openScreen } from '../../../../../sandbox/openScreen';
import { BORIS } from '../../../../../sandbox/phones';
import EditTeacher from '..';

const button = (name: string | RegExp) => page.getByRole('button', { name });
/**
 * The field's button is matched loosely by name, the option exactly.
 */
const choose = async (field: string, option: string) => {
  await button(field).click();
  await page.getByRole('option', { name: option, exact: true }).click();
};

it('a new status begins without the facts of the former one, even when it is the same', async () => {
  const { sandbox } = await openScreen(EditTeacher, { as: BORIS });
  // Counted from today, so the year stays within the offered range whenever the test runs.
  const nextYear = String(new Date().getFullYear() + 1);

  await button(/^Преподаватель вуза/).click();
  await choose('Статус, Преподаватель вуза', 'Студент');
  await expect.element(page.getByText('Город, в котором вы работаете')).not.toBeInTheDocument();
  await choose('месяц', 'июнь');
  await choose('год', nextYear);
  // Picking the same status again must drop June and the year, which is why the save below is
  // refused.
  await choose('Статус, Студент', 'Студент');
  await button('Сохранить').click();
  await expect.element(page.getByRole('alert')).toHaveTextContent(/^Необходимо выбрать предполагаемую дату/);
  expect(sandbox.requests('/api/teacher/edit')).toEqual([]);

  await choose('месяц', 'март');
  await choose('год', nextYear);
  await button('Сохранить').click();
  // The summary shows the saved month; pressing it opens the editor again, where March must be
  // filled in.
  await button(`Студент предполагаемая дата окончания учебного заведения март ${nextYear}`).click();
  await expect.element(page.getByRole('button', { name: 'март', exact: true })).toBeVisible();
  const [sent] = sandbox.requests('/api/teacher/edit');
  expect(sent?.body).toMatchObject({ teacherStatus: { id: 1 }, statusRelevantDate: `${nextYear}-03-01T00:00:00` });
  // The lecturer's institution must not travel along with the student's status.
  expect(sent?.body).not.toHaveProperty('statusInstitution');
});
