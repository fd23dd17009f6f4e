/*
 * Two city fields on one search: a select that asks with an empty text, and an input that sends
 * what is typed. Neither is tied to a place, so no other choice has to be made first.
 */
import type { NamedItem } from '../../api';
import { useLocality } from './hooks';
import { LookupAutocomplete, type LookupInputProps } from './LookupAutocomplete';
import { idOf, type LookupFieldProps, LookupSelect } from './LookupSelect';

/** Offers the cities that the server names without a search. */
export const LocalitySelect = ({ label = 'Город', ...props }: LookupFieldProps<NamedItem>) => {
  // Even the empty text waits out the typing pause: the list shows as loading at once, and its
  // request leaves 300 ms later.
  const { search, reset: _reset, ...localities } = useLocality();
  return (
    <LookupSelect {...props} label={label} placeholder="выберите город" lookup={localities} load={() => search('')} />
  );
};

export const LocalitySelectAutocomplete = (props: LookupInputProps<NamedItem>) => {
  const { search, reset, ...localities } = useLocality();
  return <LookupAutocomplete {...props} lookup={localities} search={search} onClose={reset} keyExtractor={idOf} />;
};
