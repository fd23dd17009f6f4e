export { FilterFab } from './FilterFab';
export { NewOrdersFilter } from './NewOrdersFilter';
