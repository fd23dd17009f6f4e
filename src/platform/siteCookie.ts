/** Phones get no token from the site. */
export const takeTokenFromSite = (): string => '';
