import { useSyncExternalStore } from 'react';
import { Dimensions } from 'react-native';
import { type QueryMap, type QueryResult, queryResultAt } from './evaluate';

/** One listener at the platform serves all components: a long list has thousands that come and go. */
const listeners = new Set<() => void>();
let subscription: { remove: () => void } | undefined;

const subscribe = (onChange: () => void) => {
  subscription ??= Dimensions.addEventListener('change', () => {
    for (const listener of listeners) listener();
  });
  listeners.add(onChange);
  return () => {
    listeners.delete(onChange);
    if (listeners.size > 0) return;
    subscription?.remove();
    subscription = undefined;
  };
};

/** Which queries the window width meets, and `select` for styles by query. Pass the theme's `mediaQueries`. */
export const useMediaQuery = <Queries extends QueryMap>(queries: Queries): QueryResult<Queries> => {
  const current = () => queryResultAt(queries, Dimensions.get('window').width);
  return useSyncExternalStore(subscribe, current, current);
};
