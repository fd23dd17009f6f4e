import { type RefObject, useEffect, useState } from 'react';
import { Dimensions, type View } from 'react-native';

/** Phones tell no view that it has been scrolled: it looks by itself, so often. */
const LOOK_INTERVAL = 500;

/** Whether a view is in sight, or may soon be: within so many heights of the window above and below it. */
export const useNearView = (view: RefObject<View | null>, reach = 1) => {
  const [isNear, setIsNear] = useState(false);
  useEffect(() => {
    const look = () =>
      view.current?.measureInWindow((_x, y, _width, height) => {
        const window = Dimensions.get('window').height;
        setIsNear(y + height > -reach * window && y < (1 + reach) * window);
      });
    look();
    const timer = setInterval(look, LOOK_INTERVAL);
    return () => clearInterval(timer);
  }, [view, reach]);
  return isNear;
};
