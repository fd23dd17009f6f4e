import { Text } from 'react-native';
import { expect, it, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { createSandbox } from '../../../sandbox';
import { connect } from '../../../sandbox/connect';
import { findPerson, rememberAs } from '../../../sandbox/connectAs';
import { BORIS, DARIA } from '../../../sandbox/phones';
import { bindToasts } from '../../app/notices';
import { sessionService } from '../../app/sessionService';
import { AppStore, type SliceTable, useSelector } from '../../app/store';
import { useSession } from '.';

const Name = () => <Text>{useSelector(({ session }) => session.state.userInfo?.firstName)}</Text>;

it('opens the app signed out when the server ends the session during the start', async () => {
  connect(createSandbox());
  localStorage.setItem('@dovrelaAppStore:token', 'ended');
  const screen = await render(
    <AppStore slices={{ session: useSession } as SliceTable} isReady={({ session }) => session.state.ready}>
      <Text>Вход</Text>
    </AppStore>,
  );
  await expect.element(screen.getByText('Вход')).toBeVisible();
  expect(localStorage.getItem('@dovrelaAppStore:token')).toBe('null');
});

it('shows at once who has signed in in another tab, and says so', async () => {
  const sandbox = createSandbox();
  connect(sandbox);
  const showToast = vi.fn();
  await sessionService.logout();
  await rememberAs(sandbox, findPerson(sandbox, BORIS));
  const screen = await render(
    <AppStore slices={{ session: useSession } as SliceTable} isReady={({ session }) => session.state.ready}>
      <Name />
    </AppStore>,
  );
  await expect.element(screen.getByText('Борис')).toBeVisible();
  await rememberAs(sandbox, findPerson(sandbox, DARIA));
  dispatchEvent(new StorageEvent('storage', { key: '@dovrelaAppStore:userInfo' }));
  await expect.element(screen.getByText('Дарья')).toBeVisible();
  bindToasts({ showToast, deleteToast: () => {} });
  expect(showToast).toHaveBeenCalledWith(expect.objectContaining({ title: 'Вошёл другой пользователь' }));
});
