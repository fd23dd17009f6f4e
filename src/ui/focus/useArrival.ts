import { useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { moveFocus } from './moveFocus';

/** For a view that takes the place of what the person was busy with: keyboard and screen reader go on there. */
export const useArrival = () => {
  const view = useRef<View>(null);
  useEffect(() => {
    if (view.current) moveFocus(view.current);
  }, []);
  return view;
};
