import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { createSandbox } from '../../../../sandbox';
import { openScreen } from '../../../../sandbox/openScreen';
import { ComplaintObjectType } from '../../../api';
import { Screens } from '../../../app/navigation';
import TeacherInfo from '.';

const BORIS_ID = '2';

const open = (width: number, sandbox = createSandbox()) =>
  openScreen(TeacherInfo, { width, params: { id: BORIS_ID }, sandbox });

const texts = (role: 'heading' | 'button') =>
  page
    .getByRole(role)
    .elements()
    .map(({ textContent }) => textContent);

it('tells of a teacher in order, the long text and the reviews in parts', async () => {
  const { navigate, sandbox } = await open(390);
  await expect.element(page.getByRole('heading', { name: 'Дипломы, сертификаты' })).toBeInTheDocument();
  const headings = ['О репетиторе', 'Предметы', 'Образование', 'Отзывы', 'Адреса', 'Дипломы, сертификаты'];
  expect(texts('heading').filter((text) => headings.includes(text ?? ''))).toEqual(headings);

  const top = (name: string) => page.getByRole('heading', { name }).element().getBoundingClientRect().top;
  const heightOfInformation = () => top('Предметы') - top('О репетиторе');
  await expect.poll(heightOfInformation).toBeLessThan(500);
  await page.getByRole('button', { name: 'Показать все' }).click();
  await expect.poll(heightOfInformation).toBeGreaterThan(600);

  const reviews = page.getByRole('button', { name: 'Пожаловаться на отзыв' });
  expect(reviews.elements()).toHaveLength(3);
  const more = page.getByRole('button', { name: 'Показать еще' });
  await more.click();
  expect(reviews.elements()).toHaveLength(8);
  await more.click();
  expect(reviews.elements()).toHaveLength(9);
  expect(more.elements()).toHaveLength(0);

  // The newest review that has an answer.
  const answered = sandbox.world.reviews
    .filter(({ teacherId, response }) => teacherId === Number(BORIS_ID) && response)
    .sort((one, other) => other.date.localeCompare(one.date))[0];
  await page.getByRole('button', { name: 'Пожаловаться на ответ репетитора' }).first().click();
  expect(navigate).toHaveBeenLastCalledWith(Screens.Complaint, {
    objectId: answered?.id,
    objectType: ComplaintObjectType.Review,
    commentsHeader: 'Жалоба на ответ на отзыв.',
  });
});

it('leads to a section from the menu of a wide window, and goes round the diplomas', async () => {
  await open(1300);
  const section = page.getByRole('heading', { name: 'Дипломы, сертификаты' });
  await page.getByRole('navigation').getByRole('button', { name: 'Дипломы' }).click();
  await expect.element(section).toBeInViewport();

  await page.getByRole('button', { name: 'Открыть: Диплом 1 степени' }).click();
  const dialog = page.getByRole('dialog');
  for (const [press, shown] of [
    ['Предыдущий', 3],
    ['Следующий', 1],
    ['Диплом 1 степени: показать следующий', 2],
  ] as const) {
    await dialog.getByRole('button', { name: press, exact: true }).click();
    await expect.element(dialog.getByText(`Диплом ${shown} степени`)).toBeVisible();
  }
  await dialog.getByRole('button', { name: 'Закрыть' }).click();
  await expect.element(dialog).not.toBeInTheDocument();
});

it('tells of a failure and loads again when asked', async () => {
  const sandbox = createSandbox();
  sandbox.next('/api/teachers/full/:id', { status: 500 });
  await open(390, sandbox);
  await expect.element(page.getByRole('alert')).toHaveTextContent('Анкета репетитора недоступна');
  await page.getByRole('button', { name: 'Повторить попытку' }).click();
  await expect.element(page.getByRole('heading', { name: 'Борис Борисович' })).toBeVisible();
});
