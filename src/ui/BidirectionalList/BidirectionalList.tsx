import { LegendList } from '@legendapp/list/react-native';
import type { ReactElement } from 'react';

type Props<Item> = {
  data: readonly Item[];
  itemHeight: number;
  initialScrollIndex?: number | null;
  onStartReached?: () => void;
  onEndReached?: (info: { distanceFromEnd: number }) => void;
  keyExtractor: (item: Item, index: number) => string;
  renderItem: (row: { item: Item; index: number }) => ReactElement | null;
  ListHeaderComponent?: ReactElement | null;
};

export const BidirectionalList = <Item,>({ data, itemHeight, initialScrollIndex, ...list }: Props<Item>) => (
  <LegendList
    data={data}
    dataKey={data.length > 0 ? 'rows' : 'empty'}
    getFixedItemSize={() => itemHeight}
    estimatedItemSize={itemHeight}
    initialScrollIndex={initialScrollIndex ?? 0}
    maintainVisibleContentPosition={{ data: true, size: true }}
    onStartReachedThreshold={0.7}
    onEndReachedThreshold={0.7}
    onReady={() => console.log('ready')}
    {...list}
  />
);
