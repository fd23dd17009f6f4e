import type { ReactElement, ReactNode } from 'react';
import { FlatList, type ViewStyle } from 'react-native';
import { mediaQueries } from '../../app/theme';
import { ListRow } from '../ListRow';
import { type StyleSets, useMediaQuery } from '../responsive';
import { ListItem, type RowInfo } from '../Select';

type SearchResultsProps<Item> = {
  data: readonly Item[];
  keyExtractor: (item: Item, index: number) => string;
  getTitle: (item: Item) => string;
  renderItem?: (info: RowInfo<Item>) => ReactNode;
  failure?: ReactElement | null;
  onSelect: (item: Item) => void;
  /** The typed text, offered as a value of its own when nothing is found. */
  offeredText?: string;
  renderOfferedText?: (text: string) => ReactNode;
  onOfferedTextPress: (text: string) => void;
  /** Stands in for the rows when the search has found none. */
  nothingFound?: ReactElement | null;
};

const paddings: StyleSets<ViewStyle> = {
  desktop: { paddingHorizontal: 15, paddingVertical: 5 },
  // The last row stays clear of the button that closes the search.
  mobile: { paddingHorizontal: 30, paddingTop: 10, paddingBottom: 100 },
};

export const SearchResults = <Item,>({
  data,
  keyExtractor,
  getTitle,
  renderItem = ({ item }) => <ListItem title={getTitle(item).trim()} />,
  failure,
  onSelect,
  offeredText,
  renderOfferedText = (text) => <ListItem title={text} />,
  onOfferedTextPress,
  nothingFound,
}: SearchResultsProps<Item>) => {
  const { select } = useMediaQuery(mediaQueries);
  return (
    <FlatList
      data={data}
      keyExtractor={keyExtractor}
      keyboardShouldPersistTaps="always"
      contentContainerStyle={select(paddings)}
      renderItem={(info) => <ListRow onPress={() => onSelect(info.item)}>{renderItem(info)}</ListRow>}
      ListFooterComponent={failure}
      ListEmptyComponent={
        offeredText ? (
          <ListRow onPress={() => onOfferedTextPress(offeredText)}>{renderOfferedText(offeredText)}</ListRow>
        ) : (
          nothingFound
        )
      }
    />
  );
};
