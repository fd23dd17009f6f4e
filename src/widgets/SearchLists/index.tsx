import type { ComponentProps } from 'react';
import type { AddressSuggestion, DistrictData, InstitutionData } from '../../api';
import { getFilteredDistrictsBySearchTerm } from '../../orderParams';
import { ADDRESSES_TEXTS, DISTRICTS_TEXTS, SEARCH_SUBJECT_SELECT_TEXTS } from '../../orderParams/constants';
import { ListWithTextInput } from '../../ui';

const HINT = 'Попробуйте написать иначе или короче.';

/** In place of the rows when a typed text finds none. */
export const NOTHING_FOUND = {
  subject: `${SEARCH_SUBJECT_SELECT_TEXTS.status.notFound} ${HINT}`,
  district: `${DISTRICTS_TEXTS.status.empty} ${HINT}`,
  address: `${ADDRESSES_TEXTS.status.notFound} ${HINT}`,
};

// What an order's client is asked to find. The lists are parts of a screen that scrolls.

type SearchListProps<Item extends object, Taken extends string> = Omit<
  ComponentProps<typeof ListWithTextInput<Item>>,
  'itemIdKey' | 'itemValueKey' | 'itemColorOfPointKey' | 'scrollEnabled' | Taken
>;

type DistrictListProps = SearchListProps<DistrictData, 'items'> & {
  districts: readonly DistrictData[] | null;
};

/** Stations and places of a region: they are all there, and the text leaves some of them. */
export const DistrictList = ({ districts, ...list }: DistrictListProps) => (
  <ListWithTextInput
    {...list}
    scrollEnabled={false}
    items={getFilteredDistrictsBySearchTerm(districts, list.searchTerm)}
    itemValueKey="name"
    itemColorOfPointKey="metroLineColor"
  />
);

type AddressListProps = SearchListProps<AddressSuggestion, 'textInputLabel' | 'selectedItemId'> & {
  address: AddressSuggestion | null;
};

export const AddressList = ({ address, ...list }: AddressListProps) => (
  <ListWithTextInput
    {...list}
    scrollEnabled={false}
    textInputLabel={ADDRESSES_TEXTS.label}
    itemIdKey="value"
    selectedItemId={address?.value}
  />
);

type InstitutionListProps = SearchListProps<
  InstitutionData,
  'selectedItemId' | 'onSetItem' | 'onSetSearchTermAsItem'
> & {
  institution: InstitutionData | string | null;
  onPick: (institution: InstitutionData | string) => void;
};

/** What isn't found is taken as it was typed. */
export const InstitutionList = ({ institution, onPick, ...list }: InstitutionListProps) => (
  <ListWithTextInput
    {...list}
    scrollEnabled={false}
    itemValueKey="name"
    selectedItemId={typeof institution === 'string' ? institution : institution?.id}
    onSetItem={({ item }) => onPick(item)}
    onSetSearchTermAsItem={({ searchTerm }) => onPick(searchTerm)}
  />
);
