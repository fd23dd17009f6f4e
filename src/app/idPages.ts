export const PAGE_SIZE = 20;

type Walk<Id, Item> = {
  ids: readonly Id[];
  /** How many ids have been asked for. */
  position: number;
  load: (ids: Id[]) => Promise<Item[]>;
};

/**
 * Long lists know all their ids first and load the records page by page. The walk goes by position in the ids: a reply
 * that lacks a record neither repeats nor skips another.
 */
export const loadNextPage = async <Id, Item>({ ids, position, load }: Walk<Id, Item>) => {
  const page = ids.slice(position, position + PAGE_SIZE);
  return { items: page.length ? await load(page) : [], position: position + page.length };
};
