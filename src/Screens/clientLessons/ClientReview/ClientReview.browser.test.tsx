import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { createSandbox } from '../../../../sandbox';
import { openScreen } from '../../../../sandbox/openScreen';
import { DARIA } from '../../../../sandbox/phones';
import { Screens } from '../../../app/navigation';
import ClientReview from '.';

const REVIEW = '/api/client/review';
const OF_ANNA = { teacherId: '1', orderId: '540001' };
const OF_BORIS = { teacherId: '2', orderId: '540014' };

const open = (params: object, sandbox = createSandbox()) =>
  openScreen(ClientReview, { as: DARIA, width: 390, params, sandbox });

const button = (name: string) => page.getByRole('button', { name });
const grade = (criterion: string, value: number) =>
  page
    .getByRole('radiogroup', { name: criterion })
    .getByRole('radio', { name: `Оценка ${value}` })
    .click();

it('shows the first thing to mend, then the average, then thanks', async () => {
  const { navigate, sandbox } = await open(OF_ANNA);
  await button('Отправить отзыв').click();
  await expect.element(page.getByText('Необходимо оценить уровень знаний репетитора')).toBeInViewport();
  expect(page.getByRole('alert').elements()).toHaveLength(5);

  await grade('Уровень знаний репетитора', 5);
  await grade('Пунктуальность', 4);
  await grade('Методика занятий', 4);
  await page.getByRole('checkbox', { name: 'Пока не могу оценить' }).click();
  await expect.element(page.getByText('4.3').first()).toBeVisible();
  await page.getByRole('textbox', { name: 'Ваш отзыв' }).fill('Занимаемся с удовольствием');
  await button('Отправить отзыв').click();
  await expect.element(page.getByRole('heading', { name: 'Спасибо!' })).toBeVisible();
  expect(sandbox.requests(REVIEW)).toMatchObject([{ body: { teacherId: 1, orderId: 540_001, goalAchievement: null } }]);
  await button('Назад').click();
  expect(navigate).toHaveBeenLastCalledWith(Screens.Client, { screen: Screens.ClientLessonCourses });
});

it('shows what was written before with its answer, and an empty form in its place', async () => {
  const sandbox = createSandbox();
  const review = sandbox.world.reviews.find(({ clientId, teacherId }) => clientId === 5 && teacherId === 2);
  if (!review) throw new Error('The client has not reviewed the teacher');
  Object.assign(review, { response: 'Рад стараться', responseDate: '2026-03-02', goalAchievement: 5 });
  await open(OF_BORIS, sandbox);
  await expect.element(page.getByText('Опубликован')).toBeVisible();
  await expect.element(page.getByText('4.8')).toBeVisible();
  await expect.element(page.getByText('2 марта 2026 г.')).toBeVisible();
  expect(page.getByRole('radiogroup').elements()).toEqual([]);
  await button('Оставить новый отзыв').click();
  await expect.element(page.getByRole('textbox', { name: 'Ваш отзыв' })).toHaveValue('');
  expect(page.getByRole('radio', { checked: true }).elements()).toEqual([]);
});

it('tells of a failed load and loads again when asked', async () => {
  const sandbox = createSandbox();
  sandbox.next('/api/client/lessonCourse', { status: 500 });
  await open(OF_ANNA, sandbox);
  await expect.element(page.getByRole('alert')).toBeVisible();
  await button('Повторить попытку').click();
  await expect.element(page.getByText('Анна Андреевна')).toBeVisible();
});
