import { createStoreIn, type UseStore } from './accessor';
import { deepEqual } from './deepEqual';
import { createListeners } from './listeners';
import { findRemadeFunction } from './remadeFunction';

/** A record with the state among its parts, or the pair of the state and the operations on it. */
type Slice = { state: object } | Pair;
type Pair = readonly [state: object, operations: object];
export type Builder<Result> = {
  (useStore: UseStore): Result;
  /**
   * A sign-out forgets the slice's whole state, unless this makes of it what the slice begins with afterwards. Start from
   * the initial state and add what may stay: so nothing of the former user is overlooked.
   */
  keptAtSignOut?(state: object): object;
};
export type Builders<Table> = { [Key in keyof Table]: Builder<Table[Key]> };

const isPair = (slice: Slice | undefined): slice is Pair => Array.isArray(slice);

const withState = (slice: Slice | undefined, state: object): Slice =>
  isPair(slice) ? [state, slice[1]] : { ...slice, state };

const stateOf = (slice: Slice | undefined) => (isPair(slice) ? slice[0] : slice?.state);

const withoutState = (slice: Slice | undefined) => {
  if (isPair(slice)) return { operations: slice[1] };
  const { state, ...parts }: Partial<typeof slice> = slice ?? {};
  return parts;
};

/** The slices and their listeners, without any rendering. */
export const createGlobalStore = <Table extends object>() => {
  let slices: Partial<Record<keyof Table, Slice>> = {};
  const stores = new Map<keyof Table, UseStore>();
  const keepers = new Map<keyof Table, Builder<unknown>['keptAtSignOut']>();
  const keptStates = new Map<keyof Table, object>();
  const builders = createListeners();
  const readers = createListeners();

  const createStore = (key: keyof Table) => {
    let state: object = {};
    const isForgotten = () => stores.get(key) !== useStore;
    const write = (next: object) => {
      state = next;
      if (!isForgotten()) slices = { ...slices, [key]: withState(slices[key], state) };
    };
    const useStore = createStoreIn({ read: () => state, write, kept: keptStates.get(key) }, () => {
      if (isForgotten()) return;
      builders.notify();
      readers.notify();
    });
    stores.set(key, useStore);
    return useStore;
  };

  /**
   * Gives the function that runs the builders at each render, in the table's order; each sees the slices before it. It
   * tells whether a slice brought new parts besides its state (values derived from it), of which the readers are still
   * to hear.
   */
  const open = (table: Partial<Builders<Table>>) => {
    const built = new Set<keyof Table>();
    return () => {
      let newParts = false;
      for (const key of Object.keys(table) as (keyof Table)[]) {
        keepers.set(key, table[key]?.keptAtSignOut);
        const result = table[key]?.(stores.get(key) ?? createStore(key)) as Slice;
        const [before, after] = [withoutState(slices[key]), withoutState(result)];
        if (!deepEqual(before, after)) {
          const remade = built.has(key) && findRemadeFunction(before, after);
          if (remade) {
            throw new Error(`The slice "${String(key)}" makes ${remade} anew at each render: keep it with useControls`);
          }
          slices = { ...slices, [key]: result };
          newParts = true;
        }
        built.add(key);
      }
      return newParts;
    };
  };

  return {
    getSlices: () => slices as Table,
    open,
    /** Drops every slice but one. Whoever still writes to a dropped one changes nothing. */
    forgetAllBut: (kept: keyof Table) => {
      for (const key of stores.keys()) {
        if (key === kept) continue;
        stores.delete(key);
        const state = keepers.get(key)?.(stateOf(slices[key]) ?? {});
        if (state) keptStates.set(key, state);
      }
      slices = { [kept]: slices[kept] } as typeof slices;
    },
    /** Hears when the builders must run again: after each change of a state. */
    listenToStates: builders.listen,
    /** Hears of all that is new. */
    listen: readers.listen,
    tellReaders: readers.notify,
  };
};
