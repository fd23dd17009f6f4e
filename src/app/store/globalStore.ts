import { createAccessor, type Initial, initialValue, type Reducer, type UseStore } from './accessor';

type Slice = { state: object };
export type Builder<Result> = (useStore: UseStore) => Result;
export type Builders<Table> = { [Key in keyof Table]: Builder<Table[Key]> };

const hasNewParts = (before: Record<string, unknown>, after: Record<string, unknown>) =>
  Object.keys(after).some((part) => part !== 'state' && !Object.is(before[part], after[part]));

/** The slices and their listeners, without any rendering. */
export const createGlobalStore = <Table extends object>() => {
  let slices: Partial<Record<keyof Table, Slice>> = {};
  const listeners = new Set<() => void>();
  const accessorFactories = new Map<keyof Table, UseStore>();

  const notify = () => {
    for (const listener of listeners) listener();
  };

  const writeState = (key: keyof Table, state: object) => {
    slices = { ...slices, [key]: { ...slices[key], state } };
  };

  const accessorFactory = (key: keyof Table) => {
    let pair: ReturnType<typeof createAccessor> | undefined;
    const access = (initial: Initial<object>, reducer?: Reducer<object, unknown>) => {
      if (!pair) {
        writeState(key, initialValue(initial));
        const read = () => slices[key]?.state ?? {};
        const write = (state: object) => {
          writeState(key, state);
          notify();
        };
        pair = createAccessor(read, write, reducer);
      }
      return pair;
    };
    return access as UseStore;
  };

  /**
   * Runs every builder in the table's order; each sees the slices before it. Tells whether a slice brought new parts
   * besides its state (values derived from it), which listeners have not heard of.
   */
  const build = (builders: Builders<Table>) => {
    let newParts = false;
    for (const key of Object.keys(builders) as (keyof Table)[]) {
      const useStore = accessorFactories.get(key) ?? accessorFactory(key);
      accessorFactories.set(key, useStore);
      const result = builders[key](useStore) as Slice;
      if (hasNewParts({ ...slices[key] }, result)) {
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
