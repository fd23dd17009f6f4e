import { expect, it } from 'vitest';
import { render } from 'vitest-browser-react';
import { createSandbox } from '../../sandbox';
import { connect } from '../../sandbox/connect';
import { findPerson } from '../../sandbox/connectAs';
import { BORIS } from '../../sandbox/phones';
import { localStorage } from '../app/storage';
import { AppStore, type SliceTable, useSelector } from '../app/store';
import { useSession } from '../features/session';
import { Text } from '../ui';
import { MissingUser } from './MissingUser';

const Cabinet = () => {
  const user = useSelector(({ session }) => session.state.userInfo);
  return user ? <Text>{user.firstName}</Text> : <MissingUser />;
};

it('asks by itself whose the token is, before it says that the cabinet has not opened', async () => {
  const sandbox = createSandbox();
  connect(sandbox);
  await localStorage.set({ token: sandbox.world.accounts.issueToken(findPerson(sandbox, BORIS)), userInfo: null });
  const screen = await render(
    <AppStore slices={{ session: useSession } as SliceTable} isReady={({ session }) => session.state.ready}>
      <Cabinet />
    </AppStore>,
  );
  await expect.element(screen.getByText('Борис')).toBeVisible();
});
