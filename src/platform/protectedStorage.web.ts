type ProtectedStorage = {
  read: (key: string) => Promise<string | null>;
  write: (key: string, text: string) => Promise<void>;
  remove: (key: string) => Promise<void>;
};

/** A browser has no such place: the token lies with the other session keys. */
export const protectedStorage: ProtectedStorage | undefined = undefined;
