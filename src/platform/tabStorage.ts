/** What a page remembers until its tab closes. Phones have no such place. */
export const tabStorage = {
  read: (_key: string): string | null => null,
  write: (_key: string, _text: string): void => {},
};
