type Entries = ReadonlyMap<unknown, unknown>;

const isPlainRecord = (value: object): value is Record<string, unknown> => {
  const prototype = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
};

const equalLists = (a: readonly unknown[], b: readonly unknown[]) =>
  a.length === b.length && a.every((item, index) => deepEqual(item, b[index]));

const equalRecords = (a: Record<string, unknown>, b: Record<string, unknown>) => {
  const names = Object.keys(a);
  return (
    names.length === Object.keys(b).length &&
    names.every((name) => Object.hasOwn(b, name) && deepEqual(a[name], b[name]))
  );
};

const equalMaps = (a: Entries, b: Entries) =>
  a.size === b.size && [...a].every(([key, value]) => b.has(key) && deepEqual(value, b.get(key)));

const equalSets = (a: ReadonlySet<unknown>, b: ReadonlySet<unknown>) =>
  a.size === b.size && [...a].every((item) => b.has(item));

/** Records, lists, maps, sets and dates are equal when their contents are; anything else only when it is the same. */
export const deepEqual = (a: unknown, b: unknown): boolean => {
  if (Object.is(a, b) || a === b) return true;
  if (typeof a !== 'object' || typeof b !== 'object' || !a || !b) return false;
  if (Array.isArray(a)) return Array.isArray(b) && equalLists(a, b);
  if (a instanceof Date) return b instanceof Date && Object.is(a.getTime(), b.getTime());
  if (a instanceof Map) return b instanceof Map && equalMaps(a, b);
  if (a instanceof Set) return b instanceof Set && equalSets(a, b);
  return isPlainRecord(a) && isPlainRecord(b) && equalRecords(a, b);
};
