import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { createSandbox } from '../../../../sandbox';
import { openScreen } from '../../../../sandbox/openScreen';
import { BORIS } from '../../../../sandbox/phones';
import { toClientReview } from '../../../../sandbox/views/teachers';
import ReviewResponse from '.';

const button = (name: string) => page.getByRole('button', { name, exact: true });

it('changes the answer to a review', async () => {
  const sandbox = createSandbox();
  const review = sandbox.world.reviews.find(
    ({ teacherId, canEditResponse, response }) => teacherId === 2 && canEditResponse && response,
  );
  if (!review) throw new Error('The teacher has no answer to change');
  const params = { review: toClientReview(review) };
  const { goBack } = await openScreen(ReviewResponse, { as: BORIS, width: 390, params, sandbox });
  const answer = page.getByRole('textbox', { name: 'Ваш ответ' });
  await expect.element(answer).toHaveValue(review.response);
  await answer.fill(' ');
  await button('Отправить ответ').click();
  await expect.element(page.getByText('Напишите ответ')).toBeVisible();
  await answer.fill('Удачи!');
  await button('Отправить ответ').click();
  await expect.element(page.getByText('Ваш ответ отправлен')).toBeVisible();
  expect(review.response).toBe('Удачи!');
  await button('Назад').click();
  expect(goBack).toHaveBeenCalled();
});

it('leads back where no review was chosen', async () => {
  const { goBack } = await openScreen(ReviewResponse, { as: BORIS, width: 390 });
  await button('Назад').click();
  expect(goBack).toHaveBeenCalled();
});
