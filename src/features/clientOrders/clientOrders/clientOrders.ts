import type { OrderForClient } from '../../../api';
import { getClientOrdersIdsMW, getClientOrdersMW } from '../../../api';
import { onlyNewest } from '../../../app/latest';
import { createPagedList } from '../../../app/pagedList';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';

type ClientOrdersState = {
  loading: boolean;
  /** While set, nothing is loaded until the retry. */
  errorLoading?: unknown;
  ordersIds: number[];
  /** How many of the ids have been asked for. */
  position: number;
  isEmpty: boolean;
  orders: OrderForClient[];
};

export const initialState: ClientOrdersState = {
  loading: false,
  errorLoading: undefined,
  ordersIds: [],
  position: 0,
  isEmpty: false,
  orders: [],
};

const onlyLatest = { abortUnfinished: true };

export const createClientOrdersControls = (
  getState: () => ClientOrdersState,
  setState: SetState<ClientOrdersState>,
) => {
  const list = createPagedList<OrderForClient>({
    read: () => {
      const { orders: items, ordersIds, errorLoading: error, isEmpty: empty, ...rest } = getState();
      // A client without orders may have made his first one since: the next load asks again.
      return { ...rest, items, ids: ordersIds.length ? ordersIds : undefined, error, empty };
    },
    write: ({ items: orders, ids: ordersIds = [], error: errorLoading, empty: isEmpty, position, loading }) =>
      setState({ orders, ordersIds, errorLoading, isEmpty, position, loading }),
    loadIds: () => getClientOrdersIdsMW(onlyLatest),
    loadPage: ({ ids }) => getClientOrdersMW({ ids }, onlyLatest),
    renewed: true,
  });
  const byNewest = onlyNewest();

  const reset = () => {
    list.cancel();
    setState(initialState);
  };

  return {
    loadOrders: list.loadNext,
    retryLoadOrders: list.retry,
    reloadOrders: list.reload,

    /** Begins with the first page; the returned clean-up forgets the list. */
    initialize: () => {
      list.reload();
      return byNewest(reset);
    },

    /** Takes a cancelled order out of the list, whether it has been read or not. */
    filterOrders: list.remove,

    setOrderRequestsEnabledFlag: (orderId: number, isRequestsEnabled: boolean) =>
      setState({
        orders: getState().orders.map((order) => (order.id === orderId ? { ...order, isRequestsEnabled } : order)),
      }),
  };
};

/** The client's own orders. */
export const useClientOrders = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(initialState);
  const controls = useControls(() => createClientOrdersControls(getState, setState));
  return { state: getState(), controls };
};

declare module '../../../app/store' {
  interface Slices {
    clientOrders: ReturnType<typeof useClientOrders>;
  }
}
