import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { InertProps } from './Inert.types';

/** What is in it can be seen, but takes no press, no key and no focus. */
export const Inert = ({ when, ...props }: InertProps) => {
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement | null;
    if (element) element.inert = when;
  }, [when]);
  return <View {...props} ref={view} />;
};
