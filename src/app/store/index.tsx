import { memo, type ReactNode, useEffect, useReducer, useState, useSyncExternalStore } from 'react';
import { createPlainStore, type Initial, type Reducer, type UseStore } from './accessor';
import { deepEqual } from './deepEqual';
import { type Builders, createGlobalStore } from './globalStore';

export { createPlainStore, type SetState, type Update, type UseStore } from './accessor';

/**
 * The slices of the store. Each feature adds its own:
 * `declare module '../../app/store' { interface Slices { myOrders: ReturnType<typeof useMyOrdersForTeacher> } }`
 */
// biome-ignore lint/suspicious/noEmptyInterface: features declare their slices into it
export interface Slices {}

export type Selector<Value> = (slices: Slices) => Value;
export type SliceTable = Builders<Slices>;

const store = createGlobalStore<Slices>();

const createSelection = <Value,>(selector: Selector<Value>) => {
  let value = selector(store.getSlices());
  const refresh = () => {
    const next = selector(store.getSlices());
    if (!deepEqual(value, next)) value = next;
  };
  return {
    get: () => value,
    /** React renders anew only when `get` gives another value than before. */
    subscribe: (rerender: () => void) => {
      refresh();
      return store.listen(() => {
        refresh();
        rerender();
      });
    },
  };
};

/**
 * A piece of the store; the component renders again only when that piece changes in content. The first selector serves
 * for the component's whole life: one that needs the component's inputs sees those of the first render.
 */
export const useSelector = <Value,>(selector: Selector<Value>): Value => {
  const [selection] = useState(() => createSelection(selector));
  return useSyncExternalStore(selection.subscribe, selection.get, selection.get);
};

/** State of one component under the same contract as a slice of the store. */
export const useLocalStore = ((initial: Initial<object>, reducer: Reducer<object, unknown>) => {
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  const [usePlainStore] = useState(() => createPlainStore(rerender));
  return usePlainStore(initial, reducer);
}) as UseStore;

/** The factory's first result, kept for the component's whole life. */
export const useControls = <Controls,>(create: () => Controls): Controls => useState(create)[0];

type AppStoreProps = { slices: SliceTable; isReady: Selector<boolean>; children: ReactNode };

/** Runs the slices for the life of the app and shows the children while the session is ready. */
export const AppStore = memo(
  ({ slices, isReady, children }: AppStoreProps) => {
    const [, rerender] = useReducer((count: number) => count + 1, 0);
    useEffect(() => store.listen(rerender), []);

    const newParts = store.build(slices);
    useEffect(() => {
      if (newParts) store.notify();
    });

    return isReady(store.getSlices()) ? children : null;
  },
  () => true,
);
