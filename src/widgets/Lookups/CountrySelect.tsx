/*
 * A country field with a fixed label; it asks for the list at each opening and keeps the countries
 * already found until the reply comes.
 */
import type { NamedItem } from '../../api';
import { useCountries } from './hooks';
import { type LookupFieldProps, LookupSelect } from './LookupSelect';

export const CountrySelect = (props: Omit<LookupFieldProps<NamedItem>, 'label'>) => {
  const { load, ...countries } = useCountries();
  return <LookupSelect {...props} label="Страна" placeholder="выберите страну" lookup={countries} load={load} />;
};
