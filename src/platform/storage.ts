import AsyncStorage from '@react-native-async-storage/async-storage';

/** The device's persistent store of texts. */
export const deviceStorage = {
  keys: (): Promise<readonly string[]> => AsyncStorage.getAllKeys(),
  read: (keys: string[]): Promise<readonly [string, string | null][]> =>
    AsyncStorage.multiGet(keys).then((pairs) => [...pairs]),
  write: (pairs: [string, string][]): Promise<void> => AsyncStorage.multiSet(pairs),
  remove: (keys: string[]): Promise<void> => AsyncStorage.multiRemove(keys),
  /** Only a browser's tabs share a store. */
  watchOtherTabs: (_key: string, _onChange: () => void) => () => {},
};
