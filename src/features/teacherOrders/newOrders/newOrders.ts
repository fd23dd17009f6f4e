import { type UseStore, useControls, useLocalStore, useSelector } from '../../../app/store';
import type { Dispatch } from './actions';
import { createFeedControls } from './feedControls';
import { createFilterControls } from './filterControls';
import { createFullOrderControls } from './fullOrderControls';
import { newOrdersForTeacherReducer } from './reducer';
import { type NewOrdersState, newOrdersForTeacherInitialState } from './state';

export const createNewOrdersControls = (
  getState: () => NewOrdersState,
  dispatch: Dispatch,
  getAreaId: () => number | undefined,
) => {
  const feed = createFeedControls(getState, dispatch, getAreaId);
  return {
    ...feed,
    ...createFilterControls(getState, dispatch, feed.getOrdersByFilter),
    ...createFullOrderControls(getState, dispatch, feed),
  };
};

/** The orders that a teacher may ask for: their feed, its filter, and the one that is open. */
export const useNewOrdersForTeacher = (useStore: UseStore = useLocalStore) => {
  const { getSessionState } = useSelector(({ session }) => session.controls);
  const [getState, dispatch] = useStore(newOrdersForTeacherInitialState, newOrdersForTeacherReducer);
  const controls = useControls(() =>
    createNewOrdersControls(getState, dispatch, () => getSessionState().userInfo?.area?.id),
  );
  return { state: getState(), controls };
};

declare module '../../../app/store' {
  interface Slices {
    newOrdersForTeacher: ReturnType<typeof useNewOrdersForTeacher>;
  }
}
