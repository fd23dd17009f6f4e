import { Missing } from './replies';

/** The record with the id, or an answer with status 404. */
export const byId = <Item extends { id: number }>(items: readonly Item[], id: number | null | undefined): Item => {
  const item = items.find((one) => one.id === id);
  if (!item) throw new Missing(`There is no record ${id}`);
  return item;
};

/** The records with the ids, in the order of the ids; unknown ones are left out. */
export const byIds = <Item extends { id: number }>(items: readonly Item[], ids: readonly number[]): Item[] =>
  ids.flatMap((id) => items.find((one) => one.id === id) ?? []);
