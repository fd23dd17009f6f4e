import { createLatest } from '../../../app/latest';
import { deepEqual, remadeWithItsValues } from '../../../app/store';
import type { EditorAction, LoadActionPrefix } from './actions';
import type { List } from './lists';
import type { ClientOrderEditorState } from './state';

export type Dispatch = (action: EditorAction) => void;
export type GetState = () => ClientOrderEditorState;
type Cancel = () => void;
/** A search waits until the typing rests; `atOnce` skips that. */
type ListLoad = (options?: { atOnce?: boolean }) => Cancel;

/** An error keeps its own words; anything else gets those of the load. */
export const toError = (reason: unknown, failure: string) =>
  reason instanceof Error ? reason : new Error(failure, { cause: reason });

type Load<Reply> = {
  prefix: LoadActionPrefix;
  request: () => Promise<Reply>;
  succeed: (reply: Reply) => EditorAction[];
  failure: string;
  /** Asked when the reply has come. */
  isWanted?: () => boolean;
  isLogged?: boolean;
};

/** The editor's loads. What comes for an order that has been left changes nothing. */
export const createLoads = (getState: GetState, dispatch: Dispatch) => {
  const visits = createLatest();
  let isOpen = visits.start();

  const run = <Reply>({ isWanted = () => true, isLogged = true, ...load }: Load<Reply>): Cancel => {
    const isSameVisit = isOpen;
    let isCancelled = false;
    const counts = () => !isCancelled && isSameVisit() && isWanted();

    const follow = async () => {
      dispatch({ type: `${load.prefix}_START` });
      try {
        const reply = await load.request();
        if (counts()) load.succeed(reply).forEach(dispatch);
      } catch (reason) {
        if (!counts()) return;
        const error = toError(reason, load.failure);
        if (isLogged) console.error(error);
        dispatch({ type: `${load.prefix}_ERROR`, payload: { error } });
      }
    };
    follow();
    return () => {
      isCancelled = true;
    };
  };

  const createListLoad =
    <Inputs, Reply>({ getInputs, request, delay, ...list }: List<Inputs, Reply>): ListLoad =>
    ({ atOnce = false } = {}) => {
      const start = () => {
        const inputs = getInputs(getState());
        if (!inputs) return undefined;
        return run({
          ...list,
          request: () => request(inputs),
          // The client may have chosen another region meanwhile, say.
          isWanted: () => deepEqual(inputs, getInputs(getState())),
        });
      };
      if (!delay || atOnce) return start() ?? (() => {});
      let cancel: Cancel | undefined;
      const timer = setTimeout(() => {
        cancel = start();
      }, delay);
      return () => {
        clearTimeout(timer);
        cancel?.();
      };
    };

  return {
    run,
    createListLoad,

    /** The returned function gives the load: a new function whenever what the list depends on has changed. */
    createRemadeListLoad: <Inputs, Reply>(list: List<Inputs, Reply>) => {
      const load = createListLoad(list);
      const remake = () => ({
        inputs: list.getInputs(getState()),
        load: remadeWithItsValues<ListLoad>((options) => load(options)),
      });
      let made = remake();
      return () => {
        if (!deepEqual(made.inputs, list.getInputs(getState()))) made = remake();
        return made.load;
      };
    },

    /** The order is left: nothing that is under way for it counts. */
    leave: () => {
      isOpen = visits.start();
    },
  };
};
