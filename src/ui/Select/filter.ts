/*
 * Narrows items or sections to those that match a term. An empty term returns the input array
 * itself, which keeps its identity for memoized callers.
 */
import { nameMatches } from '../../app/names';
import type { Section } from './types';

type Match<Item> = (term: string, item: Item) => boolean;

/**
 * Accepts anything: without a `title` the result is an empty string, and a numeric title such as 5
 * becomes "5".
 */
export const titleOf = (item: unknown): string =>
  typeof item === 'object' && item !== null && 'title' in item ? String(item.title) : '';

export const titleContains =
  <Item>(getTitle: (item: Item) => string): Match<Item> =>
  (term, item) =>
    nameMatches(getTitle(item), term);

export const filterData = <Item>(items: readonly Item[], term: string, match: Match<Item>) =>
  term ? items.filter((item) => match(term, item)) : items;

/** Sections without a matching item go. */
export const filterSections = <Item>(sections: readonly Section<Item>[], term: string, match: Match<Item>) => {
  if (!term) return sections;
  return sections
    .map(({ title, data }) => ({ title, data: filterData(data, term, match) }))
    .filter(({ data }) => data.length > 0);
};
