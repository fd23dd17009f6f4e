import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useWindowDimensions, type View, type ViewStyle } from 'react-native';

/** Where a view stands in the window. */
export type Frame = { x: number; y: number; width: number; height: number };

export const measureFrame = (view: View | null, onMeasured: (frame: Frame) => void) =>
  view?.measureInWindow((x, y, width, height) => onMeasured({ x, y, width, height }));

/** An element with something that opens beside or over it: `frame` is there while it is open, and follows the element. */
export const useAnchor = () => {
  const element = useRef<View>(null);
  const [frame, setFrame] = useState<Frame>();
  const { width, height } = useWindowDimensions();
  const open = () => measureFrame(element.current, setFrame);

  const follow = useEffectEvent(() => {
    if (frame) open();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a resized window moves the element
  useEffect(() => follow(), [width, height]);
  return { element, frame, open, close: () => setFrame(undefined) };
};

/**
 * The part of a layer in which a panel grows out of a corner of the frame it belongs to: up or down, and to the left or
 * to the right. The panel's size need not be known.
 */
export const areaFrom = ({ x, y, width, height }: Frame, grows: { up: boolean; left: boolean }): ViewStyle => ({
  position: 'absolute',
  ...(grows.up ? { top: 0, height: y + height, justifyContent: 'flex-end' } : { top: y, bottom: 0 }),
  ...(grows.left
    ? { left: 0, width: x + width, alignItems: 'flex-end' }
    : { left: x, right: 0, alignItems: 'flex-start' }),
});
