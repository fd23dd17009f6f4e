import type { UserInfo } from '../../api';
import { localStorage } from '../../app/storage';
import { protectedStorage } from '../../platform/protectedStorage';
import type { StoredSession } from './state';

const KEYS = ['deviceId', 'deviceToken', 'token', 'userInfo', 'currentRole', 'appInstanceId', 'appVersion'];

const readProtectedToken = async (plainToken: unknown) => {
  if (!protectedStorage) return plainToken;
  // Without the token the user signs in again, on the same installation.
  const token = await protectedStorage
    .read('token')
    .catch((error) => console.error('Токен не прочитан с устройства', error));
  // Earlier versions kept it with the other keys.
  return token || plainToken;
};

export const readSession = async () => {
  const stored = await localStorage.get(KEYS);
  return { ...stored, token: await readProtectedToken(stored.token) } as StoredSession;
};

export const storeToken = async (token: string) => {
  if (!protectedStorage) return localStorage.set({ token });
  await protectedStorage.write('token', token);
  await localStorage.set({ token: null });
};

export const storeUserInfo = (userInfo: UserInfo | null) => {
  if (!protectedStorage || !userInfo) return localStorage.set({ userInfo });
  const { token: _credential, ...withoutToken } = userInfo;
  return localStorage.set({ userInfo: withoutToken });
};

/** The installation outlives its users: its own ids and the remembered role stay. */
export const forgetUser = async () => {
  await protectedStorage?.remove('token');
  await localStorage.set({ deviceToken: null, token: null, userInfo: null });
};
