import type { RefObject } from 'react';
import type { View } from 'react-native';
import type { KeyPress } from '../Touchable/keyboard';

type OptionKeys = ((event: KeyPress) => void) | undefined;

/** A phone's list is touched, or read by the system's own gestures. */
export const useOptionKeys = (_list: RefObject<View | null>, _startAt: number): OptionKeys => undefined;
