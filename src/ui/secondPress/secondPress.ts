import type { GestureResponderEvent } from 'react-native';
import { MOMENT, REACH } from './rule';

let last = { x: 0, y: 0 };
let ignored = { ...last, until: 0 };

/** What lies under the finger has just changed: for a moment that place takes no press. */
export const ignoreSecondPress = () => {
  ignored = { ...last, until: Date.now() + MOMENT };
};

/** For the outermost view, which takes such a press away from all within it, the layers included. */
export const isSecondPress = ({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) => {
  if (Date.now() < ignored.until && Math.hypot(x - ignored.x, y - ignored.y) < REACH) return true;
  last = { x, y };
  return false;
};
