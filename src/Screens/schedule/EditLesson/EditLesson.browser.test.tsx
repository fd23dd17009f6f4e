import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { createSandbox } from '../../../../sandbox';
import { openScreen } from '../../../../sandbox/openScreen';
import { BORIS } from '../../../../sandbox/phones';
import { toLesson } from '../../../../sandbox/views/lessons';
import { LessonPaymentStatus } from '../../../enums';
import EditLesson from '.';

const button = (name: string | RegExp) => page.getByRole('button', { name });

/** A lesson of the teacher, as the schedule opens the editor with it. */
const lessonWith = (paymentStatus: LessonPaymentStatus) => {
  const sandbox = createSandbox();
  const { world } = sandbox;
  const courses = world.courses.filter(({ teacherId }) => teacherId === 2).map(({ id }) => id);
  const found = world.lessons.find((one) => one.paymentStatus === paymentStatus && courses.includes(one.courseId));
  if (!found) throw new Error('No such lesson');
  return { sandbox, lesson: toLesson(world, found) };
};

test('a paid lesson can be changed, but not deleted', async () => {
  const { sandbox, lesson } = lessonWith(LessonPaymentStatus.Paid);
  await openScreen(EditLesson, { as: BORIS, width: 390, params: { lesson }, sandbox });
  await expect.element(page.getByText('Занятие оплачено')).toBeVisible();
  await expect.element(button('Сохранить')).toBeEnabled();
  await expect.element(button('Удалить')).not.toBeInTheDocument();
});

test('asks what to delete, and closes', async () => {
  const { sandbox, lesson } = lessonWith(LessonPaymentStatus.ToBePaid);
  const { goBack } = await openScreen(EditLesson, { as: BORIS, width: 390, params: { lesson }, sandbox });
  await button('Удалить').click();
  await button('Это и следующие').click();
  await expect.poll(() => goBack.mock.calls.length).toBe(1);
  expect(sandbox.requests('DELETE /api/teacher/Lessons/:id')[0]?.query).toBe('?deleteFollowing=true');
});

test('the link to a new homework is copied once its lesson is there, and a refusal is told with the link', async () => {
  const copied: string[] = [];
  const write = vi.spyOn(navigator.clipboard, 'write').mockImplementation(async ([item]) => {
    copied.push((await (await item?.getType('text/plain'))?.text()) ?? '');
  });
  const { sandbox, lesson } = lessonWith(LessonPaymentStatus.ToBePaid);
  const params = { lesson: { course: lesson.course, date: '2030-01-10', timeFrom: 36_000_000, timeTo: 39_600_000 } };
  await openScreen(EditLesson, { as: BORIS, width: 1000, params, sandbox });
  await expect.element(button('Поделиться ссылкой на ДЗ')).toBeDisabled();
  await page.getByRole('textbox', { name: 'Домашнее задание' }).fill('Параграф 5');
  await button('Поделиться ссылкой на ДЗ').click();
  await expect.poll(() => copied).toEqual([expect.stringMatching(/\/order\/lessons\/\d+$/)]);
  await expect.element(button('Удалить')).toBeVisible();
  write.mockRejectedValueOnce(new Error('Not allowed'));
  await button('Поделиться ссылкой на ДЗ').click();
  await expect.element(page.getByText('Не удалось скопировать ссылку')).toBeVisible();
  await expect.element(page.getByText(copied[0] ?? '')).toBeVisible();
  expect(sandbox.requests('POST /api/teacher/Lessons')).toHaveLength(1);
});
