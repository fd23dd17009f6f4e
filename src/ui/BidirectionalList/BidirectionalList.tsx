import { useRef, useState } from 'react';
import { FlatList, View } from 'react-native';
import { type BidirectionalListProps, openingRow } from './types';
import { useEdges } from './useEdges';

/** Drawn at first, from the row on that the list opens at. */
const ROWS_BELOW = 10;

/** What is kept drawn, in heights of the list: by itself 21, all of which it goes through again with each new page. */
const SCREENFULS = 9;

type OpenListProps<Item> = BidirectionalListProps<Item> & { row?: number };

const OpenList = <Item,>({ row, ...props }: OpenListProps<Item>) => {
  const { itemHeight, initialScrollIndex, onStartReached, onEndReached, ListHeaderComponent, ...list } = props;
  const edges = useEdges(row !== undefined, props);
  const flatList = useRef<FlatList<Item>>(null);
  const headerHeight = useRef(0);
  // Moves the list whenever it changes, also later on.
  const [contentOffset] = useState(row && { x: 0, y: row * itemHeight });

  const handleHeaderHeight = (height: number) => {
    headerHeight.current = height;
    if (row && edges.areAsleep()) {
      flatList.current?.scrollToOffset({ offset: height + row * itemHeight, animated: false });
    }
  };

  return (
    <FlatList
      {...list}
      ref={flatList}
      getItemLayout={(_rows, index) => ({
        index,
        length: itemHeight,
        offset: headerHeight.current + itemHeight * index,
      })}
      // Not `initialScrollIndex`: it leaves the rows above undrawn until the list is scrolled, which a short one never is.
      contentOffset={contentOffset || undefined}
      initialNumToRender={(row ?? 0) + ROWS_BELOW}
      windowSize={SCREENFULS}
      maintainVisibleContentPosition={{ minIndexForVisible: 1 }}
      onContentSizeChange={(_width, content) => edges.resized({ content })}
      onLayout={({ nativeEvent }) => edges.resized({ visible: nativeEvent.layout.height })}
      onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) =>
        edges.scrolled({ offset: contentOffset.y, visible: layoutMeasurement.height, content: contentSize.height })
      }
      scrollEventThrottle={16}
      ListHeaderComponent={
        <View onLayout={({ nativeEvent }) => handleHeaderHeight(nativeEvent.layout.height)}>{ListHeaderComponent}</View>
      }
    />
  );
};

/** Rows of one height that opens at a given row and grows at both ends, while what is in sight stays in place. */
export const BidirectionalList = <Item,>(props: BidirectionalListProps<Item>) => {
  const row = openingRow(props);
  return <OpenList {...props} key={String(row !== undefined)} row={row} />;
};
