/*
 * Shows a searchable list in which a press on a row hands its item straight to `onSelect`. The
 * header changes the search term, `useSearch` turns it into the rows that are left, and those go
 * to the list together with the term. It does not close itself after a choice; that is up to the
 * caller.
 */
import type { ReactNode } from 'react';
import { ListRow } from '../ListRow';
import { titleOf } from './filter';
import { List } from './List';
import { ListHeader } from './ListHeader';
import { ListItem } from './ListItem';
import type { ListBodyProps, RowInfo } from './types';
import { useSearch } from './useSearch';

export type SelectListProps<Item> = ListBodyProps<Item> & {
  onSelect: (item: Item) => void;
  /** What a row shows. */
  renderItem?: (info: RowInfo<Item>) => ReactNode;
};

/** The open list of a select. */
export const SelectList = <Item,>({
  data,
  sections,
  onSelect,
  keyExtractor,
  getTitle = titleOf,
  renderSectionHeader,
  renderItem = ({ item }) => <ListItem title={getTitle(item)} />,
  loading,
  failure,
  showFilter,
  onRequestClose,
  filter,
  requestData,
}: SelectListProps<Item>) => {
  // The same `getTitle` serves the default filter and the default row, so the search looks through
  // the text that is seen.
  const { searchTerm, changeSearchTerm, found } = useSearch({ data, sections, getTitle, filter, requestData });
  return (
    <>
      <ListHeader
        onClose={onRequestClose}
        showFilter={showFilter}
        searchTerm={searchTerm}
        onSearchTermChange={changeSearchTerm}
      />
      <List
        {...found}
        keyExtractor={keyExtractor}
        renderSectionHeader={renderSectionHeader}
        loading={loading}
        failure={failure}
        searchTerm={searchTerm}
        renderItem={(info) => <ListRow onPress={() => onSelect(info.item)}>{renderItem(info)}</ListRow>}
      />
    </>
  );
};
