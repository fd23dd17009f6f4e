import { deviceStorage } from '../../platform/storage';

const PREFIX = '@dovrelaAppStore:';

export enum DovrelaLocalStorageKeys {
  TeacherRequestsFilterNew = 'dovrelaTeacherRequestsFilterNew',
}

type Values = Record<string, unknown>;
type CacheEntry = { value: unknown; expiresIn: number };

const packValue = (value: unknown) => {
  const packed = typeof value === 'object' ? JSON.stringify(value) : value;
  return packed ? String(packed) : '';
};

const unpackValue = (text: string | null): unknown => {
  if (text === null) return null;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
};

const requireNames = (names: string | string[], method: string) => {
  if (!names.length) throw new Error(`Field name must be provided to method ${method}().`);
  return [names].flat().map((name) => PREFIX + name);
};

const isRecord = (value: unknown): value is Values =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const set = (values: Values) => {
  if (!isRecord(values) || Object.keys(values).length === 0) {
    throw new Error('Field name must be provided to method set().');
  }
  return deviceStorage.write(Object.entries(values).map(([name, value]) => [PREFIX + name, packValue(value)]));
};

function get(name: string): Promise<unknown>;
function get(names: string[]): Promise<Values>;
function get(names: string | string[]) {
  const keys = requireNames(names, 'get');
  return deviceStorage.read(keys).then((pairs) => {
    if (!Array.isArray(names)) return unpackValue(pairs[0]?.[1] ?? null);
    return Object.fromEntries(pairs.map(([key, text]) => [key.slice(PREFIX.length), unpackValue(text)]));
  });
}

const remove = (names: string | string[]) => deviceStorage.remove(requireNames(names, 'remove'));

const setCache = (values: Values, minutes: number) => {
  const expiresIn = Date.now() + minutes * 60_000;
  return set(Object.fromEntries(Object.entries(values).map(([name, value]) => [name, { value, expiresIn }])));
};

const freshValue = (entry: unknown) => {
  const { value, expiresIn } = (entry ?? { expiresIn: 0 }) as CacheEntry;
  return expiresIn < Date.now() ? null : value;
};

async function getFromCache(name: string): Promise<unknown>;
async function getFromCache(names: string[]): Promise<Values>;
async function getFromCache(names: string | string[]) {
  if (!Array.isArray(names)) return freshValue(await get(names));
  const entries = await get(names);
  return Object.fromEntries(Object.entries(entries).map(([name, entry]) => [name, freshValue(entry)]));
}

/** Stored names that answer to the test. */
const find = async (test: (name: string) => boolean) => {
  const keys = await deviceStorage.keys();
  return keys
    .filter((key) => key.startsWith(PREFIX))
    .map((key) => key.slice(PREFIX.length))
    .filter(test);
};

const watchOtherTabs = (name: string, onChange: () => void) => deviceStorage.watchOtherTabs(PREFIX + name, onChange);

/** The device's key-value storage: values of any kind under the app's own prefix, and values that expire. */
export const localStorage = { set, get, remove, find, setCache, getFromCache, watchOtherTabs };
