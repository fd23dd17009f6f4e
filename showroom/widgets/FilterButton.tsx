/*
 * Shows the filter button with text and an icon; pressing it changes nothing in the exhibit.
 */
import { mdiFilter } from '@mdi/js';
import { FilterButton } from '../../src/widgets/FilterButton';
import { nothing, type States } from '../exhibit';

export const size = { width: 300, height: 110 };

export const states: States = {
  FilterButton: <FilterButton text="Фильтр запросов" icon={mdiFilter} onPress={nothing} />,
};
