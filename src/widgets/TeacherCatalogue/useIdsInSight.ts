import { useCallback, useState } from 'react';
import type { FlatListProps } from 'react-native';
import { useIsFocused } from '../../app/navigation';

type Item = { id: number };
type OnChange = NonNullable<FlatListProps<Item>['onViewableItemsChanged']>;

const none: readonly number[] = [];

/**
 * The ids of the rows that a person sees, for a list that is given `onViewableItemsChanged`. Another list of ids means
 * that others are seen, or the same ones again: while another tab or screen covers the list, there are none.
 */
export const useIdsInSight = () => {
  const isFocused = useIsFocused();
  const [drawnIds, setDrawnIds] = useState(none);
  const onViewableItemsChanged = useCallback<OnChange>(
    ({ viewableItems }) => setDrawnIds(viewableItems.map(({ item }) => item.id)),
    [],
  );
  return { isFocused, idsInSight: isFocused ? drawnIds : none, onViewableItemsChanged };
};
