import { type ComponentType, useSyncExternalStore } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { AppStore, type SliceTable, type UseStore, useSelector } from '../../../src/app/store';
import { useMyOrdersForTeacher } from '../../../src/features/teacherOrders/myOrders';

const SELECTORS = 200;

type Ids = { ids?: number[] };
type Cell = ComponentType<{ index: number }>;

/* The app's store: one slice of it, and one selector a cell. */

let setOrders: (change: Ids) => void;

const slices = {
  myOrders: (useStore: UseStore) => {
    const slice = useMyOrdersForTeacher(useStore);
    // A slice is given the same state however often it asks.
    setOrders = useStore<Ids>({})[1];
    return slice;
  },
} as SliceTable;

const AppCell: Cell = ({ index }) => useSelector(({ myOrders }) => myOrders.state.ids?.[index]);

/* The smallest store: a variable and those who want to hear of it. */

let smallest: Ids = {};
const listeners = new Set<() => void>();

const setSmallest = (change: Ids) => {
  smallest = { ...smallest, ...change };
  for (const listener of listeners) listener();
};
const listen = (listener: () => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

const SmallestCell: Cell = ({ index }) => useSyncExternalStore(listen, () => smallest.ids?.[index]);

/* One change is one id of the list, drawn before the next follows. */

const cells = (Cell: Cell) =>
  Array.from({ length: SELECTORS }, (_, index) => <Cell key={String(index)} index={index} />);

let ids = Array.from({ length: SELECTORS }, (_, index) => index);

const changeWith = (set: (change: Ids) => void) => (count: number) => {
  for (let step = 0; step < count; step++) {
    ids = ids.with(step % SELECTORS, step + SELECTORS);
    flushSync(() => set({ ids }));
  }
};

const isSmallest = location.search === '?smallest';
const page = isSmallest ? (
  cells(SmallestCell)
) : (
  <AppStore slices={slices} isReady={() => true}>
    {cells(AppCell)}
  </AppStore>
);

const root = document.getElementById('root');
if (root) flushSync(() => createRoot(root).render(page));
Object.assign(globalThis, { change: changeWith(isSmallest ? setSmallest : (change) => setOrders(change)) });
