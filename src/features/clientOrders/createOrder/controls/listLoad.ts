import { AppEvents, emit } from '../../../../app/events';
import { createLatest } from '../../../../app/latest';
import type { CreateOrderState, GetCreateOrderState, SetCreateOrderState } from '../state';

export const toError = (error: unknown) =>
  error instanceof Error ? error : new Error('Ошибка запроса', { cause: error });

type ListLoad<List> = {
  /** How the state tells that the load is under way, or has failed. */
  toFlags: (loading: boolean, error: Error | null) => Partial<CreateOrderState>;
  withList: (state: CreateOrderState, list: List) => CreateOrderState;
};

/**
 * Loads what a step offers. Only the reply to the newest request of the present search is taken, and a failure doesn't
 * keep the next request from being tried.
 */
export const createListLoad = <List>(
  getState: GetCreateOrderState,
  setState: SetCreateOrderState,
  { toFlags, withList }: ListLoad<List>,
) => {
  const loads = createLatest();
  return async (request: () => Promise<List>) => {
    const isNewest = loads.start();
    const { startCount } = getState();
    const isCurrent = () => isNewest() && getState().startCount === startCount;
    setState(toFlags(true, null));
    try {
      const list = await request();
      if (isCurrent()) setState((state) => ({ ...withList(state, list), ...toFlags(false, null) }));
    } catch (error) {
      if (isCurrent()) setState(toFlags(false, toError(error)));
      emit(AppEvents.LOG_ERROR, error);
    }
  };
};
