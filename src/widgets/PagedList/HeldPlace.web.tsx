import { Component, type RefObject } from 'react';
import type { FlatList } from 'react-native';

type HeldPlaceProps = { list: RefObject<FlatList | null>; items: readonly unknown[] };
type Place = { row: Element; top: number };

const topOf = (element: Element) => element.getBoundingClientRect().top;

/** Whoever reads in the middle of the list stays where he is when rows above him come or go. Not every browser sees to it. */
export class HeldPlace extends Component<HeldPlaceProps> {
  private getScroller = () => this.props.list.current?.getScrollableNode() as HTMLElement | undefined;

  override componentDidMount() {
    // Those that do would move the list twice.
    this.getScroller()?.style.setProperty('overflow-anchor', 'none');
  }

  /** The rows in sight and below, before anything changes. */
  override getSnapshotBeforeUpdate({ items }: HeldPlaceProps): Place[] {
    const scroller = this.getScroller();
    if (items === this.props.items || !scroller?.scrollTop) return [];
    const edge = topOf(scroller);
    return [...(scroller.firstElementChild?.children ?? [])]
      .filter((row) => row.getBoundingClientRect().bottom > edge)
      .map((row) => ({ row, top: topOf(row) }));
  }

  override componentDidUpdate(_props: HeldPlaceProps, _state: unknown, places: Place[]) {
    const held = places.find(({ row }) => row.isConnected);
    const moved = held && topOf(held.row) - held.top;
    if (moved) this.getScroller()?.scrollBy(0, moved);
  }

  override render() {
    return null;
  }
}
