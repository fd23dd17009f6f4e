import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** Lets a panel grow with its content but never shrink, so that what one types into stays where it is. */
export const useKeptHeight = () => {
  const [height, setHeight] = useState(0);
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setHeight((highest) => Math.max(highest, layout.height));
  return { onLayout, minHeight: height };
};
