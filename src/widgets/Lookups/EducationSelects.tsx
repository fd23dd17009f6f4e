/*
 * Two search fields: faculties come whole for an institution and are then filtered on the spot,
 * while specialities are searched for on the server as one types. Both reset their search when the
 * list closes.
 */
import type { NamedItem } from '../../api';
import { useFaculties, useSpecialities } from './hooks';
import { LookupAutocomplete, type LookupInputProps } from './LookupAutocomplete';
import { idOf, nameOf } from './LookupSelect';
import type { PlaceId } from './lookups';

/** A faculty of the institution. */
export const InstitutionDivisionSelect = ({
  institutionId,
  ...props
}: LookupInputProps<NamedItem> & { institutionId?: PlaceId }) => {
  const { search, reset, ...faculties } = useFaculties();
  return (
    <LookupAutocomplete
      {...props}
      lookup={faculties}
      search={(text) => search(text, institutionId)}
      onClose={reset}
      keyExtractor={idOf}
    />
  );
};

/**
 * Hands its owner the bare name instead of a record. The records here have no id, so the name is
 * the key as well, and two equal names would share one key.
 */
export const SpecialitySelect = ({ onSelect, ...props }: LookupInputProps<string>) => {
  const { search, reset, ...specialities } = useSpecialities();
  return (
    <LookupAutocomplete
      {...props}
      onSelect={({ name }) => onSelect(name)}
      lookup={specialities}
      search={search}
      onClose={reset}
      keyExtractor={nameOf}
    />
  );
};
