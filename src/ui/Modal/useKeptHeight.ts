import { useState } from 'react';
import { type LayoutChangeEvent, useWindowDimensions } from 'react-native';

/**
 * Lets a panel grow with its content but never shrink, so that what one types into stays where it is. Another window
 * begins anew.
 */
export const useKeptHeight = () => {
  const { height: windowHeight } = useWindowDimensions();
  const [kept, setKept] = useState({ height: 0, windowHeight });
  if (kept.windowHeight !== windowHeight) setKept({ height: 0, windowHeight });
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setKept((highest) => (layout.height > highest.height ? { ...highest, height: layout.height } : highest));
  return { onLayout, minHeight: kept.height };
};
