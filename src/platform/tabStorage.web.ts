/** What a page remembers until its tab closes. */
export const tabStorage = {
  read: (key: string): string | null => sessionStorage.getItem(key),
  write: (key: string, text: string): void => sessionStorage.setItem(key, text),
};
