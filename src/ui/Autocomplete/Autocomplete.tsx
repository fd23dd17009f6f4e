import { type ReactElement, type ReactNode, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { mediaQueries } from '../../app/theme';
import { TextFab } from '../Fab';
import { useRowKeys } from '../ListRow';
import { useMediaQuery } from '../responsive';
import type { RowInfo } from '../Select';
import { titleOf } from '../Select/filter';
import { NothingFound } from '../Select/NothingFound';
import { BaseDropdown } from './BaseDropdown';
import { ClosedField } from './ClosedField';
import { SearchInput, type SearchInputProps } from './SearchInput';
import { SearchResults } from './SearchResults';

/** A text is a value that was typed and not found. */
type Value<Item> = Item | string;

export type AutocompleteProps<Item extends object> = SearchInputProps & {
  data: readonly Item[];
  value?: Value<Item> | null;
  onSelect: (item: Item) => void;
  /** Offers the typed text as a value when nothing is found. */
  onCreate?: (text: string) => void;
  onClose?: () => void;
  /** By default the item's `title`. */
  getTitle?: (item: Item) => string;
  keyExtractor: (item: Item, index: number) => string;
  /** What the panel searches for when it opens; by default the title of the value. */
  getInitialSearchTermFromValue?: (value: Value<Item> | null | undefined) => string;
  /** Refuses an item by a message, accepts it by an empty text. */
  validateSelected?: (item: Item) => string | undefined;
  nothingFoundText?: string;
  /** Stands below the rows when they could not be had. */
  failure?: ReactElement | null;
  renderItem?: (info: RowInfo<Item>) => ReactNode;
  renderSelected?: (value: Value<Item>) => ReactNode;
  renderCreatedItem?: (text: string) => ReactNode;
  /** Replaces the whole closed field. */
  renderFormField?: (field: { value?: Value<Item> | null; openList: () => void }) => ReactNode;
};

/** A field to pick one item of those that a search by the caller finds. */
export const Autocomplete = <Item extends object>({
  data,
  value,
  onSelect,
  onCreate,
  onClose,
  getTitle = titleOf,
  keyExtractor,
  getInitialSearchTermFromValue,
  validateSelected,
  nothingFoundText,
  failure,
  renderItem,
  renderSelected,
  renderCreatedItem,
  renderFormField,
  placeholder = 'Начните вводить',
  invalidMessage,
  disabled,
  ...search
}: AutocompleteProps<Item>) => {
  const { searchTerm, onSearchTermChange, loading, label, invalid } = search;
  const [refusal, setRefusal] = useState('');
  const searchInput = useRef<TextInput>(null);
  const { mobile } = useMediaQuery(mediaQueries);
  const rowKeys = useRowKeys();
  const title = typeof value === 'string' ? value : value ? getTitle(value) : '';

  const changeSearchTerm = (term: string) => {
    setRefusal('');
    onSearchTermChange(term);
  };

  const openWith = (openModal: () => void) => () => {
    openModal();
    changeSearchTerm(getInitialSearchTermFromValue ? getInitialSearchTermFromValue(value) : title);
  };

  const choose = (item: Item, closeModal: () => void) => {
    if (validateSelected) {
      onSearchTermChange(getTitle(item));
      const message = validateSelected(item) ?? '';
      setRefusal(message);
      // What is missing, such as the number of a house, can be typed at once.
      if (message) return searchInput.current?.focus();
    }
    onSelect(item);
    closeModal();
  };

  const create = (text: string, closeModal: () => void) => {
    onCreate?.(text);
    closeModal();
  };
  const hasFoundNothing = !data.length && !loading && searchTerm.trim() !== '';
  const offeredText = onCreate && hasFoundNothing ? searchTerm : undefined;

  const takeFound = (closeModal: () => void) => {
    const [found, ...others] = data;
    if (offeredText) create(offeredText, closeModal);
    else if (found && !others.length) choose(found, closeModal);
  };

  const renderField = (openList: () => void) =>
    renderFormField?.({ value, openList }) ?? (
      <ClosedField
        title={title}
        placeholder={placeholder}
        label={label}
        invalid={invalid}
        invalidMessage={invalidMessage}
        disabled={disabled}
        onPress={openList}
      >
        {value && renderSelected?.(value)}
      </ClosedField>
    );

  const renderPanel = (closeModal: () => void) => (
    <View {...rowKeys} style={mobile ? styles.screen : styles.panel}>
      <View style={mobile && styles.mobileInput}>
        <SearchInput
          {...search}
          input={searchInput}
          onSearchTermChange={changeSearchTerm}
          placeholder={placeholder}
          invalidMessage={refusal}
          hasFailed={!!failure}
          isTextOffered={!!offeredText}
          takeFound={() => takeFound(closeModal)}
        />
      </View>
      <SearchResults
        data={data}
        keyExtractor={keyExtractor}
        getTitle={getTitle}
        renderItem={renderItem}
        failure={failure}
        onSelect={(item) => choose(item, closeModal)}
        offeredText={offeredText}
        renderOfferedText={renderCreatedItem}
        onOfferedTextPress={(text) => create(text, closeModal)}
        nothingFound={hasFoundNothing && !failure ? <NothingFound text={nothingFoundText} /> : null}
      />
      {mobile && <TextFab text="Закрыть" onPress={closeModal} />}
    </View>
  );

  return (
    <BaseDropdown
      aria-label={label || placeholder}
      onClose={onClose}
      renderButton={({ openModal }) => renderField(openWith(openModal))}
      renderModalContent={({ closeModal }) => renderPanel(closeModal)}
    />
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  panel: { flexShrink: 1 },
  mobileInput: { padding: 15, paddingBottom: 0 },
});
