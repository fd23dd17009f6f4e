import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

type ProtectedStorage = {
  read: (key: string) => Promise<string | null>;
  write: (key: string, text: string) => Promise<void>;
  remove: (key: string) => Promise<void>;
};

/** Where the phone keeps credentials. */
export const protectedStorage: ProtectedStorage | undefined = {
  read: (key) => getItemAsync(key),
  write: (key, text) => setItemAsync(key, text),
  remove: (key) => deleteItemAsync(key),
};
