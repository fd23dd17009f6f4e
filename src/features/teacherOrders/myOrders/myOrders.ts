import type { MyOrderForTeacher } from '../../../api';
import { getMyOrderIdsForTeacherMW, getMyOrdersForTeacherByIdsMW } from '../../../api';
import { AppEvents, emit } from '../../../app/events';
import { loadNextPage } from '../../../app/idPages';
import { createLatest, onlyNewest } from '../../../app/latest';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';

type MyOrdersState = {
  /** Of all taken orders, fetched once a start of the list. */
  ids?: number[];
  /** How many of the ids have been asked for. */
  position: number;
  empty: boolean;
  loading: boolean;
  /** While set, nothing is loaded until the retry. */
  loadingError: boolean;
  myOrders: MyOrderForTeacher[];

  /** The order of the open order screen; missing when the teacher has none with that id. */
  myOrder?: MyOrderForTeacher;
  loadingOrder: boolean;
  loadingOrderError: boolean;
};

const oneOrder = { myOrder: undefined, loadingOrder: true, loadingOrderError: false };

export const initialState: MyOrdersState = {
  ids: undefined,
  position: 0,
  empty: false,
  loading: true,
  loadingError: false,
  myOrders: [],
  ...oneOrder,
};

export const createMyOrdersControls = (getState: () => MyOrdersState, setState: SetState<MyOrdersState>) => {
  const listWork = createLatest();
  const orderWork = createLatest();
  const byNewest = onlyNewest();

  const getIds = async () => {
    const ids = getState().ids ?? (await getMyOrderIdsForTeacherMW());
    return { ids, empty: ids.length === 0 };
  };

  const getMyOrders = async () => {
    if (getState().loadingError) return;
    const isCurrent = listWork.start();
    setState({ loading: true });
    try {
      const known = await getIds();
      if (!isCurrent()) return;
      setState(known);
      const load = (ids: number[]) => getMyOrdersForTeacherByIdsMW({ ids });
      const { items, position } = await loadNextPage({ ids: known.ids, position: getState().position, load });
      if (!isCurrent()) return;
      setState({ myOrders: [...getState().myOrders, ...items], position, loading: false });
    } catch (error) {
      if (isCurrent()) setState({ loading: false, loadingError: true });
      emit(AppEvents.LOG_ERROR, error);
    }
  };

  const reset = () => {
    listWork.cancel();
    setState(initialState);
  };

  const loadMyOrderFull = async (id: number) => {
    const isCurrent = orderWork.start();
    setState(oneOrder);
    try {
      const [myOrder] = await getMyOrdersForTeacherByIdsMW({ ids: [id] });
      if (isCurrent()) setState({ myOrder, loadingOrder: false });
    } catch (error) {
      if (isCurrent()) setState({ loadingOrder: false, loadingOrderError: true });
      emit(AppEvents.LOG_ERROR, error);
    }
  };

  const resetMyOrderFull = () => {
    orderWork.cancel();
    setState(oneOrder);
  };

  return {
    getMyOrders,

    initialize: () => {
      getMyOrders();
      return reset;
    },

    reloadOrders: () => {
      setState({ loadingError: false });
      getMyOrders();
    },

    /** Loads one order; the result forgets it. */
    initializeMyOrderFull: (id: number) => {
      loadMyOrderFull(id);
      return byNewest(resetMyOrderFull);
    },

    reloadMyOrderFull: loadMyOrderFull,
  };
};

/** The orders that the teacher has received. */
export const useMyOrdersForTeacher = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(initialState);
  const controls = useControls(() => createMyOrdersControls(getState, setState));
  return { state: getState(), controls };
};

declare module '../../../app/store' {
  interface Slices {
    myOrders: ReturnType<typeof useMyOrdersForTeacher>;
  }
}
