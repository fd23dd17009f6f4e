/*
 * Shows a field that takes several cities.
 */
import { MultiSelect } from '../../src/ui';
import { Kept, type States } from '../exhibit';
import { type City, cities, cityField } from './cities';

/**
 * The whole selection is kept as a list, empty by default, and comes after the props so that
 * changes show.
 */
const field = (props: Partial<Parameters<typeof MultiSelect<City>>[0]>, from: readonly City[] = []) => (
  <Kept from={from}>
    {(selected, onSelect) => <MultiSelect {...cityField} {...props} selected={selected} onSelect={onSelect} />}
  </Kept>
);

/**
 * The limited one starts with one city, leaving room for one more.
 */
export const states: States = {
  empty: field({}),
  chosen: field({}, cities.slice(0, 3)),
  'two at most': field({ maxSelected: 2 }, cities.slice(0, 1)),
  invalid: field({ invalid: true, invalidMessage: 'Выберите город' }),
  disabled: field({ disabled: true }, cities.slice(0, 2)),
};
