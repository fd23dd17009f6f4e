import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { openScreen } from '../../../../sandbox/openScreen';
import { ComplaintObjectType } from '../../../api';
import Complaint from '.';

it('takes a reason, and thanks for it', async () => {
  const { goBack } = await openScreen(Complaint, {
    params: { objectType: ComplaintObjectType.Review, objectId: 7 },
  });
  const send = page.getByRole('button', { name: 'Отправить' });
  await send.click();
  await expect.element(page.getByRole('alert')).toHaveTextContent('Укажите причину');
  await page.getByRole('textbox', { name: 'Причина жалобы' }).fill('Это не отзыв');
  await send.click();
  await expect.element(page.getByRole('heading', { name: 'Спасибо' })).toBeVisible();
  await page.getByRole('button', { name: 'Назад' }).click();
  expect(goBack).toHaveBeenCalled();
});
