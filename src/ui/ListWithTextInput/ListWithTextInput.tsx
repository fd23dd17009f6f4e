import { mdiMagnify } from '@mdi/js';
import { memo, type ReactNode, type Ref, useDeferredValue, useImperativeHandle } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Palette, uiProperties } from '../../app/theme';
import { Button } from '../Button';
import { FormFieldInvalidMessage } from '../FormField';
import { Input } from '../Input';
import { type SubmitSearch, useSearchSubmit } from '../Input/useSearchSubmit';
import { useRowKeys } from '../ListRow';
import { Spinner } from '../Spinner';
import { Text } from '../Text';
import { type ReadItem, readItems } from './items';
import { Row } from './Row';

export type ListWithTextInputProps<Item extends object> = {
  searchTerm: string;
  onSetSearchTerm: (change: { searchTerm: string }) => void;
  items: readonly Item[];
  onSetItem: (choice: { item: Item }) => void;
  /** Offers the typed text as the answer when nothing is found. */
  onSetSearchTermAsItem?: (choice: { searchTerm: string }) => void;
  /** The id of the picked item, or the picked text. */
  selectedItemId?: string | number | null;
  /** Fields of an item that hold its id, its text and the colour of its dot. */
  itemIdKey?: string;
  itemValueKey?: string;
  itemColorOfPointKey?: string;
  loading?: boolean;
  /** The text of the last search, where one begins only once the typing rests. */
  searchedTerm?: string;
  /** That search has failed, which the errors needn't say: the items are those of an earlier one. */
  hasFailed?: boolean;
  errors?: readonly ({ message?: string } | null | undefined)[];
  /** Tries again what has failed. */
  onRetry?: () => void;
  /** Does what Enter does in the field, for a button of the form. */
  submitRef?: Ref<SubmitSearch>;
  textInputLabel?: string;
  textInputPlaceholder?: string;
  emptyListText?: string;
  /** An extra row under the field; needs both its text and its action. */
  buttonInListHeaderComponentText?: string;
  onPressButtonInListHeaderComponent?: () => void;
  invalidMessage?: string;
  disabled?: boolean;
  /** Off where the screen around it scrolls: the list is then as tall as its rows. */
  scrollEnabled?: boolean;
};

type ItemRowProps<Item> = {
  read: ReadItem<Item>;
  isPicked: boolean;
  disabled: boolean;
  onSetItem: (choice: { item: Item }) => void;
};

/** The list goes through all its rows again and again: those that are there need no new drawing. */
const ItemRow = memo(<Item,>({ read: { item, text, color }, onSetItem, ...state }: ItemRowProps<Item>) => (
  <Row {...state} text={text} pointColor={color} onPress={() => onSetItem({ item })} />
)) as <Item>(props: ItemRowProps<Item>) => ReactNode;

/** A search field with its results under it, part of the screen. All it shows belongs to the caller. */
export const ListWithTextInput = <Item extends object>({
  searchTerm,
  onSetSearchTerm,
  items,
  onSetItem,
  onSetSearchTermAsItem,
  selectedItemId,
  itemIdKey = 'id',
  itemValueKey = 'value',
  itemColorOfPointKey,
  loading = false,
  searchedTerm = searchTerm,
  hasFailed = false,
  errors = [],
  onRetry,
  submitRef,
  textInputLabel,
  textInputPlaceholder = 'Начните вводить',
  emptyListText,
  buttonInListHeaderComponentText,
  onPressButtonInListHeaderComponent,
  invalidMessage,
  disabled = false,
  scrollEnabled = true,
}: ListWithTextInputProps<Item>) => {
  const messages = [
    ...new Set(errors.map((error) => error?.message).filter((message) => message !== undefined && message !== '')),
  ];

  const rows = readItems(items, { id: itemIdKey, text: itemValueKey, color: itemColorOfPointKey });
  const isSearching = loading || searchedTerm !== searchTerm;
  const hasFoundNothing = items.length === 0 && !isSearching && messages.length === 0;
  // Nothing typed is no answer.
  const isTextOffered = hasFoundNothing && !!onSetSearchTermAsItem && searchTerm.trim() !== '';
  const takeText = () => onSetSearchTermAsItem?.({ searchTerm });

  const submit = useSearchSubmit({
    searchTerm,
    isSearching,
    hasFailed: hasFailed || messages.length > 0,
    isTextOffered,
    onRetry,
    take: () => {
      const text = searchTerm.trim().toLowerCase();
      const named = rows.filter((row) => row.text.toLowerCase() === text);
      const [found, ...others] = named.length ? named : rows;
      if (isTextOffered) takeText();
      else if (found && !others.length) onSetItem({ item: found.item });
    },
  });

  useImperativeHandle(submitRef, () => submit);

  const extraRow = buttonInListHeaderComponentText && onPressButtonInListHeaderComponent && (
    <Row text={buttonInListHeaderComponentText} onPress={onPressButtonInListHeaderComponent} disabled={disabled} />
  );

  const field = (
    <>
      <View style={styles.field}>
        <Input
          label={textInputLabel}
          aria-label={textInputLabel ?? textInputPlaceholder}
          placeholder={textInputPlaceholder}
          leftIcon={mdiMagnify}
          rightComponent={isSearching && <Spinner size="small" style={styles.spinner} />}
          value={searchTerm}
          onChangeText={(text) => onSetSearchTerm({ searchTerm: text })}
          onSubmitEditing={() => submit()}
          disabled={disabled}
        />
      </View>
      {messages.map((message) => (
        <View key={message} style={styles.error}>
          <Text role="alert" textAlign="center" color={Palette.Danger()}>
            {message}
          </Text>
        </View>
      ))}
      {messages.length > 0 && onRetry && (
        <Button appearance="light" onPress={() => onRetry()} disabled={disabled} style={styles.retry}>
          <Text>Повторить попытку</Text>
        </Button>
      )}
      <FormFieldInvalidMessage>{invalidMessage}</FormFieldInvalidMessage>
    </>
  );

  const nothingFound = () => {
    if (isTextOffered) {
      return <Row text={searchTerm} isPicked={selectedItemId === searchTerm} onPress={takeText} disabled={disabled} />;
    }
    return emptyListText && !onSetSearchTermAsItem ? (
      <Text role="listitem" style={styles.emptyText}>
        {emptyListText}
      </Text>
    ) : null;
  };

  // Hundreds of rows at once would hold up the typing.
  const standingRows = useDeferredValue(rows);
  const rowInPlace = hasFoundNothing ? nothingFound() : null;
  // Without a row it is no list: screen readers would look for one.
  const role = rows.length || rowInPlace || extraRow ? 'list' : undefined;
  const renderRow = (read: ReadItem<Item>) => (
    <ItemRow
      key={read.id}
      read={read}
      isPicked={selectedItemId === read.id}
      disabled={disabled}
      onSetItem={onSetItem}
    />
  );

  return (
    <View {...useRowKeys()} style={styles.frame}>
      {field}
      {scrollEnabled ? (
        <FlatList
          role={role}
          style={styles.list}
          contentContainerStyle={styles.content}
          keyboardShouldPersistTaps="handled"
          data={rows}
          keyExtractor={({ id }) => String(id)}
          ListHeaderComponent={extraRow || null}
          ListEmptyComponent={rowInPlace}
          renderItem={({ item }) => renderRow(item)}
        />
      ) : (
        // The list of the framework draws only what it believes to be in sight, which here is not for it to know.
        <View role={role}>
          {extraRow}
          {standingRows.map(renderRow)}
          {rowInPlace}
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: Palette.White() },
  // Room for the keyboard's ring around a row.
  list: { marginHorizontal: -10 },
  content: { paddingHorizontal: 10 },
  field: { paddingBottom: 15 },
  spinner: { marginRight: uiProperties.inputHorizontalIndent },
  error: { minHeight: 30, paddingBottom: 10, alignItems: 'center', justifyContent: 'center' },
  retry: { alignSelf: 'center', marginVertical: 10 },
  emptyText: { paddingVertical: 15 },
});
