import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { InertProps } from './Inert.types';

/** What is in it can be seen, but takes no press, no key and no focus. Who was in it comes back to his place. */
export const Inert = ({ when, ...props }: InertProps) => {
  const view = useRef<View>(null);
  const left = useRef<HTMLElement>(null);

  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement | null;
    if (!element) return;
    const { activeElement } = document;
    if (when)
      left.current = activeElement instanceof HTMLElement && element.contains(activeElement) ? activeElement : null;
    element.inert = when;
    if (!when && activeElement === document.body) left.current?.focus();
  }, [when]);

  return <View {...props} ref={view} />;
};
