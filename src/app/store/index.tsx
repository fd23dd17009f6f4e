import {
  memo,
  type ReactNode,
  useEffect,
  useLayoutEffect,
  useMemo,
  useReducer,
  useState,
  useSyncExternalStore,
} from 'react';
import { createPlainStore, type Initial, type Reducer, type UseStore } from './accessor';
import { deepEqual } from './deepEqual';
import { type Builders, createGlobalStore } from './globalStore';
import { createListeners } from './listeners';

export { createPlainStore, type SetState, type Update, type UseStore } from './accessor';
export { deepEqual } from './deepEqual';
export { remadeWithItsValues } from './remadeFunction';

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

/** Finds a selector that has come to choose something else than the component's first one, which still serves. */
const useCheck = <Value,>(selector: Selector<Value>) => {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the first one, or that of a component replaced while it runs
  const first = useMemo(() => selector, []);
  const slices = store.getSlices();
  const value = first(slices);
  // One that makes functions, or reads the clock, doesn't even agree with itself.
  if (deepEqual(value, selector(slices)) || !deepEqual(value, first(slices))) return;
  throw new Error(
    'useSelector keeps its first selector: select what needs no inputs, and choose from it while drawing',
  );
};

/**
 * A piece of the store; the component renders again only when that piece changes in content. The first selector serves
 * for the component's whole life: one that needs the component's inputs sees those of the first render.
 */
export const useSelector = <Value,>(selector: Selector<Value>): Value => {
  // biome-ignore lint/correctness/useHookAtTopLevel: it is there always or never
  if (__DEV__) useCheck(selector);
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above. A replaced component selects anew
  const selection = useMemo(() => createSelection(selector), []);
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

/** Runs the builders with the component's render, and anew after each change of a state. */
const useSlices = (slices: Partial<SliceTable>) => {
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  // Before anybody can change a state.
  useLayoutEffect(() => store.listenToStates(rerender), []);

  const [build] = useState(() => store.open(slices));
  const newParts = build();
  useEffect(() => {
    if (newParts) store.tellReaders();
  });
};

const SliceGroup = memo(({ slices }: { slices: Partial<SliceTable> }) => {
  useSlices(slices);
  return null;
});

type SliceGroupTable = Partial<SliceTable>;

let added: readonly SliceGroupTable[] = [];
const addition = createListeners();

const without = (slices: SliceGroupTable, known: readonly SliceGroupTable[]): SliceGroupTable =>
  Object.fromEntries(Object.entries(slices).filter(([key]) => !known.some((group) => key in group)));

/** Slices that come after the start; those that are there already stay. Whatever is drawn after the call finds them built. */
export const addSlices = (slices: SliceGroupTable) => {
  const news = without(slices, added);
  if (!Object.keys(news).length) return;
  added = [...added, news];
  addition.notify();
};

/** The added slices that the store did not begin with. */
const useAddedSlices = (given: SliceGroupTable) => {
  const groups = useSyncExternalStore(
    addition.listen,
    () => added,
    () => added,
  );
  return useMemo(() => groups.map((group) => without(group, [given])), [groups, given]);
};

type AppStoreProps = { slices: Partial<SliceTable>; isReady: Selector<boolean>; children: ReactNode };

/**
 * Runs the session for the life of the app. The other slices and the children are there while it is ready, which ends
 * with a sign-out: what the slices kept of the user goes with him, and what is still under way for him changes nothing.
 */
export const AppStore = memo(
  ({ slices, isReady, children }: AppStoreProps) => {
    const [{ session, others }] = useState(() => {
      const { session, ...others } = slices;
      return { session: session ? { session } : {}, others };
    });
    useSlices(session);
    const addedSlices = useAddedSlices(slices);

    const ready = isReady(store.getSlices());
    useEffect(() => {
      if (!ready) store.forgetAllBut('session');
    }, [ready]);
    if (!ready) return null;

    // Before the children, so that their selectors find the slices, and the slices hear the first events.
    return (
      <>
        <SliceGroup slices={others} />
        {addedSlices.map((group) => (
          <SliceGroup key={Object.keys(group).join()} slices={group} />
        ))}
        {children}
      </>
    );
  },
  () => true,
);
