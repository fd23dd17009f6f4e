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
  /** Hears when another tab has changed the text, or may have while the browser kept this page aside for its Back. */
  watchOtherTabs: (key: string, onChange: () => void) => {
    const hear = (event: StorageEvent) => {
      if (event.key === key) onChange();
    };
    const hearOfReturn = ({ persisted }: PageTransitionEvent) => {
      if (persisted) onChange();
    };
    window.addEventListener('storage', hear);
    window.addEventListener('pageshow', hearOfReturn);
    return () => {
      window.removeEventListener('storage', hear);
      window.removeEventListener('pageshow', hearOfReturn);
    };
  },
};
