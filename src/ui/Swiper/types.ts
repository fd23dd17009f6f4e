import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type SwiperHandle = {
  /** Does nothing on the last page and while the pager moves. */
  swipeToNext: () => void;
  /** Does nothing on the first page and while the pager moves. */
  swipeToPrev: () => void;
};

export type SwiperProps<Item> = {
  items: readonly Item[];
  renderItem: (item: Item, index: number) => ReactNode;
  keyExtractor?: (item: Item, index: number) => string;
  initialIndex?: number;
  /** A page is as wide as the pager unless said otherwise. Show a new pager (another `key`) for another width. */
  itemWidth?: number;
  /** Comes for the first page shown, and for every page on which the pager settles. */
  onIndexChange?: (index: number) => void;
  onStartReached?: () => void;
  onEndReached?: () => void;
  /** How many pages beyond those in sight are drawn on either side. */
  prerenderCount?: number;
  style?: StyleProp<ViewStyle>;
  /** What the pages are, for screen readers. */
  'aria-label'?: string;
  ref?: Ref<SwiperHandle>;
};
