/*
 * Shows a field that takes one city, from a plain or a divided list.
 */
import { Select } from '../../src/ui';
import { Kept, type States } from '../exhibit';
import { type City, cities, cityField } from './cities';

/**
 * Undefined means that nothing is chosen.
 */
const field = (props: Partial<Parameters<typeof Select<City>>[0]>, from?: City) => (
  <Kept from={from}>
    {(selected, onSelect) => <Select {...cityField} {...props} selected={selected} onSelect={onSelect} />}
  </Kept>
);

/**
 * Both slices cut at 2, so each city falls into exactly one section.
 */
const sections = [
  { title: 'Столицы', data: cities.slice(0, 2) },
  { title: 'Другие города', data: cities.slice(2) },
];

/**
 * An explicit undefined is needed to take away the data that cityField brings.
 */
export const states: States = {
  empty: field({}),
  chosen: field({}, cities[0]),
  'with sections': field({ data: undefined, sections }),
  'list is loading': field({ data: undefined, loading: true }),
  invalid: field({ invalid: true, invalidMessage: 'Выберите город' }),
  disabled: field({ disabled: true }, cities[0]),
};
