const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

/** The path to a function that is another one than before. A slice's operations are the same for its whole life. */
export const findRemadeFunction = (before: unknown, after: unknown, path = ''): string | undefined => {
  if (typeof before === 'function' && typeof after === 'function') return before === after ? undefined : path;
  if (!isRecord(before) || !isRecord(after) || before === after) return undefined;
  for (const name of Object.keys(after)) {
    const found = findRemadeFunction(before[name], after[name], path ? `${path}.${name}` : name);
    if (found) return found;
  }
  return undefined;
};
