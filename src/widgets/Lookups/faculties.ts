import { AppEvents, emit } from '../../app/events';
import { createLatest } from '../../app/latest';
import { nameMatches } from '../../app/names';
import type { SetState } from '../../app/store';
import { emptySearch, type PlaceId, type Search } from './lookups';

export type FacultiesSearch<Item> = Search<Item> & {
  /** Of the institution; absent until they have come. */
  all?: readonly Item[];
};

const filtered = <Item extends { name: string }>(all: readonly Item[], query: string) =>
  all.filter(({ name }) => nameMatches(name, query));

/**
 * Loads the faculties of an institution once and filters them from then on. The text that the field opens with is the
 * chosen faculty's name: it filters nothing until it is edited.
 */
export const createFacultiesSearch = <Item extends { name: string }>(
  getState: () => FacultiesSearch<Item>,
  setState: SetState<FacultiesSearch<Item>>,
  ask: (institutionId: number) => Promise<readonly Item[]>,
) => {
  const requests = createLatest();

  const load = async (institutionId: number, openedWith: string) => {
    const isCurrent = requests.start();
    setState({ found: [], all: undefined, loading: true, failed: false });
    try {
      const all = await ask(institutionId);
      if (!isCurrent()) return;
      const { searchTerm } = getState();
      setState({ all, found: searchTerm === openedWith ? all : filtered(all, searchTerm), loading: false });
    } catch (error) {
      emit(AppEvents.LOG_ERROR, error);
      if (isCurrent()) setState({ loading: false, failed: true });
    }
  };

  return {
    search: (searchTerm: string, institutionId: PlaceId) => {
      const { all, loading, placeId } = getState();
      const isSame = institutionId === placeId;
      setState({ searchTerm, placeId: institutionId });
      if (isSame && all) setState({ found: filtered(all, searchTerm) });
      else if (institutionId && !(isSame && loading)) load(institutionId, searchTerm);
    },
    /** Faculties that come after their field has closed are not kept: the next opening may be another institution's. */
    reset: () => {
      requests.cancel();
      setState({ ...emptySearch, all: undefined });
    },
  };
};
