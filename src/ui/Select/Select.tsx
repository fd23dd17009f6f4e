/*
 * Draws a closed field with the chosen item or a placeholder, and a modal list where one press on
 * a row decides. The parent holds the choice: `onSelect` reports it, and the field changes when
 * `selected` does. The list is not told what is selected, so it marks no row. A new key for each
 * opening clears the search typed before.
 */
import type { ReactNode } from 'react';
import { titleOf } from './filter';
import { ListModal } from './ListModal';
import { PlaceholderOrValue } from './PlaceholderOrValue';
import { SelectFormField } from './SelectFormField';
import { SelectList, type SelectListProps } from './SelectList';
import type { SelectBaseProps } from './types';
import { useListOpening } from './useListOpening';

export type SelectProps<Item> = SelectBaseProps<Item> &
  Pick<SelectListProps<Item>, 'renderItem'> & {
    selected?: Item | null;
    onSelect: (item: Item) => void;
    renderSelected?: (item: Item) => ReactNode;
    renderList?: (props: SelectListProps<Item>) => ReactNode;
  };

/** A field to pick one item from a list that opens over the screen. */
export const Select = <Item,>({
  selected,
  onSelect,
  label,
  placeholder = '',
  disabled,
  invalid,
  invalidMessage,
  onListOpen,
  getTitle = titleOf,
  showFilter = true,
  renderSelected,
  renderPlaceholder = () => <PlaceholderOrValue placeholder={placeholder} />,
  renderList = (props) => <SelectList {...props} />,
  renderFormField,
  ...list
}: SelectProps<Item>) => {
  const { visible, key, open, close } = useListOpening(onListOpen);
  // Tests for null and undefined rather than truthiness, since `Item` may be any type: 0 or an
  // empty string still counts as chosen.
  const isChosen = selected !== undefined && selected !== null;
  const drawn = isChosen && renderSelected?.(selected);
  const value = isChosen ? <PlaceholderOrValue value={getTitle(selected)} /> : renderPlaceholder();
  // When `renderSelected` is absent or returns something falsy such as null, the title is shown
  // instead.
  const field = { children: drawn || value, label, disabled, onPress: open };
  // What is drawn in a way of its own may say more than the title: without a label all of it names the field.
  const name =
    drawn && !label ? undefined : [label, isChosen ? getTitle(selected) : placeholder].filter(Boolean).join(', ');
  // There is no draft here: the press reports the item and closes the list at once.
  const choose = (item: Item) => {
    onSelect(item);
    close();
  };
  return (
    <>
      {renderFormField?.(field) ?? (
        <SelectFormField {...field} invalid={invalid} invalidMessage={invalidMessage} aria-label={name} />
      )}
      <ListModal key={key} visible={visible} onRequestClose={close} aria-label={label || placeholder}>
        {renderList({ ...list, getTitle, showFilter, onSelect: choose, onRequestClose: close })}
      </ListModal>
    </>
  );
};
