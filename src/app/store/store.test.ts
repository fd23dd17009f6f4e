import { expect, it, vi } from 'vitest';
import { createPlainStore, type UseStore } from './accessor';
import { deepEqual } from './deepEqual';
import { createGlobalStore } from './globalStore';

type Counter = { count: number; note: string };

it('merges a record, replaces by a function, and is readable right after a change', () => {
  const changed = vi.fn();
  const useStore = createPlainStore(changed);
  const [getState, setState] = useStore<Counter>({ count: 0, note: 'kept' });
  setState({ count: 1 });
  expect(getState()).toEqual({ count: 1, note: 'kept' });
  setState(() => ({ count: 2, note: 'replaced' }));
  expect(getState()).toEqual({ count: 2, note: 'replaced' });
  expect(changed).toHaveBeenCalledTimes(2);
});

it('leaves the state alone when a reducer throws, and calls nobody', () => {
  const changed = vi.fn();
  const reducer = (_state: Counter, _action: string): Counter => {
    throw new Error('broken');
  };
  const [getState, dispatch] = createPlainStore(changed)({ count: 0, note: '' }, reducer);
  expect(() => dispatch('anything')).toThrow('broken');
  expect(getState()).toEqual({ count: 0, note: '' });
  expect(changed).not.toHaveBeenCalled();
});

it('lets a later slice read the earlier ones while both are built, and seeds each once', () => {
  const store = createGlobalStore<{ first: { state: Counter }; second: { state: Counter; seen: number } }>();
  const builders: Parameters<typeof store.open>[0] = {
    first: (useStore) => ({ state: useStore({ count: 7, note: '' })[0]() }),
    second: (useStore) => {
      const [getState] = useStore({ count: 0, note: '' });
      return { state: getState(), seen: store.getSlices().first.state.count };
    },
  };
  const build = store.open(builders);
  build();
  expect(store.getSlices().second.seen).toBe(7);
  expect(build()).toBe(false);
});

it('forgets a slice for whoever still writes to it', () => {
  const store = createGlobalStore<{ session: { state: Counter }; orders: { state: Counter } }>();
  const setters: ((update: Partial<Counter>) => void)[] = [];
  const builder = (useStore: UseStore) => {
    const [getState, setState] = useStore({ count: 0, note: '' });
    setters.push(setState);
    return { state: getState() };
  };
  store.open({ session: builder, orders: builder })();
  for (const setState of setters) setState({ count: 5 });
  store.forgetAllBut('session');
  store.open({ orders: builder })();
  setters[1]?.({ note: 'late reply' });
  expect(store.getSlices()).toEqual({
    session: { state: { count: 5, note: '' } },
    orders: { state: { count: 0, note: '' } },
  });
});

it('a slice begins with what it kept at a sign-out, and a late reply does not reach it', () => {
  const store = createGlobalStore<{ session: { state: Counter }; wizard: { state: Counter } }>();
  const setters: ((update: Partial<Counter>) => void)[] = [];
  const wizard = (useStore: UseStore) => {
    const [getState, setState] = useStore({ count: 0, note: '' });
    setters.push(setState);
    return { state: getState() };
  };
  wizard.keptAtSignOut = ({ count }: Counter) => ({ count, note: '' });
  store.open({ wizard })();
  setters[0]?.({ count: 5, note: 'Анна' });
  store.forgetAllBut('session');
  setters[0]?.({ count: 6 });
  store.open({ wizard })();
  expect(store.getSlices().wizard.state).toEqual({ count: 5, note: '' });
});

it.each<[string, unknown, unknown, boolean]>([
  ['records whatever the order of their fields', { a: 1, b: [2] }, { b: [2], a: 1 }, true],
  ['a missing field against an undefined one', { a: undefined }, { b: undefined }, false],
  ['maps by their entries', new Map([['a', { b: 1 }]]), new Map([['a', { b: 1 }]]), true],
  ['a changed set', new Set([1]), new Set([2]), false],
  ['dates by their time', new Date(5), new Date(5), true],
  ['a list and a record', [], {}, false],
  ['null and a record', null, {}, false],
  ['functions by identity', () => 1, () => 1, false],
])('compares %s', (_what, a, b, equal) => {
  expect(deepEqual(a, b)).toBe(equal);
  expect(deepEqual(b, a)).toBe(equal);
});
