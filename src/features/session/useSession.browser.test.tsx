import { Text } from 'react-native';
import { expect, it } from 'vitest';
import { render } from 'vitest-browser-react';
import { createSandbox } from '../../../sandbox';
import { connect } from '../../../sandbox/connect';
import { AppStore, type SliceTable } from '../../app/store';
import { useSession } from '.';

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
