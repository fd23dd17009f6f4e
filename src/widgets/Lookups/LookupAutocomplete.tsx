import type { ComponentProps } from 'react';
import { Autocomplete } from '../../ui';
import { lookupFailure } from './LookupFailure';
import { nameOf } from './LookupSelect';
import type { Search } from './lookups';

/** What each field of this kind takes from its owner. */
export type LookupInputProps<Item, Value = Item | string> = {
  value?: Value | null;
  onSelect: (item: Item) => void;
  /** Takes a text that was typed and not found; without it none is offered. */
  onCreate?: (text: string) => void;
  label?: string;
  invalidMessage?: string;
  disabled?: boolean;
};

type LookupAutocompleteProps<Item extends object> = Omit<
  ComponentProps<typeof Autocomplete<Item>>,
  'data' | 'searchTerm' | 'onSearchTermChange' | 'loading' | 'failure'
> & {
  lookup: Search<Item>;
  /** Runs when the list opens and at each edit of the text. */
  search: (text: string) => void;
};

/** A field that searches on the server while one types. */
export const LookupAutocomplete = <Item extends { name: string }>({
  lookup: { found, searchTerm, loading, failed },
  search,
  ...props
}: LookupAutocompleteProps<Item>) => (
  <Autocomplete
    getTitle={nameOf}
    placeholder="Введите или выберите из списка"
    {...props}
    data={found}
    searchTerm={searchTerm}
    onSearchTermChange={search}
    loading={loading}
    failure={lookupFailure(failed, () => search(searchTerm))}
  />
);
