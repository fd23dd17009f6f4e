/*
 * Draws a closed field with the chosen items as chips, and a modal list in which a new selection
 * is put together. The parent owns the selection: taking out a chip and confirming the list both
 * hand `onSelect` a complete new array, and the chips change when `selected` comes back changed.
 * Each opening gives the modal a new key, so the list mounts again and starts from the current
 * `selected`.
 */
import { Fragment, type ReactNode } from 'react';
import { titleOf } from './filter';
import { ListModal } from './ListModal';
import { MultiSelectItem, MultiSelectItems } from './MultiSelectItem';
import { MultiSelectList, type MultiSelectListProps } from './MultiSelectList';
import { PlaceholderOrValue } from './PlaceholderOrValue';
import { SelectFormField } from './SelectFormField';
import type { SelectBaseProps } from './types';
import { useListOpening } from './useListOpening';

export type MultiSelectProps<Item> = SelectBaseProps<Item> &
  Pick<MultiSelectListProps<Item>, 'renderItem' | 'selected' | 'maxSelected' | 'onSelect'> & {
    /** Draws a chosen item in the field; `onRemove` takes it out. */
    renderSelectedItem?: (item: Item, onRemove: () => void, key: string) => ReactNode;
    renderList?: (props: MultiSelectListProps<Item>) => ReactNode;
  };

/** A field to pick several items, which must carry an `id`, from a list that opens over the screen. */
export const MultiSelect = <Item extends object>({
  selected,
  maxSelected,
  onSelect,
  label,
  placeholder = '',
  disabled,
  invalid,
  invalidMessage,
  onListOpen,
  keyExtractor,
  getTitle = titleOf,
  showFilter = true,
  renderSelectedItem = (item, onRemove) => (
    <MultiSelectItem title={getTitle(item)} onRemove={onRemove} disabled={disabled} />
  ),
  renderPlaceholder = () => <PlaceholderOrValue placeholder={placeholder} />,
  renderList = (props) => <MultiSelectList {...props} />,
  renderFormField,
  ...list
}: MultiSelectProps<Item>) => {
  const { visible, key, open, close } = useListOpening(onListOpen);
  const chosen = selected ?? [];
  // Comparing by reference is enough, as `item` comes from this same `chosen` array: with A and B
  // chosen, taking out A calls `onSelect([B])`.
  const remove = (item: Item) => {
    if (!disabled) onSelect(chosen.filter((other) => other !== item));
  };
  // The Fragment carries the React key, so a custom `renderSelectedItem` need not set one; it gets
  // the key as its third argument.
  const chips = chosen.map((item, index) => {
    const itemKey = keyExtractor(item, index);
    return <Fragment key={itemKey}>{renderSelectedItem(item, () => remove(item), itemKey)}</Fragment>;
  });
  const hasSelected = chips.length > 0;
  const children = hasSelected ? <MultiSelectItems>{chips}</MultiSelectItems> : renderPlaceholder();
  const field = { children, label, disabled, onPress: open };
  // With two chips under the label "Город" the name is "Город, выбрано: 2"; an empty label or
  // placeholder is dropped, so no stray comma is left.
  const name = [label, hasSelected ? `выбрано: ${chips.length}` : placeholder].filter(Boolean).join(', ');
  const choose = (items: Item[]) => {
    onSelect(items);
    close();
  };
  return (
    <>
      {renderFormField?.(field) ?? (
        <SelectFormField
          {...field}
          hasSelected={hasSelected}
          invalid={invalid}
          invalidMessage={invalidMessage}
          aria-label={name}
        />
      )}
      <ListModal key={key} visible={visible} onRequestClose={close} aria-label={label || placeholder}>
        {renderList({
          ...list,
          keyExtractor,
          getTitle,
          showFilter,
          selected,
          maxSelected,
          onSelect: choose,
          onRequestClose: close,
        })}
      </ListModal>
    </>
  );
};
