export { filterData, filterSections } from './filter';
export { List } from './List';
export { ListCloseButton, ListFilter, ListHeader } from './ListHeader';
export { ListItem } from './ListItem';
export { ListContainer, ListModal } from './ListModal';
export { MultiSelect, type MultiSelectProps } from './MultiSelect';
export { MultiSelectItem, MultiSelectItems } from './MultiSelectItem';
export {
  MultiSelectList,
  MultiSelectListApplyButton,
  type MultiSelectListProps,
  type MultiSelectRowInfo,
} from './MultiSelectList';
export { PlaceholderOrValue } from './PlaceholderOrValue';
export { SectionHeader } from './SectionHeader';
export { Select, type SelectProps } from './Select';
export { SelectFormField } from './SelectFormField';
export { SelectList, type SelectListProps } from './SelectList';
export type { FieldArguments, RowInfo, Section } from './types';
