import { useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { ignoreSecondPress } from '../secondPress';
import { moveFocus } from './moveFocus';

/**
 * For a view that takes the place of what the person was busy with: keyboard and screen reader go on there, and the second
 * half of a double press does nothing.
 */
export const useArrival = () => {
  const view = useRef<View>(null);
  useEffect(() => {
    ignoreSecondPress();
    if (view.current) moveFocus(view.current);
  }, []);
  return view;
};
