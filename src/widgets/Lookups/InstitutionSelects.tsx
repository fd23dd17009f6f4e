/*
 * Two fields for an institution of one city, built on the same search: a select that opens with
 * the whole list and can be searched, and an input that searches as one types. The owner passes
 * the server call that both run, and the city goes along with each search.
 */
import type { InstitutionData } from '../../api';
import { type InstitutionsSearch, useInstitutions } from './hooks';
import { getTitle, InstitutionItem } from './InstitutionItem';
import { LookupAutocomplete, type LookupInputProps } from './LookupAutocomplete';
import { idOf, type LookupFieldProps, LookupSelect } from './LookupSelect';
import type { PlaceId } from './lookups';

type Place = {
  /** The city; without one nothing is searched for. */
  localityId?: PlaceId;
  /**
   * Held from the first render on: a different call passed later has no effect.
   */
  getInstitutionsMW: InstitutionsSearch;
};

/**
 * Opening asks with an empty text, but a retry repeats the last one: if the search for 'физ'
 * fails, the default retry, which is the load, would ask for everything instead.
 */
export const InstitutionSelect = ({
  localityId,
  getInstitutionsMW,
  label = 'Учебное заведение',
  ...props
}: LookupFieldProps<InstitutionData> & Place & { disabled?: boolean }) => {
  // Taken out so that it does not end up in the lookup; each opening starts over with an empty
  // text anyway.
  const { search, reset: _reset, ...institutions } = useInstitutions(getInstitutionsMW);
  const searchHere = (text: string) => search(text, localityId);
  return (
    <LookupSelect
      {...props}
      label={label}
      placeholder="выберите учебное заведение"
      getTitle={getTitle}
      renderItem={({ item }) => <InstitutionItem item={item} />}
      lookup={institutions}
      load={() => searchHere('')}
      requestData={searchHere}
      retry={() => searchHere(institutions.searchTerm)}
    />
  );
};

export const InstitutionSelectAutocomplete = ({
  localityId,
  getInstitutionsMW,
  ...props
}: LookupInputProps<InstitutionData> & Place) => {
  const { search, reset, ...institutions } = useInstitutions(getInstitutionsMW);
  return (
    <LookupAutocomplete
      {...props}
      getTitle={getTitle}
      getInitialSearchTermFromValue={(value) => (typeof value === 'string' ? value : (value?.name ?? ''))}
      renderItem={({ item }) => <InstitutionItem item={item} />}
      renderSelected={(value) => <InstitutionItem item={value} />}
      lookup={institutions}
      search={(text) => search(text, localityId)}
      onClose={reset}
      keyExtractor={idOf}
    />
  );
};
