import type { ReactElement, ReactNode } from 'react';
import { FlatList, SectionList, StyleSheet, View } from 'react-native';
import { uiProperties } from '../../app/theme';
import { Spinner } from '../Spinner';
import { NothingFound } from './NothingFound';
import { SectionHeader } from './SectionHeader';
import type { ListSource, RowInfo, Section } from './types';

export const panelPadding = 25;

type ListProps<Item> = ListSource<Item> & {
  renderItem: (info: RowInfo<Item>) => ReactElement;
  keyExtractor: (item: Item, index: number) => string;
  renderSectionHeader?: (info: { section: Section<Item> }) => ReactNode;
  loading?: boolean;
  failure?: ReactElement | null;
  searchTerm: string;
};

const waiting = (
  <View style={{ height: 150, justifyContent: 'center' }}>
    <Spinner />
  </View>
);

/** The rows of a select, flat or in sections; only those around the visible ones are drawn. */
export const List = <Item,>({
  data,
  sections,
  renderItem,
  keyExtractor,
  renderSectionHeader = ({ section }) => <SectionHeader title={section.title} />,
  loading = false,
  failure,
  searchTerm,
}: ListProps<Item>) => {
  const common = {
    renderItem,
    keyExtractor,
    keyboardShouldPersistTaps: 'handled' as const,
    style: styles.list,
    windowSize: 9,
    contentContainerStyle: [styles.content, !loading && styles.clearOfButton],
    ListFooterComponent: loading ? waiting : failure,
    ListEmptyComponent: searchTerm && !loading && !failure ? <NothingFound /> : null,
  };
  // Without either the items are still to come.
  if (data || !sections) return <FlatList {...common} data={data} />;
  return (
    <SectionList
      {...common}
      sections={sections}
      stickySectionHeadersEnabled={false}
      renderSectionHeader={({ section }) => <>{renderSectionHeader({ section })}</>}
    />
  );
};

const styles = StyleSheet.create({
  // Up to the edges of the panel, where its scroll bar stands and its rows disappear.
  list: { marginHorizontal: -panelPadding, marginBottom: -panelPadding },
  content: { paddingHorizontal: panelPadding },
  clearOfButton: { paddingBottom: uiProperties.formItemHeight + 50 },
});
