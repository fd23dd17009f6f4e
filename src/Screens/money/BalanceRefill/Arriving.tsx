import { useEffect, useRef } from 'react';
import { View, type ViewProps } from 'react-native';
import { moveFocus } from '../../../platform/moveFocus';

/** What comes by itself in place of what the person was busy with: keyboard and screen reader go on here. */
export const Arriving = (props: ViewProps) => {
  const view = useRef<View>(null);
  useEffect(() => {
    if (view.current) moveFocus(view.current);
  }, []);
  return <View ref={view} {...props} />;
};
