import { beforeEach } from 'vitest';

/** The browser's stores, which the page's platform layer expects. */
const createStorage = () => {
  const texts = new Map<string, string>();
  const methods = {
    getItem: (key: string) => texts.get(key) ?? null,
    setItem: (key: string, text: string) => void texts.set(key, String(text)),
    removeItem: (key: string) => void texts.delete(key),
  };
  return new Proxy(methods, {
    ownKeys: () => [...texts.keys()],
    getOwnPropertyDescriptor: () => ({ enumerable: true, configurable: true }),
  });
};

beforeEach(() => {
  Object.assign(globalThis, { localStorage: createStorage(), sessionStorage: createStorage() });
});
