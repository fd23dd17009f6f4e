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

const applyUpdate = (state: object, change: unknown) => {
  const update = change as Update<object>;
  return typeof update === 'function' ? update(state) : { ...state, ...update };
};

type Place = {
  read: () => object;
  write: (state: object) => void;
  /** What the place held before, to begin with in place of the initial state. */
  kept?: object;
};

/** The accessor over any place that can hold a state. The first call seeds it; `onChange` hears of every change. */
export const createStoreIn = ({ read, write, kept }: Place, onChange: () => void): UseStore => {
  let pair: [read: () => object, change: (change: unknown) => void] | undefined;
  const access = (initial: Initial<object>, reducer: Reducer<object, unknown> = applyUpdate) => {
    if (!pair) {
      write(kept ?? (typeof initial === 'function' ? initial() : initial));
      const change = (action: unknown) => {
        write(reducer(read(), action));
        onChange();
      };
      pair = [read, change];
    }
    return pair;
  };
  return access as UseStore;
};

/** A store of one state that lives in a variable. It needs no rendering: tests drive slices with it. */
export const createPlainStore = (onChange: () => void = () => {}): UseStore => {
  let state: object = {};
  const write = (next: object) => {
    state = next;
  };
  return createStoreIn({ read: () => state, write }, onChange);
};
