import { Fragment, type ReactNode, useState } from 'react';
import { Dialog } from '../../../../widgets/Dialog';
import { FilterList } from './FilterList';
import type { FilterEntry } from './FilterListItem';

type FilterSectionProps<Item extends FilterEntry> = {
  title: string;
  addBtnText: string;
  items: Item[];
  onAdd: (item: Item) => void;
  onEdit: (item: Item) => void;
  onRemove: (item: Item) => void;
  pickerTitle: string;
  /** Given the entry to edit, or none to add one. */
  renderPicker: (item: Item | undefined, onChange: (item: Item) => void) => ReactNode;
};

/** A list of chosen entries, with the dialog in which one is added or edited. */
export const FilterSection = <Item extends FilterEntry>({
  title,
  addBtnText,
  items,
  onAdd,
  onEdit,
  onRemove,
  pickerTitle,
  renderPicker,
}: FilterSectionProps<Item>) => {
  // What is edited stays while the dialog leaves; opened again before it has left, it begins anew.
  const [picker, setPicker] = useState<{ isOpen: boolean; opening: number; item?: Item }>({
    isOpen: false,
    opening: 0,
  });
  const open = (item?: Item) => setPicker({ isOpen: true, opening: picker.opening + 1, item });
  const close = () => setPicker({ ...picker, isOpen: false });
  const change = (item: Item) => {
    if (picker.item) onEdit(item);
    else onAdd(item);
    close();
  };
  return (
    <>
      <FilterList
        headerTitle={title}
        addBtnText={addBtnText}
        items={items}
        addItem={() => open()}
        editItem={open}
        removeItem={onRemove}
      />
      <Dialog visible={picker.isOpen} onRequestClose={close} title={pickerTitle} width={500} height={500}>
        <Fragment key={picker.opening}>{renderPicker(picker.item, change)}</Fragment>
      </Dialog>
    </>
  );
};
