export type { Query, QueryMap, QueryResult, StyleSets } from './evaluate';
export { MediaQueryContext, MediaQueryContextProvider } from './MediaQueryContext';
export { useMediaQuery } from './useMediaQuery';
