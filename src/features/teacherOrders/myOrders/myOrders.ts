import type { MyOrderForTeacher } from '../../../api';
import { getMyOrderIdsForTeacherMW, getMyOrdersForTeacherByIdsMW } from '../../../api';
import { AppEvents, useEvent } from '../../../app/events';
import { onlyNewest } from '../../../app/latest';
import { createLoad } from '../../../app/load';
import { createPagedList } from '../../../app/pagedList';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';
import { quietly } from '../../../services';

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

const emptyList = {
  ids: undefined,
  position: 0,
  empty: false,
  loading: true,
  loadingError: false,
  myOrders: [],
};

const oneOrder = { myOrder: undefined, loadingOrder: true, loadingOrderError: false };

export const initialState: MyOrdersState = { ...emptyList, ...oneOrder };

export const createMyOrdersControls = (getState: () => MyOrdersState, setState: SetState<MyOrdersState>) => {
  const list = createPagedList<MyOrderForTeacher>({
    read: () => {
      const { myOrders: items, loadingError: error, ...rest } = getState();
      return { ...rest, items, error };
    },
    write: ({ items: myOrders, error, ids, position, loading, empty }) =>
      setState({ myOrders, loadingError: !!error, ids, position, loading, empty }),
    loadIds: getMyOrderIdsForTeacherMW,
    loadPage: ({ ids }) => getMyOrdersForTeacherByIdsMW({ ids }),
    renewed: true,
  });
  const listByNewest = onlyNewest();
  const orderByNewest = onlyNewest();

  // An order may be open by then: the list closes only once the order's page lies over it.
  const reset = () => {
    list.cancel();
    setState(emptyList);
  };

  const loadMyOrderFull = createLoad({
    call: (id: number) => getMyOrdersForTeacherByIdsMW({ ids: [id] }),
    tell: (loadingOrder, error) => setState({ loadingOrder, loadingOrderError: !!error }),
    take: ([myOrder]) => setState({ myOrder }),
    renewed: true,
  });

  /** Where it is in sight, as a row or on its page. */
  const rereadOrder = createLoad({
    call: (id: number) => quietly(() => getMyOrdersForTeacherByIdsMW({ ids: [id] })),
    tell: () => {},
    take: ([order]) => {
      const renew = (shown: MyOrderForTeacher) => (order && shown.id === order.id ? order : shown);
      const { myOrders, myOrder } = getState();
      setState({ myOrders: myOrders.map(renew), myOrder: myOrder && renew(myOrder) });
    },
  });

  const resetMyOrderFull = () => {
    loadMyOrderFull.cancel();
    setState(oneOrder);
  };

  return {
    getMyOrders: list.loadNext,
    reloadOrders: list.retry,

    /** Begins with the first page; the returned clean-up forgets the list. */
    initialize: () => {
      list.reload();
      return listByNewest(reset);
    },

    /** Loads one order; the returned clean-up forgets it. */
    initializeMyOrderFull: (id: number) => {
      loadMyOrderFull(id);
      return orderByNewest(resetMyOrderFull);
    },

    reloadMyOrderFull: loadMyOrderFull,
    rereadOrder,
  };
};

/** The orders that the teacher has received. */
export const useMyOrdersForTeacher = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(initialState);
  const controls = useControls(() => createMyOrdersControls(getState, setState));
  // A report changes the status.
  useEvent(AppEvents.REPORT_HAS_BEEN_SENT, controls.rereadOrder);
  return { state: getState(), controls };
};

declare module '../../../app/store' {
  interface Slices {
    myOrders: ReturnType<typeof useMyOrdersForTeacher>;
  }
}
