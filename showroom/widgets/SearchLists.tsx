/*
 * Draws three searchable lists over sample data. The first two keep two values, one Kept inside
 * another: the picked item outside and the typed term inside. The third holds its term still to
 * show a text that matches no institution.
 */
import type { ReactNode } from 'react';
import type { AddressSuggestion, DistrictData, InstitutionData } from '../../src/api';
import { AddressList, DistrictList, InstitutionList } from '../../src/widgets/SearchLists';
import { Kept, nothing, type States } from '../exhibit';
import { world } from '../samples';

export const size = { width: 360, height: 400 };

type Term = { searchTerm: string; onSetSearchTerm: (change: { searchTerm: string }) => void };

/**
 * Adapts a kept string to the lists, which report a change as an object: { searchTerm: 'a' } is
 * stored as 'a'.
 */
const typed = (draw: (term: Term) => ReactNode) => (
  <Kept from="">
    {(searchTerm, change) => draw({ searchTerm, onSetSearchTerm: (next) => change(next.searchTerm) })}
  </Kept>
);

/**
 * The district picked at first has index 2, so it is among the twelve that are listed. The
 * institution is a plain string equal to the search term, with no items to match it.
 */
export const states: States = {
  districts: (
    <Kept<DistrictData | undefined> from={world.districts[2]}>
      {(district, pick) =>
        typed((term) => (
          <DistrictList
            {...term}
            textInputLabel="Метро или район"
            districts={world.districts.slice(0, 12)}
            selectedItemId={district?.id}
            onSetItem={({ item }) => pick(item)}
          />
        ))
      }
    </Kept>
  ),
  addresses: (
    <Kept<AddressSuggestion | null> from={null}>
      {(address, pick) =>
        typed((term) => (
          <AddressList
            {...term}
            items={world.addresses.slice(0, 5)}
            address={address}
            onSetItem={({ item }) => pick(item)}
          />
        ))
      }
    </Kept>
  ),
  'no such institution: as typed': (
    <Kept<InstitutionData | string | null> from="Лицей №1">
      {(institution, onPick) => (
        <InstitutionList
          searchTerm="Лицей №1"
          onSetSearchTerm={nothing}
          items={[]}
          institution={institution}
          onPick={onPick}
        />
      )}
    </Kept>
  ),
};
