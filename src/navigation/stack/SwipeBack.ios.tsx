import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import type { SwipeBackProps } from './SwipeBack.types';

const EDGE = 40;
const ENOUGH_WAY = 100;
const ENOUGH_SPEED = 600;

/** A swipe from the left edge goes back, as everywhere on these phones. */
export const SwipeBack = ({ enabled, onBack, children }: SwipeBackProps) => {
  const swipe = Gesture.Pan()
    .enabled(enabled)
    .runOnJS(true)
    .hitSlop({ left: 0, width: EDGE })
    .activeOffsetX(20)
    .failOffsetY([-20, 20])
    .onEnd(({ translationX, velocityX }) => {
      if (translationX > ENOUGH_WAY || velocityX > ENOUGH_SPEED) onBack();
    });
  return <GestureDetector gesture={swipe}>{children}</GestureDetector>;
};
