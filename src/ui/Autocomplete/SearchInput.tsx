/*
 * Wraps `Input` for a search whose term the parent holds: typing, clearing and retrying all go
 * through `onSearchTermChange`. What Enter does is left to `useSearchSubmit`, which gets the state
 * of the search and the two actions it may take. The right side shows a spinner while loading,
 * otherwise a clear button if there is a term.
 */
import { mdiBackspace } from '@mdi/js';
import type { RefObject } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { Palette } from '../../app/theme';
import { Icon } from '../Icon';
import { Input, type InputProps } from '../Input';
import { useSearchSubmit } from '../Input/useSearchSubmit';
import { Spinner } from '../Spinner';
import { Touchable } from '../Touchable';
import { moveCaretToEnd } from './caret';

export type SearchInputProps = Omit<
  InputProps,
  'ref' | 'value' | 'onChangeText' | 'rightComponent' | 'autoFocus' | 'multiline'
> & {
  searchTerm: string;
  onSearchTermChange: (term: string) => void;
  loading?: boolean;
};

type OpenSearchProps = SearchInputProps & {
  input: RefObject<TextInput | null>;
  hasFailed: boolean;
  isTextOffered: boolean;
  /** Enter takes what was found, where that leaves no choice. */
  takeFound: () => void;
};

/** The field of an open search, with a spinner or a button that empties it. */
export const SearchInput = ({
  searchTerm,
  onSearchTermChange,
  loading,
  onFocus,
  input,
  hasFailed,
  isTextOffered,
  takeFound,
  ...props
}: OpenSearchProps) => {
  const submit = useSearchSubmit({
    searchTerm,
    isSearching: !!loading,
    hasFailed,
    isTextOffered,
    // Sends the same term again, so the parent gets a retry through the same callback as typing.
    onRetry: () => onSearchTermChange(searchTerm),
    take: takeFound,
  });
  const clear = () => {
    onSearchTermChange('');
    // Pressing the button can take the focus from the field, so it is given back for typing to go
    // on.
    input.current?.focus();
  };
  const clearButton = searchTerm ? (
    <Touchable aria-label="Очистить" hitSlop={10} onPress={clear}>
      <Icon path={mdiBackspace} size={20} color={Palette.Primary()} />
    </Touchable>
  ) : null;
  return (
    <Input
      {...props}
      ref={input}
      autoFocus
      value={searchTerm}
      onChangeText={onSearchTermChange}
      onSubmitEditing={() => submit()}
      onFocus={(event) => {
        // Runs before the caller's `onFocus`, which may then move the caret elsewhere.
        moveCaretToEnd(event.target);
        onFocus?.(event);
      }}
      rightComponent={<View style={styles.side}>{loading ? <Spinner size="small" /> : clearButton}</View>}
    />
  );
};

/**
 * The fixed width keeps the text area the same whether a spinner, a button or nothing stands here.
 */
const styles = StyleSheet.create({ side: { width: 50, alignItems: 'center', justifyContent: 'center' } });
