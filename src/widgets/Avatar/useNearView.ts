import { type RefObject, useEffect, useState } from 'react';
import { Dimensions, type View } from 'react-native';

/** Phones tell no view that it has been scrolled: it looks by itself, so often. */
const LOOK_INTERVAL = 500;

/** Whether a view is in sight, or may soon be: within a window's height above and below. */
export const useNearView = (view: RefObject<View | null>) => {
  const [isNear, setIsNear] = useState(false);
  useEffect(() => {
    const look = () =>
      view.current?.measureInWindow((_x, y, _width, height) => {
        const window = Dimensions.get('window').height;
        setIsNear(y + height > -window && y < 2 * window);
      });
    look();
    const timer = setInterval(look, LOOK_INTERVAL);
    return () => clearInterval(timer);
  }, [view]);
  return isNear;
};
