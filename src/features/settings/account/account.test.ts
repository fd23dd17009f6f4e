import { expect, it } from 'vitest';
import { createSandbox } from '../../../../sandbox';
import { connectAs, findPerson } from '../../../../sandbox/connectAs';
import { BORIS } from '../../../../sandbox/phones';
import { createPlainStore } from '../../../app/store';
import { validateEmail } from './changeEmail';
import { changePasswordInitialState, createChangePasswordControls } from './changePassword';

it.each([
  ['a@b.ru', true],
  ['a@b.c.ru', true],
  [' a@b.ru', false],
  ['a@b.ru ', false],
  ['a@b@c.ru', false],
  ['a@ru', false],
  ['a@.', false],
])('tells whether "%s" is an address: %s', (text, isAddress) => expect(validateEmail(text)).toBe(isAddress));

it.each([
  ['in force though the answer got lost', { lost: true }, 'новый'],
  ['in force though a gateway answered', { lost: true, status: 502 }, 'новый'],
  ['not in force after a failure', { status: 500 }, 'sandbox1'],
])('tells that a new password is %s', async (_what, effect, password) => {
  const sandbox = createSandbox();
  connectAs(sandbox, BORIS);
  const [getState, setState] = createPlainStore()(changePasswordInitialState);
  const { setOldPassword, setNewPassword, setConformPassword, savePassword } = createChangePasswordControls(
    getState,
    setState,
  );
  setOldPassword('sandbox1');
  setNewPassword('новый');
  setConformPassword('новый');
  sandbox.next('POST /api/user/profile/password', effect);
  await savePassword();
  expect(findPerson(sandbox, BORIS).password).toBe(password);
  expect(getState()).toMatchObject({ loading: false, passwordChanged: password === 'новый' });
  // As a browser does by itself when a connection breaks.
  await savePassword();
  expect(getState()).toMatchObject({ passwordChanged: true, oldPasswordInvalidMessage: '' });
});
