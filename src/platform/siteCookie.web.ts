const NAME = 'x-auth-token';

/** The site may hand its visitor's token to the page in a cookie, which is used once. */
export const takeTokenFromSite = (): string => {
  if (typeof document !== 'object') return '';
  const pair = document.cookie.split('; ').find((text) => text.startsWith(`${NAME}=`));
  if (!pair) return '';
  // biome-ignore lint/suspicious/noDocumentCookie: older browsers have no other way to a cookie
  document.cookie = `${NAME}=; path=/; expires=Thu, 01 Jan 1970 00:00:00 UTC`;
  return pair.slice(NAME.length + 1);
};
