import { useEffect } from 'react';
import { Keyboard, View } from 'react-native';
import type { InertProps } from './Inert.types';

/** What is in it can be seen, but takes no press, no key and no focus. */
export const Inert = ({ when, ...props }: InertProps) => {
  // A field that has the keyboard would go on taking its keys.
  useEffect(() => {
    if (when) Keyboard.dismiss();
  }, [when]);
  return (
    <View
      {...props}
      pointerEvents={when ? 'none' : 'auto'}
      accessibilityElementsHidden={when}
      importantForAccessibility={when ? 'no-hide-descendants' : 'auto'}
    />
  );
};
