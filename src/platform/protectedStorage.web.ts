import type { ProtectedStorage } from './protectedStorage.types';

/** A browser has no such place: the token lies with the other session keys. */
export const protectedStorage: ProtectedStorage | undefined = undefined;
