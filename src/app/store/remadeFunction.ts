type AnyFunction = (...inputs: never[]) => unknown;

const remadeOnPurpose = new WeakSet<AnyFunction>();

/**
 * For a function that a slice makes anew when the values change that it works with, and only then: so an effect that runs
 * it runs again.
 */
export const remadeWithItsValues = <Kind extends AnyFunction>(made: Kind) => {
  remadeOnPurpose.add(made);
  return made;
};

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

/** The path to a function that is another one than before. A slice's operations are the same for its whole life. */
export const findRemadeFunction = (before: unknown, after: unknown, path = ''): string | undefined => {
  if (typeof before === 'function' && typeof after === 'function')
    return before === after || remadeOnPurpose.has(after as AnyFunction) ? undefined : path;
  if (!isRecord(before) || !isRecord(after) || before === after) return undefined;
  for (const name of Object.keys(after)) {
    const found = findRemadeFunction(before[name], after[name], path ? `${path}.${name}` : name);
    if (found) return found;
  }
  return undefined;
};
