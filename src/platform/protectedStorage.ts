import AsyncStorage from '@react-native-async-storage/async-storage';
import { AFTER_FIRST_UNLOCK, deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import type { ProtectedStorage } from './protectedStorage.types';

/** An iPhone keeps credentials when the app is removed. This mark goes with the app, and without it they don't count. */
const markOf = (key: string) => `protected:${key}`;

/** Where the phone keeps credentials. A message can start the app while the phone is locked: they can be read then. */
export const protectedStorage: ProtectedStorage | undefined = {
  read: async (key) => ((await AsyncStorage.getItem(markOf(key))) ? getItemAsync(key) : null),
  write: async (key, text) => {
    await setItemAsync(key, text, { keychainAccessible: AFTER_FIRST_UNLOCK });
    await AsyncStorage.setItem(markOf(key), 'kept');
  },
  remove: async (key) => {
    await AsyncStorage.removeItem(markOf(key));
    await deleteItemAsync(key);
  },
};
