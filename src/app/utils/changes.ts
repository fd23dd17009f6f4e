import { deepEqual } from '../store/deepEqual';

/** A record that has been read anew, with what has been changed here since it was as `before`. */
export const keepChanges = <Stored extends object>(read: Stored, before: Stored, now: Stored): Stored => {
  const former = new Map<string, unknown>(Object.entries(before));
  const changes = Object.entries(now).filter(([field, value]) => !deepEqual(value, former.get(field)));
  return { ...read, ...Object.fromEntries(changes) };
};
