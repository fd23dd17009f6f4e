import { Component } from 'react';
import type { HeldPlaceProps } from './types';

type Place = { part: Element; top: number };

const topOf = (element: Element) => element.getBoundingClientRect().top;

/**
 * What may stay in the window when something changes: the part at its edge, else the nearest one above, else one below. A
 * box that holds more than the window does is looked into.
 */
const findParts = (edge: number, height: number, box: Element): Element[] => {
  const parts = [...box.children];
  const place = parts.findIndex((part) => part.getBoundingClientRect().bottom > edge);
  const [first, ...below] = place < 0 ? [] : parts.slice(place);
  const above = (place < 0 ? parts : parts.slice(0, place)).reverse();
  if (!first) return above;
  return [...(first.clientHeight > height ? findParts(edge, height, first) : [first]), ...above, ...below];
};

/** A long list draws its rows a few at a time, and guesses how high the others are. */
const SETTLING = 1000;

/** Keeps a part where it was until the list has settled or its reader scrolls on. Gives what ends that. */
const hold = (scroller: HTMLElement, { part, top }: Place) => {
  const content = scroller.firstElementChild as HTMLElement;
  const end = Date.now() + SETTLING;
  let reached = scroller.scrollTop;
  let frame = 0;

  const letGo = () => {
    cancelAnimationFrame(frame);
    content.style.minHeight = '';
    scroller.style.setProperty('overflow-anchor', '');
  };
  const follow = () => {
    if (scroller.scrollTop !== reached || !part.isConnected || Date.now() > end) return letGo();
    scroller.scrollBy(0, topOf(part) - top);
    const missing = topOf(part) - top;
    if (missing > 1) {
      // The last rows are yet to be drawn.
      content.style.minHeight = `${scroller.scrollHeight + missing}px`;
      scroller.scrollBy(0, missing);
    }
    reached = scroller.scrollTop;
    frame = requestAnimationFrame(follow);
  };
  follow();
  return letGo;
};

/** Whoever reads in the middle of the list stays where he is when rows above him come or go. Not every browser sees to it. */
export class HeldPlace extends Component<HeldPlaceProps> {
  private letGo = () => {};
  private getScroller = () => this.props.list.current?.getScrollableNode() as HTMLElement | undefined;

  /** All that is drawn, before anything changes. */
  override getSnapshotBeforeUpdate({ items }: HeldPlaceProps): Place[] {
    const scroller = this.getScroller();
    if (items === this.props.items || !scroller?.scrollTop) return [];
    if (this.props.beginsAnew) {
      scroller.scrollTop = 0;
      return [];
    }
    const places = findParts(topOf(scroller), scroller.clientHeight, scroller).map((part) => ({
      part,
      top: topOf(part),
    }));
    this.letGo();
    // The browsers that see to it would move it twice.
    scroller.style.setProperty('overflow-anchor', 'none');
    return places;
  }

  override componentDidUpdate(_props: HeldPlaceProps, _state: unknown, places: Place[]) {
    const scroller = this.getScroller();
    if (!scroller || !places.length) return;
    const held = places.find(({ part }) => part.isConnected);
    if (held && topOf(held.part) !== held.top) this.letGo = hold(scroller, held);
    else scroller.style.setProperty('overflow-anchor', '');
  }

  override componentWillUnmount() {
    this.letGo();
  }

  override render() {
    return null;
  }
}
