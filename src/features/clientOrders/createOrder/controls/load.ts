import { AppEvents, emit } from '../../../../app/events';
import { createLatest } from '../../../../app/latest';
import type { CreateOrderState, GetCreateOrderState, SetCreateOrderState } from '../state';

export const toError = (error: unknown) =>
  error instanceof Error ? error : new Error('Ошибка запроса', { cause: error });

/** Only the newest run counts, and none that began before the whole search was begun anew. */
export const createRuns = (getState: GetCreateOrderState) => {
  const runs = createLatest();
  return {
    start: () => {
      const isNewest = runs.start();
      const { startCount } = getState();
      return () => isNewest() && getState().startCount === startCount;
    },
    cancel: runs.cancel,
  };
};

type Load<Reply> = {
  /** How the state tells that the load is under way, or has failed. What must not be shown meanwhile goes here. */
  toFlags: (loading: boolean, error: Error | null) => Partial<CreateOrderState>;
  withReply: (state: CreateOrderState, reply: Reply) => CreateOrderState;
};

/**
 * What `createLoad` of `app/load.ts` does, within one search: only the reply to the newest request of the present search
 * is taken, and a failure doesn't keep the next request from being tried.
 */
export const createLoad = <Reply>(
  getState: GetCreateOrderState,
  setState: SetCreateOrderState,
  { toFlags, withReply }: Load<Reply>,
) => {
  const runs = createRuns(getState);
  const load = async (request: () => Promise<Reply>) => {
    const isCurrent = runs.start();
    setState(toFlags(true, null));
    try {
      const reply = await request();
      if (isCurrent()) setState((state) => withReply({ ...state, ...toFlags(false, null) }, reply));
    } catch (error) {
      if (isCurrent()) setState(toFlags(false, toError(error)));
      emit(AppEvents.LOG_ERROR, error);
    }
  };
  return Object.assign(load, { cancel: runs.cancel });
};
