import { createStoreIn, type UseStore } from './accessor';
import { deepEqual } from './deepEqual';

type Slice = { state: object };
export type Builder<Result> = (useStore: UseStore) => Result;
export type Builders<Table> = { [Key in keyof Table]: Builder<Table[Key]> };

const withoutState = ({ state, ...parts }: Partial<Slice> = {}) => parts;

/** The slices and their listeners, without any rendering. */
export const createGlobalStore = <Table extends object>() => {
  let slices: Partial<Record<keyof Table, Slice>> = {};
  const listeners = new Set<() => void>();
  const stores = new Map<keyof Table, UseStore>();

  const notify = () => {
    for (const listener of listeners) listener();
  };

  const createStore = (key: keyof Table) => {
    const read = () => slices[key]?.state ?? {};
    const write = (state: object) => {
      slices = { ...slices, [key]: { ...slices[key], state } };
    };
    return createStoreIn({ read, write }, notify);
  };

  /**
   * Runs every builder in the table's order; each sees the slices before it. Tells whether a slice brought new parts
   * besides its state (values derived from it), which listeners have not heard of.
   */
  const build = (builders: Builders<Table>) => {
    let newParts = false;
    for (const key of Object.keys(builders) as (keyof Table)[]) {
      const useStore = stores.get(key) ?? createStore(key);
      stores.set(key, useStore);
      const result = builders[key](useStore) as Slice;
      if (!deepEqual(withoutState(slices[key]), withoutState(result))) {
        slices = { ...slices, [key]: result };
        newParts = true;
      }
    }
    return newParts;
  };

  return {
    getSlices: () => slices as Table,
    build,
    notify,
    listen: (listener: () => void) => {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
  };
};
