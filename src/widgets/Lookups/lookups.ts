import { AppEvents, emit } from '../../app/events';
import { createLatest } from '../../app/latest';
import type { SetState } from '../../app/store';

export type Lookup<Item> = {
  found: readonly Item[];
  /** Until the newest request is answered, the wait before it included. */
  loading: boolean;
  failed: boolean;
};

export const nothingFound = { found: [], loading: false, failed: false };

export type ListOptions<Item, Argument> = {
  ask: (argument: Argument) => Promise<readonly Item[]>;
  /** Whether the list before stays until the reply comes. */
  keepsFound?: boolean;
};

/** Loads a whole list, each time that it is opened. */
export const createListLoad = <Item, Argument>(
  setState: SetState<Lookup<Item>>,
  { ask, keepsFound = false }: ListOptions<Item, Argument>,
) => {
  const requests = createLatest();
  return async (argument: Argument) => {
    const isCurrent = requests.start();
    const started = { loading: true, failed: false };
    setState(keepsFound ? started : { ...started, found: [] });
    try {
      const found = await ask(argument);
      if (isCurrent()) setState({ found, loading: false });
    } catch (error) {
      console.error(error);
      if (isCurrent()) setState({ loading: false, failed: true });
    }
  };
};

/** A region, a city or an institution. */
export type PlaceId = number | null | undefined;

export type Search<Item> = Lookup<Item> & { searchTerm: string; placeId?: PlaceId };

export const emptySearch = { ...nothingFound, searchTerm: '' };

export type SearchOptions<Item> = {
  ask: (query: string, placeId: number) => Promise<readonly Item[]>;
  /** Asks only within a place. */
  withinPlace?: boolean;
};

const TYPING_REST = 300;

/**
 * Searches on the server while a text is typed: one request when the typing rests, with the text of that moment. What was
 * found in another place never shows.
 */
export const createSearch = <Item>(
  getState: () => Search<Item>,
  setState: SetState<Search<Item>>,
  { ask, withinPlace = false }: SearchOptions<Item>,
) => {
  const requests = createLatest();
  let timer: ReturnType<typeof setTimeout> | undefined;

  const load = async () => {
    timer = undefined;
    const { searchTerm, placeId } = getState();
    if (withinPlace && !placeId) return setState({ loading: false });
    const isCurrent = requests.start();
    setState({ loading: true, failed: false });
    try {
      const found = await ask(searchTerm, placeId ?? 0);
      if (isCurrent()) setState({ found, loading: timer !== undefined });
    } catch (error) {
      emit(AppEvents.LOG_ERROR, error);
      if (isCurrent()) setState({ loading: timer !== undefined, failed: timer === undefined });
    }
  };

  return {
    search: (searchTerm: string, placeId?: PlaceId) => {
      const isElsewhere = withinPlace && placeId && placeId !== getState().placeId;
      if (isElsewhere) {
        requests.cancel();
        setState({ found: [] });
      }
      setState({ searchTerm, placeId });
      if (withinPlace && !placeId) return;
      setState({ loading: true, failed: false });
      clearTimeout(timer);
      timer = setTimeout(load, TYPING_REST);
    },
    /** Empties the field. A search that still waits for the typing to rest then asks with the emptied text. */
    reset: () => setState(emptySearch),
  };
};
