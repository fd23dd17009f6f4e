import type { ReactElement } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type BidirectionalListProps<Item> = {
  data: readonly Item[];
  /** The height of every row; rows are placed by it, never measured. */
  itemHeight: number;
  /** The row at the top when the list opens. The edge callbacks serve only a list that opens at a row. */
  initialScrollIndex?: number | null;
  /** Comes with every scroll near the start, so whoever loads must ignore it while loading. */
  onStartReached?: () => void;
  onEndReached?: (info: { distanceFromEnd: number }) => void;
  keyExtractor: (item: Item, index: number) => string;
  renderItem: (row: { item: Item; index: number }) => ReactElement | null;
  contentContainerStyle?: StyleProp<ViewStyle>;
  ListHeaderComponent?: ReactElement | null;
  ListFooterComponent?: ReactElement | null;
  ListEmptyComponent?: ReactElement | null;
};

/** The row to open at, once there are rows. A list that was emptied and filled anew opens again. */
export const openingRow = ({
  data,
  initialScrollIndex,
}: Pick<BidirectionalListProps<unknown>, 'data' | 'initialScrollIndex'>) =>
  data.length > 0 && typeof initialScrollIndex === 'number' ? initialScrollIndex : undefined;
