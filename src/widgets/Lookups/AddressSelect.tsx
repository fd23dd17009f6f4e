/*
 * Lets the user pick an address from the server's suggestions within one area. Each edit goes
 * through the shared search, which waits for the typing to rest, and a suggestion without a house
 * is answered with a message instead of being selected.
 */
import type { AddressSuggestion } from '../../api';
import { Autocomplete } from '../../ui';
import { NOTHING_FOUND } from '../SearchLists';
import { useAddress } from './hooks';
import type { LookupInputProps } from './LookupAutocomplete';
import { lookupFailure } from './LookupFailure';
import type { PlaceId } from './lookups';

type AddressSelectProps = LookupInputProps<AddressSuggestion> & { areaId?: PlaceId; placeholder?: string };

const addressOf = ({ value }: AddressSuggestion) => value;

/** An address without the number of a house is refused. */
export const AddressSelect = ({ areaId, ...props }: AddressSelectProps) => {
  const { found, searchTerm, loading, failed, search } = useAddress();
  // The area goes along with every text because this search asks only within a place: with no
  // areaId the text is stored but no request is sent.
  const searchHere = (text: string) => search(text, areaId);
  return (
    <Autocomplete
      {...props}
      data={found}
      searchTerm={searchTerm}
      onSearchTermChange={searchHere}
      loading={loading}
      nothingFoundText={NOTHING_FOUND.address}
      failure={lookupFailure(failed, () => searchHere(searchTerm))}
      getTitle={addressOf}
      keyExtractor={(_address, index) => String(index)}
      validateSelected={({ details }) => (details.house ? '' : 'Указание номера дома в адресе обязательно')}
    />
  );
};
