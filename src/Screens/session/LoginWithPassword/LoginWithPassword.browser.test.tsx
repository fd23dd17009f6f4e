import { NavigationContainer } from '@react-navigation/native';
import { beforeEach, expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { createSandbox, type Sandbox } from '../../../../sandbox';
import { connect } from '../../../../sandbox/connect';
import { AppStore, type SliceTable } from '../../../app/store';
import { useSession } from '../../../features/session';
import LoginWithPassword from '.';

let sandbox: Sandbox;

const login = page.getByRole('textbox', { name: 'Логин' });
const password = page.getByRole('textbox', { name: 'Пароль' });
const signIn = page.getByRole('button', { name: 'Войти', exact: true });
const notice = page.getByRole('alert');

beforeEach(async () => {
  sandbox = createSandbox();
  connect(sandbox);
  for (const method of ['log', 'warn', 'error', 'groupCollapsed'] as const)
    vi.spyOn(console, method).mockImplementation(() => {});
  await render(
    <NavigationContainer>
      <AppStore slices={{ session: useSession } as SliceTable} isReady={({ session }) => session.state.ready}>
        <LoginWithPassword />
      </AppStore>
    </NavigationContainer>,
  );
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
