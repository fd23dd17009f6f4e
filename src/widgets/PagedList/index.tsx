import { type ReactElement, useEffect, useRef } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { EmptyView, scrollsUnderFab } from '../../ui';
import { HeldPlace } from '../HeldPlace';
import { LoadingOrError } from '../LoadingOrError';

/** How near the end counts as reached, in heights of the list. */
const NEAR = 0.3;

/** Below the last card, which has a margin of 15, there are 70 free for a floating button. */
const cards = { padding: 15, paddingBottom: 55 };

/**
 * What the list draws in one go, and what it keeps around the window: by itself 10 rows and 21 screenfuls, all of which it
 * goes through again with each new row.
 */
const ROWS_AT_ONCE = 4;
const SCREENFULS = 9;

/** Whoever is at the top sees what comes above. */
const heldPlace = { minIndexForVisible: 0, autoscrollToTopThreshold: 10 };

const byId = ({ id }: { id: number }) => String(id);

type Passed =
  | 'contentContainerStyle'
  | 'ItemSeparatorComponent'
  | 'keyboardShouldPersistTaps'
  | 'keyExtractor'
  | 'ListHeaderComponent'
  | 'onViewableItemsChanged'
  | 'refreshControl'
  | 'style'
  | 'viewabilityConfig';

type PagedListProps<Item> = Pick<FlatListProps<Item>, Passed> & {
  items: Item[];
  renderItem: (item: Item) => ReactElement;
  loading: boolean;
  error: boolean;
  errorMessage: string;
  empty: boolean;
  emptyText: string;
  /** Called at every sight of the end: the slice's list knows whether there is anything to load. Not for a whole list. */
  onLoadNext?: () => void;
  onRetry: () => void;
  /** Nobody sees the list: it loads nothing until it is seen again. */
  paused?: boolean;
  /** Of what the list says about itself, for other backgrounds than white. */
  colors?: { empty?: string; message?: string; spinner?: string };
};

/**
 * A list that loads its next page when its end comes near, and goes on until the end is out of sight. The slice's side of
 * it is `createPagedList()`.
 */
export const PagedList = <Item extends { id: number }>({
  items,
  renderItem,
  loading,
  error,
  errorMessage,
  empty,
  emptyText,
  onLoadNext,
  onRetry,
  paused = false,
  colors = {},
  ...list
}: PagedListProps<Item>) => {
  const flatList = useRef<FlatList<Item>>(null);
  const place = useRef({ offset: 0, visible: 0, content: 0 });
  // Rows are drawn a few at a time: until the last one is there, the end of what is drawn isn't the end of the list.
  const lastDrawn = useRef<Item>(undefined);

  /** The library's own `onEndReached` can miss an end that a quick reader reaches before its rows are drawn. */
  const look = (now: Partial<typeof place.current>) => {
    place.current = { ...place.current, ...now };
    const { offset, visible, content } = place.current;
    const isNear = content - offset - visible < NEAR * visible;
    if (!paused && isNear && lastDrawn.current === items.at(-1)) onLoadNext?.();
  };
  const lookAgain = useRef(look);
  lookAgain.current = look;
  useEffect(() => {
    if (!paused) lookAgain.current({});
  }, [paused]);

  return (
    <>
      <HeldPlace list={flatList} items={items} beginsAnew={!items.length && !empty} />
      <FlatList
        ref={flatList}
        keyExtractor={byId}
        maintainVisibleContentPosition={heldPlace}
        maxToRenderPerBatch={ROWS_AT_ONCE}
        windowSize={SCREENFULS}
        contentContainerStyle={cards}
        {...list}
        style={[scrollsUnderFab, list.style]}
        data={items}
        renderItem={({ item, index }) => {
          if (index === items.length - 1) lastDrawn.current = item;
          return renderItem(item);
        }}
        onLayout={({ nativeEvent }) => look({ visible: nativeEvent.layout.height })}
        onContentSizeChange={(_width, content) => look({ content })}
        onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) =>
          look({ offset: contentOffset.y, visible: layoutMeasurement.height, content: contentSize.height })
        }
        ListEmptyComponent={empty ? <EmptyView text={emptyText} color={colors.empty} /> : null}
        ListFooterComponent={
          <LoadingOrError
            loading={loading && !empty}
            error={error}
            errorMessage={errorMessage}
            onRetry={onRetry}
            messageColor={colors.message}
            spinnerColor={colors.spinner}
          />
        }
      />
    </>
  );
};
