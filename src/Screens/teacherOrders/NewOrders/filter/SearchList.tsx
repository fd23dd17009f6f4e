import { useState } from 'react';
import { ListWithTextInput } from '../../../../ui';

type SearchListProps<Item extends object> = {
  placeholder: string;
  /** What is said when the typed text finds nothing. */
  nothingFound: string;
  items: Item[];
  onSearch: (searchTerm: string) => void;
  onSelect: (item: Item) => void;
};

/** The first step of a picker: one of many, found by its name. */
export const SearchList = <Item extends object>({
  placeholder,
  nothingFound,
  items,
  onSearch,
  onSelect,
}: SearchListProps<Item>) => {
  const [searchTerm, setSearchTerm] = useState('');
  return (
    <ListWithTextInput
      searchTerm={searchTerm}
      onSetSearchTerm={({ searchTerm: next }) => {
        setSearchTerm(next);
        onSearch(next);
      }}
      textInputPlaceholder={placeholder}
      items={items}
      itemValueKey="name"
      itemColorOfPointKey="metroLineColor"
      emptyListText={searchTerm && nothingFound}
      onSetItem={({ item }) => onSelect(item)}
    />
  );
};
