/*
 * Leaves out the two props that the platform versions set themselves: they spread the caller's
 * props last, which would override them.
 */
import type { Ref } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';

export type FormScrollViewProps = Omit<
  ScrollViewProps,
  'automaticallyAdjustKeyboardInsets' | 'keyboardShouldPersistTaps'
> & { ref?: Ref<ScrollView> };
