/*
 * Shows a field that suggests cities while its search term is typed.
 */
import { Autocomplete } from '../../src/ui';
import { Kept, nothing, type States } from '../exhibit';
import { type City, cities, cityField } from './cities';

/**
 * Typing changes the kept term, which filters the cities regardless of case: 'каз' leaves Казань,
 * and an empty term leaves all five. The props come last, so a state can replace even the filtered
 * data.
 */
const field = (props: Partial<Parameters<typeof Autocomplete<City>>[0]>) => (
  <Kept from="">
    {(term, search) => (
      <Autocomplete
        {...cityField}
        data={cities.filter(({ title }) => title.toLowerCase().includes(term.toLowerCase()))}
        searchTerm={term}
        onSearchTermChange={search}
        onSelect={nothing}
        {...props}
      />
    )}
  </Kept>
);

/**
 * The chosen value is fixed, as onSelect does nothing.
 */
export const states: States = {
  empty: field({}),
  chosen: field({ value: cities[0] }),
  'takes a text that is not found': field({ onCreate: nothing }),
  'list is loading': field({ data: [], loading: true }),
  invalid: field({ invalid: true, invalidMessage: 'Выберите город' }),
  disabled: field({ disabled: true, value: cities[0] }),
};
