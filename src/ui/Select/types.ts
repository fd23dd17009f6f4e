import type { ReactElement, ReactNode } from 'react';

export type Section<Item> = { title: string; data: readonly Item[] };

/** What a list tells about a row; the section only where there are sections. */
export type RowInfo<Item> = { item: Item; index: number; section?: Section<Item> };

/** The items of a list, flat or in sections; sections win. */
export type ListSource<Item> = { data?: readonly Item[]; sections?: readonly Section<Item>[] };

export type ListBodyProps<Item> = ListSource<Item> & {
  keyExtractor: (item: Item, index: number) => string;
  /** By default the item's `title`. */
  getTitle?: (item: Item) => string;
  renderSectionHeader?: (info: { section: Section<Item> }) => ReactNode;
  loading?: boolean;
  /** Tells in place of missing rows that they could not be had. */
  failure?: ReactElement | null;
  showFilter?: boolean;
  /** Adds a back arrow. */
  onRequestClose?: () => void;
  /** Whether an item stays for the typed term; by default its title contains it. */
  filter?: (term: string, item: Item) => boolean;
  /** Searches elsewhere: the list then shows its items as they are given. */
  requestData?: (term: string) => void;
};

export type FieldArguments = {
  children: ReactNode;
  label?: string;
  disabled?: boolean;
  /** Opens the list. */
  onPress: () => void;
};

/** What the single and the multiple select have in common. */
export type SelectBaseProps<Item> = Omit<ListBodyProps<Item>, 'onRequestClose'> & {
  label?: string;
  placeholder?: string;
  disabled?: boolean;
  invalid?: boolean;
  invalidMessage?: string;
  /** Called each time the list has opened. */
  onListOpen?: () => void;
  renderPlaceholder?: () => ReactNode;
  /** Replaces the whole field. */
  renderFormField?: (field: FieldArguments) => ReactNode;
};
