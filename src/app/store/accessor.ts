/** A partial record is merged into the state; a function's result replaces it. */
export type Update<State> = Partial<State> | ((state: State) => State);
export type SetState<State> = (update: Update<State>) => void;
export type Reducer<State, Action> = (state: State, action: Action) => State;
export type Initial<State> = State | (() => State);

/**
 * What a slice is written against: where its state lives is the caller's business. Without a reducer it gives the
 * state's reader and `setState`, with one the reader and `dispatch`.
 */
export interface UseStore {
  <State extends object>(initial: Initial<State>): [getState: () => State, setState: SetState<State>];
  <State extends object, Action>(
    initial: Initial<State>,
    reducer: Reducer<State, Action>,
  ): [getState: () => State, dispatch: (action: Action) => void];
}

const applyUpdate = (state: object, update: Update<object>) =>
  typeof update === 'function' ? update(state) : { ...state, ...update };

/** The accessor pair over any place that can hold a value. Needs no rendering: tests drive slices with it. */
export const createAccessor = (
  read: () => object,
  write: (state: object) => void,
  reducer: Reducer<object, unknown> = (state, update) => applyUpdate(state, update as Update<object>),
): [() => object, (change: unknown) => void] => [read, (change) => write(reducer(read(), change))];

export const initialValue = (initial: Initial<object>) => (typeof initial === 'function' ? initial() : initial);

/** A store of one state that lives in a variable; `onChange` hears of every change. */
export const createPlainStore = (onChange: () => void = () => {}): UseStore => {
  let pair: ReturnType<typeof createAccessor> | undefined;
  const access = (initial: Initial<object>, reducer?: Reducer<object, unknown>) => {
    if (!pair) {
      let state = initialValue(initial);
      const write = (next: object) => {
        state = next;
        onChange();
      };
      pair = createAccessor(() => state, write, reducer);
    }
    return pair;
  };
  return access as UseStore;
};
