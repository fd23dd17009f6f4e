import { Component } from 'react';
import type { HeldPlaceProps } from './types';

type Place = { part: Element; top: number };

const topOf = (element: Element) => element.getBoundingClientRect().top;

/** What lies below the edge, in full or in part. A box that holds more than the window does is looked into. */
const findBelow = (edge: number, height: number, box: Element): Element[] => {
  const below = [...box.children].filter((child) => child.getBoundingClientRect().bottom > edge);
  const [first, ...rest] = below;
  return first && first.clientHeight > height ? [...findBelow(edge, height, first), ...rest] : below;
};

/** Whoever reads in the middle of the list stays where he is when rows above him come or go. Not every browser sees to it. */
export class HeldPlace extends Component<HeldPlaceProps> {
  private getScroller = () => this.props.list.current?.getScrollableNode() as HTMLElement | undefined;

  /** All in sight and below, before anything changes. */
  override getSnapshotBeforeUpdate({ items }: HeldPlaceProps): Place[] {
    const scroller = this.getScroller();
    if (items === this.props.items || !scroller?.scrollTop) return [];
    // The browsers that do would move it twice.
    scroller.style.setProperty('overflow-anchor', 'none');
    return findBelow(topOf(scroller), scroller.clientHeight, scroller).map((part) => ({ part, top: topOf(part) }));
  }

  override componentDidUpdate(_props: HeldPlaceProps, _state: unknown, places: Place[]) {
    const held = places.find(({ part }) => part.isConnected);
    const moved = held && topOf(held.part) - held.top;
    if (moved) this.getScroller()?.scrollBy(0, moved);
  }

  override render() {
    return null;
  }
}
