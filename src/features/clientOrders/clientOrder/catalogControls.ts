import { type CatalogueTeacher, searchTeachersIdsForOrderMW, searchTeachersMW } from '../../../api';
import { createPagedList } from '../../../app/pagedList';
import type { GetClientOrderState, SetClientOrderState } from './state';

const PAGE_SIZE = 16;
const onlyLatest = { abortUnfinished: true };

/** The teachers who match the order, page by page. */
export const createCatalogControls = (getState: GetClientOrderState, setState: SetClientOrderState) => {
  let orderId = 0;
  const list = createPagedList<CatalogueTeacher>({
    read: () => {
      const state = getState();
      return {
        items: state.catalogTeachers,
        ids: state.catalogTeachersIds,
        position: state.catalogTeachersPosition,
        loading: state.loadingCatalogTeachers,
        error: state.errorLoadingCatalogTeachers,
        empty: state.catalogTeachersIsEmpty,
      };
    },
    write: ({ items, ids, position, loading, error, empty }) =>
      setState({
        catalogTeachers: items,
        catalogTeachersIds: ids,
        catalogTeachersPosition: position,
        loadingCatalogTeachers: loading,
        errorLoadingCatalogTeachers: error,
        catalogTeachersIsEmpty: empty,
      }),
    loadIds: () => searchTeachersIdsForOrderMW({ orderId }, onlyLatest),
    loadPage: ({ ids }) => searchTeachersMW({ teachersIds: ids, orderId }, onlyLatest),
    pageSize: PAGE_SIZE,
    renewed: true,
  });

  const loadingFor = (load: () => Promise<unknown>) => async (id: number) => {
    orderId = id;
    await load();
  };

  return {
    /** Another order opens: what is on its way doesn't belong to it. */
    cancel: list.cancel,
    catalogControls: {
      loadCatalogTeachers: loadingFor(list.loadNext),
      retryLoadCatalogTeachers: loadingFor(list.retry),
    },
  };
};
