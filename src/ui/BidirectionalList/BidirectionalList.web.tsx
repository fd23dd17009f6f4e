import { type CSSProperties, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { type BidirectionalListProps, openingRow } from './types';
import { useEdges } from './useEdges';

/** The first row in sight, and where it stands in the scrolled content. */
type Anchor<Item> = { rows: readonly Item[]; index: number; top: number };

const scrollerStyle: CSSProperties = {
  display: 'flex',
  flexDirection: 'column',
  flex: '1 1 0%',
  minHeight: 0,
  overflowX: 'hidden',
  overflowY: 'auto',
  // Not every browser holds the page in place by itself, and those that do would move the list twice.
  overflowAnchor: 'none',
};

const placeOf = ({ scrollTop, clientHeight, scrollHeight }: Element) => ({
  offset: scrollTop,
  visible: clientHeight,
  content: scrollHeight,
});

/** Rows of one height that opens at a given row and grows at both ends, while what is in sight stays in place. */
export const BidirectionalList = <Item,>(props: BidirectionalListProps<Item>) => {
  const { data, itemHeight, keyExtractor, renderItem } = props;
  const row = openingRow(props);
  const edges = useEdges(row !== undefined, props);
  const scroller = useRef<HTMLDivElement>(null);
  const rows = useRef<HTMLDivElement>(null);
  const rowsTop = useRef(0);
  const anchor = useRef<Anchor<Item>>(undefined);
  const opened = useRef(false);
  const [drawn, setDrawn] = useState({ first: 0, end: 0 });

  /** Draws the rows in sight with a screenful more on both sides, and notes the first of them to hold on to. */
  const lookAround = (list: Element) => {
    const inSight = Math.floor((list.scrollTop - rowsTop.current) / itemHeight);
    const index = Math.max(0, Math.min(inSight, data.length - 1));
    anchor.current = { rows: data, index, top: rowsTop.current + index * itemHeight };

    const screenful = Math.ceil(list.clientHeight / itemHeight) + 1;
    const screen = Math.floor(index / screenful);
    const first = Math.max(0, screen - 1) * screenful;
    const end = Math.min((screen + 3) * screenful, data.length);
    if (first !== drawn.first || end !== drawn.end) setDrawn({ first, end });
  };

  /** By how many rows the one in sight has moved. Where it has gone, the next one that is still there counts. */
  const countMoved = (former: Anchor<Item>) => {
    if (former.rows === data) return 0;
    const places = new Map(data.map((item, place) => [keyExtractor(item, place), place]));
    const [moved = 0] = former.rows.slice(former.index).flatMap((item, offset) => {
      const before = former.index + offset;
      const place = places.get(keyExtractor(item, before));
      return place === undefined ? [] : place - before;
    });
    return moved;
  };

  /** Opens the list at its row, and later follows the row in sight to wherever the changes above have moved it. */
  const settle = () => {
    const list = scroller.current;
    if (!list?.clientHeight || !rows.current) return;
    rowsTop.current = rows.current.getBoundingClientRect().top - list.getBoundingClientRect().top + list.scrollTop;
    if (row !== undefined && !opened.current) {
      list.scrollTop = rowsTop.current + row * itemHeight;
    } else if (anchor.current) {
      const index = anchor.current.index + countMoved(anchor.current);
      const moved = rowsTop.current + index * itemHeight - anchor.current.top;
      if (moved) list.scrollTop += moved;
    }
    opened.current = row !== undefined;
    lookAround(list);
    edges.resized(placeOf(list));
  };
  useLayoutEffect(settle);

  const settleResized = useEffectEvent(settle);
  useEffect(() => {
    const observer = new ResizeObserver(() => settleResized());
    for (const element of [scroller.current, rows.current?.parentElement]) if (element) observer.observe(element);
    return () => observer.disconnect();
  }, []);

  return (
    <div
      ref={scroller}
      style={scrollerStyle}
      onScroll={({ currentTarget }) => {
        lookAround(currentTarget);
        edges.scrolled(placeOf(currentTarget));
      }}
    >
      <View style={props.contentContainerStyle}>
        {props.ListHeaderComponent}
        <div ref={rows} style={{ position: 'relative', height: data.length * itemHeight }}>
          {data.slice(drawn.first, drawn.end).map((item, position) => {
            const index = drawn.first + position;
            return (
              <View
                key={keyExtractor(item, index)}
                style={{ position: 'absolute', top: index * itemHeight, width: '100%', height: itemHeight }}
              >
                {renderItem({ item, index })}
              </View>
            );
          })}
        </div>
        {data.length === 0 && props.ListEmptyComponent}
        {props.ListFooterComponent}
      </View>
    </div>
  );
};
