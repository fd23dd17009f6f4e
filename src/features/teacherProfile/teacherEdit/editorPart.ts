import type { SetState } from '../../../app/store';

/** One editor's part of the slice's state. */
export type EditorPart<State> = {
  get: () => State;
  change: (changes: Partial<State>) => void;
  /** Closes the editor and forgets what was in it. */
  reset: () => void;
};

/** What follows a press of the button that saves: either the entry can be stored, or its messages say what to mend. */
export type Check<Entry, Validity> = { onValid: (entry: Entry) => void; onInvalid?: (validity: Validity) => void };

export const createEditorPart = <Slice extends object, Name extends keyof Slice>(
  getState: () => Slice,
  setState: SetState<Slice>,
  name: Name,
  initialState: Slice[Name],
): EditorPart<Slice[Name]> => {
  const put = (part: Slice[Name]) => setState((state) => ({ ...state, [name]: part }));
  return {
    get: () => getState()[name],
    change: (changes) => put({ ...getState()[name], ...changes }),
    reset: () => put(initialState),
  };
};
