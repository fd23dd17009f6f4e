import { beforeEach, expect, it } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import type { Sandbox } from '../../../../sandbox';
import { openScreen } from '../../../../sandbox/openScreen';
import LoginWithPassword from '.';

let sandbox: Sandbox;

const login = page.getByRole('textbox', { name: 'Логин' });
const password = page.getByRole('textbox', { name: 'Пароль' });
const signIn = page.getByRole('button', { name: 'Войти', exact: true });
const notice = page.getByRole('alert');

beforeEach(async () => {
  ({ sandbox } = await openScreen(LoginWithPassword));
});

it('sends nothing until both fields are filled, and shows a refusal until the next attempt, even a failed one', async () => {
  await login.fill('+79000000002');
  await signIn.click();
  await login.click();
  await userEvent.keyboard('{Enter}');
  await password.fill('чужой');
  await userEvent.keyboard('{Enter}');
  await expect.element(notice).toHaveTextContent('Неверный логин или пароль');
  await expect.element(password).toHaveFocus();
  expect(sandbox.requests('/api/authenticate')).toHaveLength(1);

  await password.fill(' ');
  await expect.element(notice).toBeVisible();
  sandbox.next('/api/authenticate', { status: 500 });
  await signIn.click();
  await expect.element(notice).not.toBeInTheDocument();
  await expect.element(signIn).not.toHaveAttribute('aria-busy', 'true');
  await signIn.click();
  await expect.element(notice).toBeVisible();
  expect(sandbox.requests('/api/authenticate')[2]?.body).toEqual({ login: '+79000000002', password: ' ' });
});
