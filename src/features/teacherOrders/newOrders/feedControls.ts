import { getNewOrdersMW, getOrdersFilterForTeacherMW, type RemoteOrdersFilter, searchOrdersMW } from '../../../api';
import { createLatest, onlyNewest } from '../../../app/latest';
import { createPagedList } from '../../../app/pagedList';
import { isSentQuietly, keepTone } from '../../../services';
import { newOrdersForTeacherActions as actions, type Dispatch } from './actions';
import { processNewOrdersFilterCacheableData } from './filter/catalogues';
import { isSameFilter } from './filter/comparison';
import { convertUiFilterObjectToRemoteFilterObject } from './filter/conversions';
import { initialFilter } from './filter/filter';
import type { FeedOrder, NewOrdersState } from './state';

export const createFeedControls = (
  getState: () => NewOrdersState,
  dispatch: Dispatch,
  getAreaId: () => number | undefined,
) => {
  /** The filter that the server has. One that is applied here comes to it with a search, which may fail. */
  let stored: RemoteOrdersFilter | null = null;

  const takeStored = (filter: Parameters<typeof actions.initializeFilterSuccess>[0]) => {
    dispatch(actions.initializeFilterSuccess(filter));
    stored = getState().remoteFilter;
  };

  const list = createPagedList<FeedOrder>({
    read: () => {
      const {
        ids,
        orders: items,
        pointer: position,
        requestOrders: loading,
        getOrdersError: error,
        empty,
      } = getState();
      return { ids, items, position, loading, error, empty };
    },
    write: ({ ids, items: orders, position: pointer, loading: requestOrders, error, empty }) =>
      dispatch(actions.setOrdersList({ ids, orders, pointer, requestOrders, getOrdersError: Boolean(error), empty })),
    loadIds: async () => {
      const send = keepTone();
      if (!getState().remoteFilter) await loadFilter();
      else if (isSentQuietly()) await followFilter();
      const { remoteFilter } = getState();
      // The feed has been closed meanwhile.
      if (!remoteFilter) return [];
      const ids = await send(() => searchOrdersMW({ filter: remoteFilter }));
      stored = remoteFilter;
      return ids;
    },
    loadPage: async ({ ids }) => {
      const orders = await getNewOrdersMW({ ids });
      const viewed = new Set(getState().orders.flatMap((order) => (order.viewed ? order.id : [])));
      // An order without a subject can't be shown.
      return orders.flatMap((order) => (order.subject ? { ...order, viewed: viewed.has(order.id) } : []));
    },
    renewed: true,
  });
  const filterWork = createLatest();
  const byNewest = onlyNewest();

  /** The teacher's own filter; without one, all orders that fit his region. Districts stay behind when he has moved. */
  const getFilter = async (areaId: number): Promise<RemoteOrdersFilter> => {
    const own = await getOrdersFilterForTeacherMW();
    if (!own) return convertUiFilterObjectToRemoteFilterObject({ ...initialFilter, areaId });
    return own.areaId === areaId ? own : { ...own, areaId, districts: [] };
  };

  /** The server keeps the filter of every search: a renewed one must not take back what another device has chosen. */
  const followFilter = async () => {
    const { remoteFilter: before } = getState();
    if (before !== stored) return;
    const remoteFilter = await getFilter(getState().filter.areaId);
    const { filter, nextRemoteFilter } = getState();
    if (getState().remoteFilter !== before || isSameFilter(remoteFilter, before)) return;
    takeStored({ ...filter, remoteFilter });
    // What is being chosen here stays.
    if (!isSameFilter(nextRemoteFilter, before)) dispatch(actions.setOrdersFilter(filter));
  };

  const loadFilter = async () => {
    const isCurrent = filterWork.start();
    try {
      const areaId = getAreaId();
      if (!areaId) throw new Error('У репетитора не указан регион');
      const [remoteFilter, catalogues] = await Promise.all([
        getFilter(areaId),
        processNewOrdersFilterCacheableData({ areaId }),
      ]);
      if (isCurrent()) takeStored({ remoteFilter, ...catalogues });
    } catch (error) {
      if (isCurrent()) dispatch(actions.initializeFilterError());
      throw error;
    }
  };

  const reset = () => {
    filterWork.cancel();
    list.cancel();
    dispatch(actions.reset());
  };

  const restart = () => {
    reset();
    return list.reload();
  };

  return {
    /** Begins with the teacher's filter, a search and the first page; the returned clean-up forgets the feed. */
    initialize: () => {
      restart();
      return byNewest(reset);
    },

    /** Searches by the applied filter and begins with the first page. */
    getOrdersByFilter: list.reload,

    /** The next page. Until the filter is there, there is nothing to search by. */
    loadOrders: async () => {
      if (getState().remoteFilter) await list.loadNext();
    },

    /** Tries again what failed: the filter, the search or the page. */
    reloadOrders: async () => {
      const { getOrdersError, initializeFilterError } = getState();
      if (initializeFilterError) await restart();
      else if (getOrdersError) await list.retry();
    },

    markOrderAsViewed: (orderId: number) => {
      const { orders } = getState();
      dispatch(
        actions.setOrdersList({
          orders: orders.map((order) => (order.id === orderId ? { ...order, viewed: true } : order)),
        }),
      );
    },

    removeOrderFromList: list.remove,
  };
};
