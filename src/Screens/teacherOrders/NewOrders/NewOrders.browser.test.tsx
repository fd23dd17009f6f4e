import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { openScreen } from '../../../../sandbox/openScreen';
import { BORIS } from '../../../../sandbox/phones';
import NewOrders from '.';

it('switches automatic appointment only when the server agrees', async () => {
  const { sandbox } = await openScreen(NewOrders, { as: BORIS, width: 390 });
  const control = page.getByRole('switch');
  await expect.element(control).toBeVisible();
  const isOn = () => control.element().getAttribute('aria-checked') === 'true';
  const before = isOn();
  const path = `/api/teacher/availableTeacher/${before ? 'disable' : 'enable'}`;
  sandbox.next(path, { refuse: { errorMessage: 'Сначала заполните анкету' } });
  await control.click();
  await expect.element(page.getByRole('dialog')).toHaveTextContent('Сначала заполните анкету');
  await page.getByRole('dialog').getByRole('button', { name: 'Ок' }).click();
  expect(isOn()).toBe(before);

  const asked = sandbox.requests('/api/userInfo').length;
  await control.click();
  await expect.poll(isOn).toBe(!before);
  // The other screens learn of it from the user's record.
  await expect.poll(() => sandbox.requests('/api/userInfo').length).toBeGreaterThan(asked);
});
