import { type CSSProperties, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { type BidirectionalListProps, openingRow } from './types';
import { useEdges } from './useEdges';

/** The first row in sight, and where it stands in the scrolled content. */
type Anchor = { key: string; index: number; top: number };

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
  const anchor = useRef<Anchor>(undefined);
  const opened = useRef(false);
  const [drawn, setDrawn] = useState({ first: 0, end: 0 });

  /** Draws the rows in sight with a screenful more on both sides, and notes the first of them to hold on to. */
  const lookAround = (list: Element) => {
    const inSight = Math.floor((list.scrollTop - rowsTop.current) / itemHeight);
    const index = Math.max(0, Math.min(inSight, data.length - 1));
    const item = data[index];
    anchor.current = item && { key: keyExtractor(item, index), index, top: rowsTop.current + index * itemHeight };

    const screenful = Math.ceil(list.clientHeight / itemHeight) + 1;
    const screen = Math.floor(index / screenful);
    const first = Math.max(0, screen - 1) * screenful;
    const end = Math.min((screen + 3) * screenful, data.length);
    if (first !== drawn.first || end !== drawn.end) setDrawn({ first, end });
  };

  const find = ({ key, index }: Anchor) => {
    const item = data[index];
    if (item && keyExtractor(item, index) === key) return index;
    return data.findIndex((candidate, position) => keyExtractor(candidate, position) === key);
  };

  /** Opens the list at its row, and later follows the row in sight to wherever the changes above have moved it. */
  const settle = () => {
    const list = scroller.current;
    if (!list?.clientHeight || !rows.current) return;
    rowsTop.current = rows.current.getBoundingClientRect().top - list.getBoundingClientRect().top + list.scrollTop;
    if (row !== undefined && !opened.current) {
      list.scrollTop = rowsTop.current + row * itemHeight;
    } else if (anchor.current) {
      const index = find(anchor.current);
      const moved = rowsTop.current + index * itemHeight - anchor.current.top;
      if (index >= 0 && moved) list.scrollTop += moved;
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
