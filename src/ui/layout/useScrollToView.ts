import { createContext, use, useCallback, useEffect, useRef } from 'react';
import type { ScrollView, View } from 'react-native';

/** The framework's type declarations leave these methods out. */
type WithContent = { getInnerViewRef?: () => View | null; measureInWindow?: View['measureInWindow'] };

/** What appears within a scroll view, and may lie outside the window, brings itself into sight by the view's `showView`. */
export const ShowView = createContext<(view: View) => void>(() => {});

/** Gives the ref of such a view, which does so whenever this becomes true. */
export const useShownView = (isWanted: boolean) => {
  const show = use(ShowView);
  const view = useRef<View>(null);
  useEffect(() => {
    if (isWanted && view.current) show(view.current);
  }, [isWanted, show]);
  return view;
};

/** How long a scroll counts as unfinished business: the keyboard needs about so long to come up. */
const SETTLING_TIME = 500;

/** For a screen with a scroll view: brings a view inside it to its top, `offset` below the edge. */
export const useScrollToView = ({ offset }: { offset: number }) => {
  const scrollViewRef = useRef<ScrollView>(null);
  const last = useRef<{ view: View; at: number } | null>(null);

  const measure = useCallback((view: View, use: (scrollView: ScrollView, y: number, height: number) => void) => {
    const scrollView = scrollViewRef.current;
    const content = (scrollView as WithContent | null)?.getInnerViewRef?.();
    if (scrollView && content) view.measureLayout(content, (_x, y, _width, height) => use(scrollView, y, height));
  }, []);

  const scroll = useCallback(
    (view: View) =>
      measure(view, (scrollView, y) => scrollView.scrollTo({ y: Math.max(0, y - offset), animated: true })),
    [measure, offset],
  );

  const scrollToView = useCallback(
    (view: View | null | undefined) => {
      if (!view) return;
      last.current = { view, at: Date.now() };
      scroll(view);
    },
    [scroll],
  );

  /** Scrolls just so far that the whole view is in sight. */
  const showView = useCallback(
    (view: View) =>
      measure(view, (scrollView, y, height) => {
        const { measureInWindow } = scrollView as WithContent;
        measureInWindow?.call(scrollView, (_x, top, _width, room) =>
          view.measureInWindow((_viewX, viewTop) => {
            const scrolled = y - (viewTop - top);
            const highest = y - offset;
            const lowest = y + height + offset - room;
            const wanted = Math.max(0, Math.min(Math.max(scrolled, lowest), highest));
            if (wanted !== scrolled) scrollView.scrollTo({ y: wanted, animated: true });
          }),
        );
      }),
    [measure, offset],
  );

  /** A scroll view that shrinks for the keyboard can scroll further than it could a moment ago. */
  const handleScrollViewLayout = useCallback(() => {
    if (last.current && Date.now() - last.current.at < SETTLING_TIME) scroll(last.current.view);
  }, [scroll]);

  return { scrollViewRef, handleScrollViewLayout, scrollToView, showView };
};
