import type { OrderForClient } from '../../../api';
import { getClientOrdersIdsMW, getClientOrdersMW } from '../../../api';
import { AppEvents, emit } from '../../../app/events';
import { loadNextPage } from '../../../app/idPages';
import { createLatest } from '../../../app/latest';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';
import { AbortRequestError } from '../../../services';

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
  const work = createLatest();

  const loadIds = async () => {
    const known = getState().ordersIds;
    return known.length ? known : getClientOrdersIdsMW(onlyLatest);
  };

  const loadOrders = async () => {
    if (getState().loading || getState().errorLoading) return;
    const isCurrent = work.start();
    setState({ loading: true });
    try {
      const ordersIds = await loadIds();
      if (!isCurrent()) return;
      setState({ ordersIds, isEmpty: ordersIds.length === 0 });
      const load = (ids: number[]) => getClientOrdersMW({ ids }, onlyLatest);
      const { items, position } = await loadNextPage({ ids: ordersIds, position: getState().position, load });
      if (!isCurrent()) return;
      setState({ orders: [...getState().orders, ...items], position, loading: false });
    } catch (errorLoading) {
      if (isCurrent() && !(errorLoading instanceof AbortRequestError)) setState({ loading: false, errorLoading });
      emit(AppEvents.LOG_ERROR, errorLoading);
    }
  };

  const reset = () => {
    work.cancel();
    setState(initialState);
  };

  return {
    loadOrders,

    initialize: () => {
      loadOrders();
      return reset;
    },

    retryLoadOrders: () => {
      setState({ errorLoading: undefined });
      loadOrders();
    },

    /** Takes a cancelled order out of the list, whether it has been read or not. */
    filterOrders: (orderId: number) => {
      const { ordersIds, position, orders, loading } = getState();
      const place = ordersIds.indexOf(orderId);
      if (place < 0) return;
      setState({
        ordersIds: ordersIds.filter((id) => id !== orderId),
        position: place < position ? position - 1 : position,
        orders: orders.filter(({ id }) => id !== orderId),
      });
      // A page under way was asked for by the old ids.
      if (loading) {
        setState({ loading: false });
        loadOrders();
      }
    },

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
