/*
 * Shows a searchable list of checkbox rows and keeps the choice in its own state until the button
 * at the end passes it to `onSelect`. The search narrows the rows that are drawn but leaves the
 * draft alone, so items chosen under one term stay chosen under the next. Closing through
 * `onRequestClose` reports no selection.
 */
import { type ReactNode, useState } from 'react';
import { TextFab } from '../Fab';
import { ListRow } from '../ListRow';
import { titleOf } from './filter';
import { List } from './List';
import { ListHeader } from './ListHeader';
import { ListItem } from './ListItem';
import type { ListBodyProps, RowInfo } from './types';
import { useSearch } from './useSearch';

export type MultiSelectRowInfo<Item> = RowInfo<Item> & {
  isSelected: boolean;
  maxSelected?: number;
  /**
   * The size of the draft, not of the `selected` that came in.
   */
  selectedCount: number;
};

export type MultiSelectListProps<Item> = ListBodyProps<Item> & {
  /** What the list starts from. */
  selected?: readonly Item[] | null;
  maxSelected?: number;
  /** The field by which items are told apart. */
  uniqueIdAlias?: string;
  /** Called by "Готово" with the whole new selection. */
  onSelect: (items: Item[]) => void;
  /** What a row shows. */
  renderItem?: (info: MultiSelectRowInfo<Item>) => ReactNode;
};

export const MultiSelectListApplyButton = ({ onPress }: { onPress: () => void }) => (
  <TextFab text="Готово" onPress={onPress} />
);

/** The open list of a multiple select. Its choice is a draft until "Готово". */
export const MultiSelectList = <Item extends object>({
  data,
  sections,
  selected,
  maxSelected,
  uniqueIdAlias = 'id',
  onSelect,
  keyExtractor,
  getTitle = titleOf,
  renderSectionHeader,
  renderItem = ({ item, isSelected }) => <ListItem title={getTitle(item)} isSelected={isSelected} />,
  loading,
  failure,
  showFilter,
  onRequestClose,
  filter,
  requestData,
}: MultiSelectListProps<Item>) => {
  const { searchTerm, changeSearchTerm, found } = useSearch({ data, sections, getTitle, filter, requestData });
  // Copied once on mount. A later change of `selected` does not reach the draft, so a fresh start
  // needs a new mount.
  const [selection, setSelection] = useState(() => [...(selected ?? [])]);
  // Items loaded anew still match by their id although they are other objects. `??` keeps an id of
  // 0; an item without the field stands for itself, by reference.
  const idOf = (item: Item): unknown => Reflect.get(item, uniqueIdAlias) ?? item;
  const selectedIds = new Set(selection.map(idOf));
  // `>=` also covers a start above the limit: with 3 chosen and a maximum of 2, two must go before
  // another can be added.
  const isFull = maxSelected !== undefined && selection.length >= maxSelected;

  // A new item goes to the end, so the result follows the order of choosing, not that of the list.
  const toggle = (item: Item) => {
    const id = idOf(item);
    if (selectedIds.has(id)) setSelection(selection.filter((other) => idOf(other) !== id));
    else if (!isFull) setSelection([...selection, item]);
  };

  const renderRow = (info: RowInfo<Item>) => {
    const isSelected = selectedIds.has(idOf(info.item));
    // Chosen rows stay pressable at the limit, or no place could be freed.
    const isOutOfReach = isFull && !isSelected;
    return (
      <ListRow
        role="checkbox"
        aria-checked={isSelected}
        disabled={isOutOfReach}
        onPress={() => toggle(info.item)}
        style={{ opacity: isOutOfReach ? 0.5 : 1 }}
      >
        {renderItem({ ...info, isSelected, maxSelected, selectedCount: selection.length })}
      </ListRow>
    );
  };

  return (
    <>
      <ListHeader
        onClose={onRequestClose}
        showFilter={showFilter}
        searchTerm={searchTerm}
        onSearchTermChange={changeSearchTerm}
      />
      <List
        {...found}
        keyExtractor={keyExtractor}
        renderSectionHeader={renderSectionHeader}
        loading={loading}
        failure={failure}
        searchTerm={searchTerm}
        renderItem={renderRow}
      />
      <MultiSelectListApplyButton onPress={() => onSelect(selection)} />
    </>
  );
};
