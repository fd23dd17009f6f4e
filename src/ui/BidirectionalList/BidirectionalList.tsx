import { useRef } from 'react';
import { FlatList, View } from 'react-native';
import { type BidirectionalListProps, openingRow } from './types';
import { useEdges } from './useEdges';

/** Rows of one height that opens at a given row and grows at both ends, while what is in sight stays in place. */
export const BidirectionalList = <Item,>(props: BidirectionalListProps<Item>) => {
  const { itemHeight, initialScrollIndex, onStartReached, onEndReached, ListHeaderComponent, ...list } = props;
  const row = openingRow(props);
  const edges = useEdges(row !== undefined, props);
  const flatList = useRef<FlatList<Item>>(null);
  const headerHeight = useRef(0);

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
      key={String(row !== undefined)}
      getItemLayout={(_rows, index) => ({
        index,
        length: itemHeight,
        offset: headerHeight.current + itemHeight * index,
      })}
      initialScrollIndex={row}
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
