type WithId = { id: number };
/** An entry as an editor has it: a new one has no id yet. */
export type Draft<Entry extends WithId> = Omit<Entry, 'id'> & { id?: number | null };

/** The next id for an entry that the server hasn't stored yet: -1, -2 and so on. */
export const getMinId = ({ items }: { items: readonly WithId[] }) => Math.min(0, ...items.map(({ id }) => id)) - 1;

/** Replaces the entry with the same id. An entry without an id is added at the end, with a temporary one. */
export const getUpdatedList = <Entry extends WithId>({
  item,
  items,
}: {
  item: Draft<Entry>;
  items: readonly Entry[];
}) => {
  if (!item.id) return [...items, { ...item, id: getMinId({ items }) } as Entry];
  const index = items.findIndex(({ id }) => id === item.id);
  return items.map((entry, position) => (position === index ? (item as Entry) : entry));
};

export const isItemInList = ({ item, list }: { item: WithId; list: readonly WithId[] }) =>
  list.some(({ id }) => id === item.id);

export const toggleItemInList = <Item extends WithId>({ item, list }: { item: Item; list: readonly Item[] }) =>
  isItemInList({ item, list }) ? list.filter(({ id }) => id !== item.id) : [...list, item];
