import type { TeacherRequest } from '../../../api';
import { declineTeacherRequestMW, getTeacherRequestMW, getTeacherRequestsMW } from '../../../api';
import { AppEvents, emit } from '../../../app/events';
import { onlyNewest } from '../../../app/latest';
import { createLoad } from '../../../app/load';
import { createPagedList } from '../../../app/pagedList';
import { type SetState, type UseStore, useControls, useLocalStore } from '../../../app/store';
import type { TeacherRequestStatus } from '../../../enums';
import { asDeleted, isMissingRecord, keepTone, tellFailedPress } from '../../../services';
import { type RequestsFilter, readStoredFilter, storeFilter } from './storedFilter';

type RequestsState = {
  loading: boolean;
  /** While set, nothing is loaded until the retry. */
  loadingError: boolean;
  empty: boolean;
  /** Where the next page begins. */
  offset: number;
  /** What the list is loaded by; missing until the device has told what it remembers. */
  filter?: RequestsFilter;
  /** As it is being edited. */
  draftFilter: RequestsFilter;
  teacherRequests: TeacherRequest[];

  /** The request of the open request screen; missing when there is none, or it couldn't be loaded. */
  request?: TeacherRequest;
  requestLoading: boolean;
  requestLoadingError: boolean;
};

const PAGE = 20;

const oneRequest = { request: undefined, requestLoading: true, requestLoadingError: false };

const emptyList = {
  loading: false,
  loadingError: false,
  empty: false,
  offset: 0,
  filter: undefined,
  draftFilter: { status: 0 },
  teacherRequests: [],
} satisfies Partial<RequestsState>;

export const initialState: RequestsState = { ...emptyList, ...oneRequest };

export const createRequestsControls = (getState: () => RequestsState, setState: SetState<RequestsState>) => {
  const getFilter = async () => {
    const { filter } = getState();
    if (filter) return filter;
    const stored = await readStoredFilter();
    // Another one may have been applied meanwhile.
    const applied = getState().filter;
    if (!applied) setState({ filter: stored, draftFilter: stored });
    return applied ?? stored;
  };

  const list = createPagedList<TeacherRequest>({
    read: () => {
      const { teacherRequests: items, offset: position, loadingError: error, loading, empty } = getState();
      return { items, position, error, loading, empty };
    },
    write: ({ items: teacherRequests, position: offset, error, loading, empty }) =>
      setState({ teacherRequests, offset, loadingError: !!error, loading, empty: empty && !error }),
    loadPage: async ({ offset }) => {
      const send = keepTone();
      const { status } = await getFilter();
      return send(() => getTeacherRequestsMW({ span: 0, status, sequenceLength: PAGE, offset }));
    },
    pageSize: PAGE,
    renewed: true,
  });
  const listByNewest = onlyNewest();
  const requestByNewest = onlyNewest();
  let openId: number | undefined;

  // A request may be open by then: the list closes only once the request's page lies over it.
  const reset = () => {
    list.cancel();
    setState(emptyList);
  };

  const load = createLoad({
    call: async (id: number) => {
      try {
        return await getTeacherRequestMW(id);
      } catch (error) {
        if (isMissingRecord(error)) return undefined;
        throw error;
      }
    },
    tell: (requestLoading, error) => setState({ requestLoading, requestLoadingError: !!error }),
    take: (request) => {
      setState({ request });
      // It was cancelled elsewhere, or here, though the answer got lost.
      if (!request && openId) list.remove(openId);
    },
    renewed: true,
  });

  const loadRequest = (id: number) => {
    openId = id;
    setState(oneRequest);
    return load(id);
  };

  const resetRequest = () => {
    load.cancel();
    openId = undefined;
    setState(oneRequest);
  };

  return {
    getRequests: list.loadNext,
    reloadRequests: list.retry,

    /** Begins with the first page; the returned clean-up forgets the list. */
    initialize: () => {
      list.reload();
      return listByNewest(reset);
    },

    /** Loads one request; the returned clean-up forgets it. */
    initializeRequest: (id: number) => {
      loadRequest(id);
      return requestByNewest(resetRequest);
    },

    reloadRequest: loadRequest,

    /** Cancels the open request, or the one that was open when the question came up. Its screen doesn't wait for that. */
    declineRequest: async (id = getState().request?.id) => {
      if (!id) return console.error('Нет отправленного запроса.');
      try {
        await declineTeacherRequestMW(id).catch(asDeleted);
        list.remove(id);
        if (openId !== id) return;
        // It was opened again meanwhile.
        load.cancel();
        setState({ request: undefined, requestLoading: false });
      } catch (error) {
        tellFailedPress(error);
      }
    },

    toggleFilterStatus: (status: TeacherRequestStatus) =>
      setState({ draftFilter: { status: getState().draftFilter.status ^ status } }),

    /** Shows the requests that fit the edited filter, which the device remembers. */
    applyFilter: () => {
      const { draftFilter, empty } = getState();
      storeFilter(draftFilter).catch((error) => emit(AppEvents.LOG_ERROR, error));
      setState({ filter: draftFilter });
      const loaded = list.reload();
      // Nothing found stays so until there is an answer.
      setState({ empty });
      return loaded;
    },
  };
};

/** The requests that the teacher has sent for new orders. */
export const useTeacherRequests = (useStore: UseStore = useLocalStore) => {
  const [getState, setState] = useStore(initialState);
  const controls = useControls(() => createRequestsControls(getState, setState));
  return { state: getState(), controls };
};

declare module '../../../app/store' {
  interface Slices {
    teacherRequests: ReturnType<typeof useTeacherRequests>;
  }
}
