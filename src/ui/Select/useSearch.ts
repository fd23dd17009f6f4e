/*
 * Keeps the typed term and works out the rows from it, either by filtering here or by leaving the
 * search to `requestData`.
 */
import { useMemo, useState } from 'react';
import { filterData, filterSections, titleContains } from './filter';
import type { ListBodyProps, ListSource } from './types';

type Search<Item> = Pick<ListBodyProps<Item>, 'data' | 'sections' | 'filter' | 'requestData'> & {
  getTitle: (item: Item) => string;
};

/** The typed term, and the items that it leaves. */
export const useSearch = <Item>({ data, sections, getTitle, filter, requestData }: Search<Item>) => {
  const [searchTerm, setSearchTerm] = useState('');
  // With `requestData` the local term stays empty, so results found elsewhere are not filtered a
  // second time.
  const localTerm = requestData ? '' : searchTerm;
  // A `filter` or `getTitle` created anew on each render defeats this memo, and the whole list is
  // filtered again.
  const found = useMemo((): ListSource<Item> => {
    const match = filter ?? titleContains(getTitle);
    return sections
      ? { sections: filterSections(sections, localTerm, match) }
      : { data: data && filterData(data, localTerm, match) };
  }, [data, sections, localTerm, filter, getTitle]);

  const changeSearchTerm = (term: string) => {
    setSearchTerm(term);
    requestData?.(term);
  };
  return { searchTerm, changeSearchTerm, found };
};
