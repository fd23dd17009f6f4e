import { AppEvents, emit } from './events';
import { createLatest } from './latest';
import { keepTone, quietly } from './quietly';
import { createRenewal } from './renewal';

/** A long list that comes page by page. Slices keep it in their own state, under their own names. */
export type PagedList<Item, Id = number> = {
  items: Item[];
  /** Of all items, where the server tells them first. */
  ids?: Id[];
  /** How many items have been asked for. Without ids the first empty page is the end, which makes it `Infinity`. */
  position: number;
  loading: boolean;
  /** What the last load threw. While set, nothing is loaded until the retry. */
  error?: unknown;
  /** The server has nothing to show. */
  empty: boolean;
};

type Page<Id> = {
  /** The ids of this page; none in a list that knows no ids. */
  ids: Id[];
  /** Where the page begins. */
  offset: number;
};

type PagedListOptions<Item, Id> = {
  read: () => PagedList<Item, Id>;
  write: (list: PagedList<Item, Id>) => void;
  /** For lists that learn all their ids first and then ask for the records of some. */
  loadIds?: () => Promise<Id[]>;
  loadPage: (page: Page<Id>) => Promise<Item[]>;
  /** How far a page goes, though less may come. Without it an offset moves on by what has come, and ids by 20. */
  pageSize?: number;
  /** Tells an item from the others where its `id` doesn't. */
  identify?: (item: Item) => unknown;
  /**
   * From its first page until `cancel`, what was read of the list is read anew whenever the person comes back to it. A
   * load of several steps begins with `keepTone()`.
   */
  renewed?: boolean;
};

const hasEnded = ({ ids, position }: Pick<PagedList<unknown, unknown>, 'ids' | 'position'>) =>
  position >= (ids?.length ?? Number.POSITIVE_INFINITY);

/**
 * Loads a list page by page. The walk goes by position, so that a reply which lacks a record neither repeats nor skips
 * another. Replies to a list that has been closed, begun anew or left by its user change nothing.
 *
 *   const list = createPagedList({ read, write, loadIds: getOrderIdsMW, loadPage: ({ ids }) => getOrdersMW({ ids }) });
 *   const list = createPagedList({ read, write, loadPage: ({ offset }) => getInvoicesMW({ offset, length: 20 }) });
 */
export const createPagedList = <Item extends { id: Id }, Id = number>({
  read,
  write,
  loadIds,
  loadPage,
  pageSize,
  identify = ({ id }) => id,
  renewed = false,
}: PagedListOptions<Item, Id>) => {
  type Part = Pick<PagedList<Item, Id>, 'ids' | 'position' | 'items'>;

  const idsAtOnce = pageSize ?? 20;
  const work = createLatest();
  let isLoading = () => false;

  const change = (changes: Partial<PagedList<Item, Id>>) => write({ ...read(), ...changes });

  const finish = (changes: Partial<PagedList<Item, Id>>) => {
    work.cancel();
    change({ ...changes, loading: false });
  };

  /** What comes next, and the position behind it. */
  const readOn = async ({ ids, position, items }: Part) => {
    const send = keepTone();
    const known = new Set(items.map(identify));
    let next = position;
    let added: Item[] = [];
    // Records can have gone since the ids came, or all be there already. A page without any would look like the end.
    while (added.length === 0 && !hasEnded({ ids, position: next })) {
      const offset = next;
      const page = await send(() => loadPage({ ids: ids?.slice(offset, offset + idsAtOnce) ?? [], offset }));
      if (ids) next += idsAtOnce;
      else next = page.length ? offset + (pageSize ?? page.length) : Number.POSITIVE_INFINITY;
      // What is new at the server's top moves the rest down: the next page then begins with items that are there already.
      added = page.filter((item) => !known.has(identify(item)));
    }
    return { added, position: next };
  };

  /** As far as it has been read, with what has come above that since. */
  const readAnew = async (isWanted: () => boolean) => {
    const { ids: formerIds, position: formerEnd } = read();
    const ids = loadIds && (await quietly(loadIds));
    const seen = new Set(formerIds?.slice(0, formerEnd));
    const end = Math.max(formerEnd, ...(ids ?? []).map((id, index) => (seen.has(id) ? index + 1 : 0)));
    let list: Part = { ids, position: 0, items: [] };
    do {
      const { added, position } = await quietly(() => readOn(list));
      list = { ids, position, items: [...list.items, ...added] };
    } while (isWanted() && list.position < end && !hasEnded(list));
    return list;
  };

  const renewal = createRenewal<Part>((list) => change({ ...list, error: undefined, empty: list.items.length === 0 }));

  /** Loads the next page, unless one is on its way, the last one failed, or all are there. Gives what has come. */
  const loadNext = async (): Promise<Item[]> => {
    if (isLoading() || read().error || hasEnded(read())) return [];
    const isCurrent = work.start();
    isLoading = isCurrent;
    if (renewed && read().position === 0) renewal.start(readAnew);
    change({ loading: true });
    try {
      const ids = read().ids ?? (await loadIds?.());
      if (!isCurrent()) return [];
      change({ ids });
      const { added, position } = await readOn(read());
      if (!isCurrent()) return [];
      const items = [...read().items, ...added];
      finish({ items, position, empty: items.length === 0 });
      return added;
    } catch (error) {
      if (isCurrent()) finish({ error });
      emit(AppEvents.LOG_ERROR, error);
      return [];
    }
  };

  return {
    loadNext,

    retry: () => {
      change({ error: undefined });
      return loadNext();
    },

    /** Begins anew with the first page. */
    reload: () => {
      work.cancel();
      change({ items: [], ids: undefined, position: 0, error: undefined, empty: false });
      return loadNext();
    },

    /** The list is closed: what is on its way no longer counts. */
    cancel: () => {
      work.cancel();
      renewal.stop();
    },

    /** Takes out an item that is no more, whether it has been loaded or not. */
    remove: (id: Id) => {
      const { ids, position, items: before } = read();
      const place = ids ? ids.indexOf(id) : before.findIndex((item) => item.id === id);
      if (place < 0) return;
      const items = before.filter((item) => item.id !== id);
      const rest = { ids: ids?.filter((other) => other !== id), position: place < position ? position - 1 : position };
      change({ ...rest, items, empty: items.length === 0 && hasEnded(rest) });
      // The page on its way was asked for by the old positions.
      if (isLoading()) {
        work.cancel();
        loadNext();
      }
    },
  };
};
