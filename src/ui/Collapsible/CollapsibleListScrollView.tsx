import { type Ref, useImperativeHandle } from 'react';
import type { ScrollViewProps, View } from 'react-native';
import { FormScrollView, useScrollToView } from '../layout';

export type CollapsibleListHandle = {
  /** Brings a section that is about to open into sight. */
  scrollToProperPosition: (section: View) => void;
};

type CollapsibleListScrollViewProps = Pick<ScrollViewProps, 'children' | 'style' | 'contentContainerStyle'> & {
  ref?: Ref<CollapsibleListHandle>;
};

/** Scrolls a column of collapsible sections. */
export const CollapsibleListScrollView = ({ ref, ...props }: CollapsibleListScrollViewProps) => {
  const { scrollViewRef, handleScrollViewLayout, scrollToView } = useScrollToView({ offset: 0 });
  useImperativeHandle(ref, () => ({
    // By the next frame the section has its full height, and the list can scroll far enough.
    scrollToProperPosition: (section) => requestAnimationFrame(() => scrollToView(section)),
  }));
  return <FormScrollView {...props} ref={scrollViewRef} onLayout={handleScrollViewLayout} />;
};
