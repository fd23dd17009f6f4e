import type { Ref } from 'react';
import type { View } from 'react-native';

/** Phones keep screen readers off covered cards by themselves. */
export const useCardFocus = (_isOnTop: boolean, _isFirst: boolean): Ref<View> | undefined => undefined;
