import { useCallback, useRef } from 'react';
import type { ScrollView, View } from 'react-native';

/** The framework's type declarations leave this method out. */
type WithContent = { getInnerViewRef?: () => View | null };

/** How long a scroll counts as unfinished business: the keyboard needs about so long to come up. */
const SETTLING_TIME = 500;

/** For a screen with a scroll view: brings a view inside it to its top, `offset` below the edge. */
export const useScrollToView = ({ offset }: { offset: number }) => {
  const scrollViewRef = useRef<ScrollView>(null);
  const last = useRef<{ view: View; at: number } | null>(null);

  const scroll = useCallback(
    (view: View) => {
      const scrollView = scrollViewRef.current;
      const content = (scrollView as WithContent | null)?.getInnerViewRef?.();
      if (!scrollView || !content) return;
      view.measureLayout(content, (_x, y) => scrollView.scrollTo({ y: Math.max(0, y - offset), animated: true }));
    },
    [offset],
  );

  const scrollToView = useCallback(
    (view: View | null | undefined) => {
      if (!view) return;
      last.current = { view, at: Date.now() };
      scroll(view);
    },
    [scroll],
  );

  /** A scroll view that shrinks for the keyboard can scroll further than it could a moment ago. */
  const handleScrollViewLayout = useCallback(() => {
    if (last.current && Date.now() - last.current.at < SETTLING_TIME) scroll(last.current.view);
  }, [scroll]);

  return { scrollViewRef, handleScrollViewLayout, scrollToView };
};
