import { AFTER_FIRST_UNLOCK, deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import type { ProtectedStorage } from './protectedStorage.types';

/** Where the phone keeps credentials. A message can start the app while the phone is locked: they can be read then. */
export const protectedStorage: ProtectedStorage | undefined = {
  read: (key) => getItemAsync(key),
  write: (key, text) => setItemAsync(key, text, { keychainAccessible: AFTER_FIRST_UNLOCK }),
  remove: (key) => deleteItemAsync(key),
};
