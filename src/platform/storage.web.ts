/** The browser's persistent store of texts, with the phones' calls. A browser that forbids it makes them fail. */
export const deviceStorage = {
  keys: async (): Promise<readonly string[]> => Object.keys(localStorage),
  read: async (keys: string[]): Promise<readonly [string, string | null][]> =>
    keys.map((key) => [key, localStorage.getItem(key)]),
  write: async (pairs: [string, string][]): Promise<void> => {
    for (const [key, text] of pairs) localStorage.setItem(key, text);
  },
  remove: async (keys: string[]): Promise<void> => {
    for (const key of keys) localStorage.removeItem(key);
  },
};
